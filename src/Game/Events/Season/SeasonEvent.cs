using Engine;
using Game.Cards.Rules;
using Game.Events.Activity;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Assets;

namespace Game.Events.Season;

/// <summary>A season as a timed event: passes each run to the rules, and opens and closes the map.</summary>
public sealed partial class SeasonEvent : ModelBase
{
    public SeasonMapModle Rules => field ??= new(season);

    public override string ActivityType => season.ActivityType;

    public bool IsOpenSeasonMapWindow => UIManager.Instance.IsWindowOpen(season.MapPath);

    private SeasonInstance season => (SeasonInstance)Row!;

    public override string? FaultIn(string configJson) => Rules.FaultIn(configJson);

    protected override void ReadRun(ResActivity entry)
    {
        Rules.InitServerConfig(entry.ActivityId, entry.Config, entry.StartTime, entry.EndTime);
    }

    public override void Dispose()
    {
        base.Dispose();
        // Forgets the season that ran.
        Rules.Init();
    }

    /// <summary>A test run is open at any level.</summary>
    public override bool IsActivityOpened() =>
        base.IsActivityOpened()
        && Rules.IsInitSeasonMapConfig()
        && (
            CardPassModle.Instance.IsWon(Rules.GetSeasonMapOpenPassId())
            || Activity.Model.Instance.CheckActivityIsTest(ActivityType, ActivityId)
        );

    public void OpenSeasonMapWindow(bool isCloseAllPopWindow)
    {
        if (isCloseAllPopWindow)
            UIManager.Instance.CloseAllWindowsExcludeImportanceWindow();
        UIManager.Instance.OpenWindow(season.MapPath, UIWindowType.Fixed);
    }

    public void CloseSeasonMapWindow(bool isDestory)
    {
        UIManager.Instance.CloseWindow(season.MapPath, isDestory);
        UIManager.Instance.CloseAllWindowsExcludeImportanceWindow();
        // The same message as after a level; the game itself does nothing with it.
        EventDispatcher.Queue(EventEnum.HotelLevelQuit);
    }

    /// <summary>A new copy of a strip in the season's folder; null when there is no such tree, or it is no strip.</summary>
    public GameObject? GetCardPassPrefabByResName(string passName) =>
        UIRoot.LoadPrefab($"{season.Folder}/{passName}") is { } tree && tree.TryFind(SeasonStrip.Content)
            ? GameObject.Instantiate(tree)
            : null;

    /// <summary>Closes the map and frees its pictures.</summary>
    public void ExitSeasonMap()
    {
        if (IsOpenSeasonMapWindow)
            CloseSeasonMapWindow(isDestory: true);
        ResourcesManager.Instance.UnloadSpriteAtlasImmediate(season.Atlas);
    }

    // Tasks count while the season is open. It can open again after its end, when the clock is set back.
    protected override void OnActivityStateUpdate(State stateOld, State stateNew)
    {
        if (stateNew == State.Open)
            Rules.Tasks.Init();
        else
            Rules.Tasks.StopCounting();
    }
}
