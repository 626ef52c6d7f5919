using Engine;
using Game.Cards.Map;
using Game.Home;
using Game.Homecoming;
using Game.UI;

namespace Game.Events.BranchMap;

/// <summary>
/// Questions about a branch map that levels and lessons ask. What a lesson points at inside a level is found by <see
/// cref="CardPassMapUtils"/>.
/// </summary>
public sealed class MapEctypeUtil(BranchInstance branch)
{
    public bool CheckIsCompletePassId(int passId) => branch.Model.GetEctypePassState(passId) == EctypePassState.Complete;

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

    public bool CheckMapEctypeWindowIsOpen() => FindCardPassMapWindow() is not null;

    public MapEctypeWindow? FindCardPassMapWindow() =>
        UIManager.Instance.GetOpenedWindowByPath<MapEctypeWindow>(branch.WindowPath);

    public GameObject? FindCardPassBtnByPassId(int passId) => FindCardPassMapWindow()?.FindCardPassBtnByPassId(passId);

    public GameObject? FindMapEctypeStartBtn() => FindCardPassMapWindow()?.FindStartBtnTr;

    public GameObject? FindMapGoldImg() => FindCardPassMapWindow()?.FindGoldImg;

    public GameObject? FindPassEnterTipStartGameBtn() =>
        UIManager.Instance.GetOpenedWindowByPath<PassEnterTipWindow>(branch.EnterTipPath)?.GetStartGameBtn;

    public GameObject? FindMapEctypeButton() =>
        UIMainGroupController.Instance?.GetButton(branch.Button) is { Active: true } button ? button : null;

    public void SetPassBtnClickState(bool flag) => FindCardPassMapWindow()?.SetPassBtnClickState(flag);

    /// <summary>After the opening scene: points at the home button, or lets the steps at home go on.</summary>
    public void StartMapEctypeGuide()
    {
        if (FindMapEctypeButton()?.Get<MapEctypeButtonWindow>() is { } button)
            button.StartCheckMapEctypeEnterGuide();
        else
            WorldCheckModel.Instance.ContinueCheck();
    }
}
