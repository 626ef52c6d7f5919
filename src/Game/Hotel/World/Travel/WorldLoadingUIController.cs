/*
 * Fills a bar while a world's files arrive, then opens the world map and closes itself.
 * OnOpenWindow chooses the way: with nothing missing it goes straight to EnterWorld, online it
 * starts a download that reports back through the listener methods, and offline it shows the error
 * message. Success and failure both end in OnLoadingOver, which tells the caller how it went.
 */
using System.Globalization;
using Engine;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.Rooms;
using Game.UI;
using Sdk.Assets;

namespace Game.Hotel;

/// <summary>
/// The flight between two worlds, while the new one's files arrive. Arguments: the world, the map to choose, who is told how it
/// went, and whether a plane lands.
/// </summary>
[WindowPath(UINameConst.WorldLoadingUI)]
public sealed class WorldLoadingUIController : UIWindow, DownloadingListener
{
    private const float DownloadShare = 0.9f;
    private const float FillSeconds = 0.5f;

    private Slider slider = null!;
    private Action<bool>? onFinish;
    private int worldId;
    private int mapId;
    private bool showArrive;
    /// <summary>
    /// Lets the close listener tell the error message of this screen from a notice that was closed
    /// before any failure.
    /// </summary>
    private bool hasFailed;

    public override bool IsLocked => true;

    public static void Open(int worldId, int mapId, Action<bool> onFinish, bool showArrive) =>
        UIManager.Instance.OpenWindow(UINameConst.WorldLoadingUI, UIWindowType.Normal, worldId, mapId, onFinish, showArrive);

    /// <summary>
    /// A rate of 0.5 puts the bar at 0.45; the last tenth is left for EnterWorld.
    /// </summary>
    public void OnDownloading(float rate) => slider.Value = rate * DownloadShare;

    public void OnDownloadResFailed() => TipDownLoadError();

    public void OnDownloadFinished() => EnterWorld(DownloadShare);

    public void OnLoadingOver(bool success)
    {
        Once.Take(ref onFinish)?.Invoke(success);
        CloseWindowWithinUIMgr();
    }

    /// <summary>Says why, and leaves this screen when the message is closed, in whichever way.</summary>
    public void TipDownLoadError()
    {
        // Set before the message opens, because the listener for closed windows ignores notices
        // without it.
        hasFailed = true;
        var isOffline = !Host.Device.IsOnline || VersionManager.Instance.OfflineMode;
        CommonUtils.Tell(isOffline ? "UI_no_internet_tips" : "UI_download_resources_error");
    }

    protected override void PrivateAwake()
    {
        PopsIn = false;
        slider = GetItem<Slider>("Slider");
        slider.Changed += OnSliderValueChange;
    }

    protected override void AddEventListener() => AddEvent<UIWindow, bool>(EventEnum.OnCloseWindow, (closed, _) =>
        {
            if (hasFailed && closed is NoticeController)
                OnLoadingOver(false);
        });

    protected override void OnOpenWindow(object[] objs)
    {
        hasFailed = false;
        slider.Value = 0;
        // Writes the label at once, even if the slider stood at 0 already and reported no change.
        OnSliderValueChange(0);
        // Without a world the bar stays at 0 and nothing is started; the debug sample opens the
        // screen in this way.
        if (Optional<int?>(objs, 0) is not { } world)
            return;
        worldId = world;
        mapId = Optional(objs, 1, or: ClientMgr.Instance.CurMapId);
        onFinish = Optional<Action<bool>>(objs, 2);
        showArrive = Optional<bool>(objs, 3);
        var files = LevelResVisiter.Instance.GetWorldNeedDownloadRes(world);
        if (files is null or [])
            EnterWorld(0);
        else if (Host.Device.IsOnline)
            StartRoutine(DownloadUtils.DownloadRes(this, files));
        else
            StartRoutine(CommonUtils.DelayFrameWork(1, TipDownLoadError));
    }

    // The map opens behind this screen, while the rest of the bar fills.
    private void EnterWorld(float filled)
    {
        // After a download the bar runs from 0.9 to 1, with nothing to download from 0 to 1, in
        // the same FillSeconds.
        StartRoutine(CommonUtils.DelayFrameWork(1, () => SceneFsmChapter.OpenWorldMap(worldId, mapId, showArrive)));
        CommonUtils.DoProgressJump(slider, filled, 1, FillSeconds, () => OnLoadingOver(true));
    }

    /// <summary>
    /// A value of 0.45 gives "45.0", with a decimal point in every language because of the
    /// invariant culture.
    /// </summary>
    private void OnSliderValueChange(float value) =>
        GetItem<Label>("Slider/progressinfo").Text = LocalizationManager.Say(
            "UI_loading_progress_text",
            string.Create(CultureInfo.InvariantCulture, $"{value * 100:0.0}")
        );
}
