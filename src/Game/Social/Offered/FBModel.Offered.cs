using Game.UI;
using Sdk.Core;

namespace Game.Social;

// Nothing in the game itself needs these: they are for tables, scripts, partners and the developer menu.
public sealed partial class FBModel
{
    protected override long FacebookLoginLastPopTime => Saved.FacebookLoginLastPopTime;

    public void StorageLikeUsState() => LikeUs();

    // Reading clears the mark. It is set again, because others need it too.
    protected override bool HasJustWon()
    {
        var hasWon = base.HasJustWon();
        Hotel.ClientMgr.Instance.IsLastLevelSuccess = hasWon;
        return hasWon;
    }

    public void PopFBLoginFirst()
    {
        Saved.FacebookLoginLastPopTime = Utils.GetTimeStamp();
        UIManager
            .Instance.OpenWindow<FBLoginFirstController>(UIWindowType.Normal)
            ?.SendOpenBI($"{Hotel.ClientMgr.Instance.LastFightLevelId}");
    }
}

public sealed partial class HotelFBModel
{
    /// <summary>The player has yet to be asked to connect an account. The game only clears it.</summary>
    public bool IsFirstBindPop { get; set; }

    protected override long FacebookLoginLastPopTime => Saved.FacebookLoginLastPopTime;
}
