using Game.Cards.Map;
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
        var ctrl = CardPassMapCtrl.Instance;
        var (again, won, isNew) = args is [int a, int w, bool n] ? (a, w, n) : (0, 0, false);
        Whereabouts.Instance.IsStartPlay = false;
        ctrl.lastTimeSuccessPassId = won;
        WorldCheckModel.Instance.Abandon();
        model.OpenUpTo(CardPassMapUtils.Instance.GetCurrentMaxPassId());
        // Winning the last level of a map has opened the next one, but its plant is on the old one.
        if (isNew && won < model.GetPassInitIdByMapId(model.GetCurPassMapId))
            model.ChangeCurPassMapByMapId(model.GetCurPassMapId - 1);
        var next = 0;
        if (won > 0 && again == 0 && model.GetCardPassMapConfigByMapId(model.GetCurPassMapId) is { } map)
        {
            next = Math.Min(won + 1, Math.Min(model.GetCurPassRunningId, map.PassEndId));
            model.SetCurPassSelectData(map.Id, next);
        }
        ctrl.OpenMapWindow(again > 0 ? again : next, isAfterLevel: true, isCloseAll: false, isNew ? won : 0);
    }

    public override void Exit()
    {
        // Otherwise a closing window would start the next step, whose window would open in the next scene.
        WorldCheckModel.Instance.Abandon();
        CardPassMapCtrl.Instance.CloseMapWindow(true);
        CardPassMapCtrl.Instance.Destory();
        UIManager.Instance.CloseAllOpenWindows(false);
    }
}
