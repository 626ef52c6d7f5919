using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config;
using Game.Debug;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.App;

/// <summary>
/// Starts the services in their order, drives the scenes, and reacts when the window pauses, gets the keyboard or closes.
/// </summary>
public sealed partial class GameMain : Component, IPrivacyResponsor
{
    private SceneFsm scenes = null!;
    private Vector2 shape;

    /// <summary>The outermost records of the save.</summary>
    public static StorageBase[] NewRecords() =>
        [
            new StorageCommon(),
            new StorageGame(),
            new StorageHotel(),
            new StorageHome(),
            new StorageCardPassData(),
            new StorageSolitaire(),
        ];

    public void OnPrivacyAccepted(string message) => EventDispatcher.Queue(new PrivacyAcceptedEvent());

    protected override void Awake()
    {
        APTUtils.Instance.StartRecordingLoadingTime(new Annotation(Annotation.State.Launch));
        StorageManager.Instance.Init(NewRecords());
        TableManager.Instance.TestFolder = GameOptions.Current is { Debug: true, Folder: { } folder }
            ? Path.Combine(folder.Path, "TestConfig")
            : null;
        Label.Translate = LocalizationManager.Instance.GetLocalizedString;
        var spacing = new TMPSettings();
        Label.SpacingOf = style => spacing.GetLocaleParam(LocalizationManager.Instance.GetCurrentLocale(), style).Spacing;
        LocaleConfigManager.Instance.LoadBakLocale();
        LocalizationManager.Instance.MatchLanguage();
        SetModel.Instance.Init();
        UIRoot.Instance.Node.Add<CheckChain>();
        scenes = Add<SceneFsm>();
        shape = Screen.Canvas;
        foreach (var launch in Sockets.Instance.Launches)
            launch();
    }

    protected override void Start()
    {
        Tweens.Delay(1, static () => SolitaireBIManager.Instance.SendGameEvent("GameEventFteLaunchApp"));
        if (!GameOptions.Current.EmptyStage && GameOptions.Current.Level.Length == 0)
        {
            scenes.InitState();
            return;
        }
        foreach (var step in Sockets.Instance.StartSteps)
            step.Run();
        if (GameOptions.Current.Level is { Length: > 0 } level && !Open(level))
            Log.Error($"There is no level '{level}'");

        static bool Open(string level)
        {
            if (int.TryParse(level, out var id) && Hotel.HotelLevelStarter.Start(id))
                return true;
            return LevelSamples.Open(level);
        }
    }

    protected override void Update(float dt)
    {
        // At the end of a frame, so that no half-done change is saved, and in real time, because the game's time may stand still.
        Host.AtFrameEnd(static () => StorageManager.Instance.Tick(Time.RealDelta));
        scenes.UpdateCurrFSM(dt);
        if (shape == Screen.Canvas)
            return;
        shape = Screen.Canvas;
        EventDispatcher.Tell(new ScreenOrientationChangedEvent());
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            SaveAll();
        EventDispatcher.Tell(EventEnum.CardPass_OnApplicationPause, paused);
    }

    protected override void OnQuit() => SaveAll();

    private static void SaveAll()
    {
        BIManager.Instance.LocalBackupImmediately();
        StorageManager.Instance.SaveToDisk();
    }
}
