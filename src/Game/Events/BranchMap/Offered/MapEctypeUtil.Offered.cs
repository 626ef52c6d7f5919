using Engine;
using Game.Cards.Map;
using Game.UI;

namespace Game.Events.BranchMap;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class MapEctypeUtil
{
    /// <summary>The level before the running one; at a map's beginning the last of the map before it, or 0.</summary>
    public int GetCurCompleteMaxPassId()
    {
        if (branch.Model.Config is not { } map)
            return 0;
        var running = branch.Model.GetCurPassRunningId();
        if (running > map.PassInitId)
            return running - 1;
        return branch.Model.GetCardPassMapConfigByMapId(map.Id - 1)?.PassEndId ?? 0;
    }

    public bool IsLastRunningPassId(int passId)
    {
        var running = branch.Model.GetCurPassRunningId();
        return running > 0 && passId >= running;
    }

    public GameObject? FindCardPassBtnByPassId(int passId) => FindCardPassMapWindow()?.FindCardPassBtnByPassId(passId);

    public GameObject? FindMapGoldImg() => FindCardPassMapWindow()?.FindGoldImg;

    public GameObject? FindPassEnterTipStartGameBtn() =>
        UIManager.Instance.GetOpenedWindowByPath<PassEnterTipWindow>(branch.EnterTipPath)?.GetStartGameBtn;

    public void SetPassBtnClickState(bool flag) => FindCardPassMapWindow()?.SetPassBtnClickState(flag);
}
