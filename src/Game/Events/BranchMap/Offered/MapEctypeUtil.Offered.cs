/*
 * Answers questions about progress on a branch map and finds parts of its windows. Progress is
 * worked out from the ids in branch.Model, while nodes on the map are looked up through the open
 * map window and nodes inside a level through CardPassMapUtils. A lookup through a window that is
 * not there gives null, and SetPassBtnClickState then does nothing.
 */
using Engine;
using Game.Cards.Map;
using Game.UI;

namespace Game.Events.BranchMap;

public sealed partial class MapEctypeUtil
{
    // No map lies before this one.
    private const int FirstMap = 10001;

    // A level looks the same on every map.
    private static CardPassMapUtils Level => CardPassMapUtils.Instance;

    /// <summary>The level before the running one; at a map's beginning the last of the map before it, or 0.</summary>
    public int GetCurCompleteMaxPassId()
    {
        if (branch.Model.Config is not { } map)
            return 0;
        var running = branch.Model.GetCurPassRunningId();
        // Takes the level ids of a map as consecutive: with PassInitId 101 and level 103 running,
        // the result is 102. At 101 itself the map before has to answer.
        if (running > map.PassInitId)
            return running - 1;
        // Map ids are taken as consecutive too: 10002 gives the PassEndId of 10001. The first map,
        // or a map before without a config, gives 0.
        return map.Id > FirstMap ? branch.Model.GetCardPassMapConfigByMapId(map.Id - 1)?.PassEndId ?? 0 : 0;
    }

    /// <summary>
    /// True for later levels as well: with 5 running, 5 and 6 pass and 4 does not. A running id of
    /// 0 makes it false for every level.
    /// </summary>
    public bool IsLastRunningPassId(int passId)
    {
        var running = branch.Model.GetCurPassRunningId();
        return running > 0 && passId >= running;
    }

    /// <summary>Points at the home button, if it is there.</summary>
    public void StartMapEctypeGuide() => FindMapEctypeButton()?.Get<MapEctypeButtonWindow>()?.StartCheckMapEctypeEnterGuide();

    public GameObject? FindCardPassBtnByPassId(int passId) => FindCardPassMapWindow()?.FindCardPassBtnByPassId(passId);

    public GameObject? FindMapGoldImg() => FindCardPassMapWindow()?.FindGoldImg;

    public GameObject? FindPassEnterTipStartGameBtn() =>
        UIManager.Instance.GetOpenedWindowByPath<PassEnterTipWindow>(branch.EnterTipPath)?.GetStartGameBtn;

    public void SetPassBtnClickState(bool flag) => FindCardPassMapWindow()?.SetPassBtnClickState(flag);

    public static GameObject? FindSolitaireCard() => Level.FindSolitaireCard();

    public static GameObject? FindHandCardLastCard() => Level.FindHandCardLastCard();

    public static GameObject? FindCombinePanel() => Level.FindCombinePanel();

    public static GameObject? FindReturnBtn() => Level.FindReturnBtn();

    public static GameObject? FindBuyWildCardBtn() => Level.FindBuyWildCardBtn();

    public static GameObject? FindNormalCardIce() => Level.FindNormalCardIce();

    public static GameObject? FindCanSolitaireCardIce() => Level.FindCanSolitaireCardIce();

    public static GameObject? FindNormalCardKey() => Level.FindNormalCardKey();

    public static GameObject? FindNormalCardUp() => Level.FindNormalCardUp();

    public static GameObject? FindNormalCardBomb() => Level.FindNormalCardBomb();

    public static GameObject? FindCardPassWindowFlyGoldPoint() => Level.FindCardPassWindowFlyGoldPoint();
}
