/*
 * Answers from the branch's model, its open window and the home bar, with null for a window or
 * button that is not there to be used.
 */
using Engine;
using Game.Homecoming;
using Game.UI;

namespace Game.Events.BranchMap;

/// <summary>Questions about a branch map that levels and lessons ask.</summary>
public sealed partial class MapEctypeUtil(BranchInstance branch)
{
    /// <summary>
    /// A level id below the map's first counts as complete; one past its last does not.
    /// </summary>
    public bool CheckIsCompletePassId(int passId) => branch.Model.GetEctypePassState(passId) == EctypePassState.Complete;

    public bool CheckMapEctypeWindowIsOpen() => FindCardPassMapWindow() is not null;

    public MapEctypeWindow? FindCardPassMapWindow() =>
        UIManager.Instance.GetOpenedWindowByPath<MapEctypeWindow>(branch.WindowPath);

    /// <summary>
    /// Also null on a finished map, whose start button is hidden.
    /// </summary>
    public GameObject? FindMapEctypeStartBtn() => FindCardPassMapWindow()?.FindStartBtnTr;

    public GameObject? FindMapEctypeButton() =>
        HomeBar.Instance?.GetButton(branch.Button) is { Active: true } button ? button : null;
}
