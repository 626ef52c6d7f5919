using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.LevelMap;

/// <summary>
/// The scene of the level map. Arguments after a level: the level to offer again, the level that was won, and whether that win
/// was a new one.
/// </summary>
public sealed class SceneFsmCardPass : FsmState<SceneFsm>, IResPreload
{
    public void Preload() => UIRoot.LoadPrefab(CardPassMapWindow.Path);

    public override void Enter(object[] args)
    {
        var model = CardPassMapModle.Instance;
        var (again, won, isNew) = args is [int a, int w, bool n] ? (a, w, n) : (0, 0, false);
        Whereabouts.Instance.IsStartPlay = false;
        CardPassMapCtrl.Instance.lastTimeSuccessPassId = won;
        WorldCheckModel.Instance.Abandon();
        model.OpenUpTo(CardPassModle.Instance.CurrentId);
        // Winning the last level of a map has opened the next one, but its plant is on the old one.
        if (isNew && won < model.GetPassInitIdByMapId(model.GetCurPassMapId))
            model.ChangeCurPassMapByMapId(model.GetCurPassMapId - 1);
        var goesOnWith =
            again > 0 ? again
            : won > 0 ? MoveFlagBehind(won)
            : 0;
        CardPassMapCtrl.Show(goesOnWith, isNew ? won : 0);
    }

    public override void Exit()
    {
        // Otherwise a closing window would start the next step, whose window would open in the next scene.
        WorldCheckModel.Instance.Abandon();
        CardPassMapCtrl.Instance.CloseMapWindow(true);
        CardPassMapCtrl.Instance.Destory();
        UIManager.Instance.CloseAllOpenWindows(false);
    }

    // Puts the flag on the level after the one that was won, if it is open and on this map, and returns where it stands.
    private static int MoveFlagBehind(int won)
    {
        var model = CardPassMapModle.Instance;
        if (model.GetCardPassMapConfigByMapId(model.GetCurPassMapId) is not { } map)
            return 0;
        var next = Math.Min(won + 1, Math.Min(model.GetCurPassRunningId, map.PassEndId));
        model.SetCurPassSelectData(map.Id, next);
        return next;
    }
}
