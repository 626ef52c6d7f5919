namespace Game.Hotel;

public sealed partial class DailyBonusModel : PopUIMgr.IUIPop
{
    public bool TryPopDailyBonus()
    {
        if (!CheckIsHaveCanClaim())
            return false;
        PopUI();
        return true;
    }

    /// <summary>Asks for the window to open at home when a gift waits.</summary>
    public bool CheckDailyBonus()
    {
        if (!CheckIsHaveCanClaim())
            return false;
        PopUIMgr.Instance.SetPop(this);
        return true;
    }
}
