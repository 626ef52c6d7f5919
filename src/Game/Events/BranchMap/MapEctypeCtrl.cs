using Engine;
using Engine.Drawing;
using Game.Ads;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Common;
using Game.Config.BranchMap;
using Game.Events.Activity;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Protocol;

namespace Game.Events.BranchMap;

/// <summary>A branch map as an event: whether it is open, the way onto its map, and the way back from its levels.</summary>
public partial class MapEctypeCtrl(BranchInstance branch) : ModelBase
{
    private const float AfterAdvert = 1.5f;

    private readonly EventListeners events = new();
    private MapEctypeConfig? curEnterMapConfig;
    private int taskId = -1;

    // The level that the last win has opened, while its result is still on the screen.
    private int? openedByWin;

    public MapEctypeCtrl()
        : this(BranchInstance.Island) { }

    public override string ActivityType => branch.ActivityType;

    public MapEctypeModle Model { get; private set; } = new();

    public bool IsInScene => SceneFsm.mInstance?.GetCurrSceneType() == branch.Scene;

    public static MapEctypeCtrl Of(BranchInstance branch) =>
        branch.Map == MapType.MapEctype ? Activity.Model.Of<MapEctypeCtrl>() : Activity.Model.Of<MapEctypeCtrl70002>();

    public override void Dispose()
    {
        base.Dispose();
        Model = new MapEctypeModle();
        openedByWin = null;
    }

    public override string? FaultIn(string configJson) => FaultIn<QZ7CfgMapEtcConfigManager>(configJson, MapEctypeModle.FaultIn);

    protected override void ReadRun(ResActivity entry)
    {
        Model.InitServerConfig(entry.ActivityId, entry.Config, entry.StartTime, entry.EndTime);
    }

    public override bool IsActivityOpened() =>
        base.IsActivityOpened()
        && Model.IsInitMapEctypeConfig()
        && Model.Config is { } map
        && CardPassModle.Instance.IsWon(map.UnLockPassId);

    public int GetCurTotalCount() => Model.Config is { } map ? map.PassEndId - map.PassInitId + 1 : 0;

    public int GetCurCompleteCount() =>
        Model.IsComplete ? GetCurTotalCount() : Model.GetCurPassCompleteCount(Model.GetCurPassRunningId());

    /// <summary>Leads the player onto the map, behind the curtain.</summary>
    public void EnterMap(Action? onCovered = null) =>
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(CommonCutSceneCtrl.CutSceneType.Normal, branch.Scene, onCovered);

    /// <param name="enterPassId">Handed on to the window, where it means nothing.</param>
    /// <param name="curOpenPassId">The level that a win has just opened, or 0.</param>
    public void OpenMapEctypeWindow(
        int enterPassId,
        int curOpenPassId,
        bool isExitCardPassEnter,
        bool isCloseAllPopWindow,
        bool isPlayRV
    )
    {
        curEnterMapConfig = Model.Config;
        // After a level comes an advert, unless the player has just watched a video, or a purchase during the level spares her this
        // one. The map opens a moment after it, and as late on a day whose adverts are used up.
        if (isExitCardPassEnter && !isPlayRV && AdLogicManager.Instance.TakeBreak(InterstitialEnumeration.E_CardPassSuccess))
        {
            AdLogicManager.Instance.TryShowInterstitial(InterstitialEnumeration.E_CardPassSuccess);
            taskId = TimeTaskManager.Instance.addTask(AfterAdvert, false, Open);
        }
        else
            Open();

        void Open()
        {
            if (isExitCardPassEnter || isCloseAllPopWindow)
                CloseAllWindowsOpenMap(curEnterMapConfig, enterPassId, curOpenPassId);
            else
                OpenMap(curEnterMapConfig, enterPassId, curOpenPassId);
        }
    }

    public void CloseAllWindowsOpenMap(MapEctypeConfig? mapConfig, int enterPassId, int curOpenPassId)
    {
        UIManager.Instance.CloseAllWindowsExcludeImportanceWindow(false);
        OpenMap(mapConfig, enterPassId, curOpenPassId);
    }

    public void CloseMapWindow(bool isDestory)
    {
        TimeTaskManager.Instance.removeTask(taskId);
        curEnterMapConfig = null;
        taskId = -1;
        UIManager.Instance.CloseWindow(branch.WindowPath, isDestory);
    }

    /// <summary>Frees the map's pictures, but for the one on its home button.</summary>
    public void Destory()
    {
        foreach (
            var sprite in Sprites
                .Like(branch.Art + "/")
                .Where(static sprite => !sprite.Name.EndsWith("/entrance", StringComparison.Ordinal))
        )
            sprite.Release();
    }

    /// <summary>A new copy of a map's tree, among the maps; null when there is no such tree, or it is no map.</summary>
    public GameObject? GetCardPassPrefabByResName(string passName) =>
        UIRoot.LoadPrefab(branch.Folder + passName) is { } tree && tree.TryFind(BranchMapView.Content)
            ? GameObject.Instantiate(tree, UIRoot.Instance.MapRoot)
            : null;

    /// <summary>
    /// Moves the player on and notes the treasure at once with the win, so that closing the game on the result loses neither.
    /// </summary>
    public int NoteWin(int passId)
    {
        var opened = Model.Win(passId);
        var won = MapEctypeModle.WonBefore(opened);
        FoundTreasure.Note(won, Model.GetTreasureOf(won));
        openedByWin = opened;
        return opened;
    }

    /// <summary>
    /// Back to the map, even if the event has ended meanwhile: the map shows what the player won, and then says that it is over.
    /// </summary>
    public void QuitCardPass(int completePassId, bool isSuccess, bool isPlayRV)
    {
        // A win is usually noted already, when it was paid.
        if (isSuccess && openedByWin is null)
            NoteWin(completePassId);
        var opened = isSuccess ? openedByWin!.Value : 0;
        openedByWin = null;
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(
            CommonCutSceneCtrl.CutSceneType.Normal,
            branch.Scene,
            static () =>
            {
                CardPassCtrl.Instance.ExitCardPass();
                UIManager.Instance.CloseAllOpenWindows(false);
            },
            SceneFsmMapEctype.FromLevel(opened, isPlayRV)
        );
    }

    protected override void Awake() => events.Add<int, int>(EventEnum.OnDialogueContext, OnDialogueContext);

    protected override void OnDestroy() => events.RemoveAll();

    private void OpenMap(MapEctypeConfig? map, int enterPassId, int curOpenPassId) =>
        UIManager.Instance.OpenWindow<MapEctypeWindow>(branch.WindowPath, UIWindowType.Fixed, map!, enterPassId, curOpenPassId);

    private void OnDialogueContext(int chapter, int line)
    {
        if (branch.Chapters.Contains(chapter))
            SolitaireBIManager.Instance.SendGameEvent(
                "GameEventDlgShow",
                "",
                ("dlg_name", "branch_level_dlg"),
                ("dlg_id", $"{chapter}_{line}")
            );
    }
}
