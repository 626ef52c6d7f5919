/*
 * Runs the scene in which a season's map is shown: Preload fetches its pictures and prefab, Enter
 * opens the window and Exit closes the visit. All three work on Season, which is the season handed
 * to Enter or, before that, an open one of this scene. At least one season must belong to the
 * scene, or the lookup throws.
 */
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Assets;

namespace Game.Events.Season;

/// <summary>The scene of a season's map.</summary>
public class SceneFsmSeasonMap : FsmState<SceneFsm>, IResPreload
{
    private SeasonInstance? entered;

    protected virtual SceneType Scene => SceneType.SeasonMap;

    // The season for which the map was entered, else the one of this scene that runs.
    private SeasonInstance Season =>
        entered ?? Mine.FirstOrDefault(static season => season.Ctrl.IsActivityOpened()) ?? Mine.First();

    private IEnumerable<SeasonInstance> Mine => SeasonInstance.All.Where(season => season.Scene == Scene);

    public void Preload()
    {
        foreach (var sprite in ResourcesManager.Instance.LoadSpriteAtlas(Season.Atlas)?.Sprites ?? [])
            sprite.Preload();
        UIRoot.LoadPrefab(Season.MapPath);
    }

    public override void Enter(object[] args)
    {
        entered = args is [SeasonInstance asked, ..] ? asked : Season;
        UIRoot.Instance.CatchEmptyTaps(false);
        Season.Ctrl.OpenSeasonMapWindow(isCloseAllPopWindow: true);
        SolitaireBIManager.Instance.SendGameEvent("GameEventScrShow", extras: ("scr_name", "battlepass_scr"));
    }

    public override void Exit()
    {
        // Has to come before the field is cleared, or another season of this scene could be the
        // one left.
        Season.Ctrl.ExitSeasonMap();
        entered = null;
        UIRoot.Instance.CatchEmptyTaps(true);
    }
}

public sealed class SceneFsmSeasonMap60002 : SceneFsmSeasonMap
{
    protected override SceneType Scene => SceneType.SeasonMap60002;
}
