using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Debug;
using Game.Frame;
using Game.Hotel;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.App;

/// <summary>
/// The game from its first frame to its last: opens the save, enters the first scene, drives the scenes, and saves whenever the
/// player pauses or leaves. When a subsystem throws, that is logged, and the rest goes on.
/// </summary>
public sealed partial class GameMain : Component, IPrivacyResponsor
{
    private readonly SubSystemManager subSystems = new();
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
        Add<QualityManager>();
        Add<SystemInfomation>();
        Calls.Run(AddSubSystems);
        APTUtils.Instance.StartRecordingLoadingTime(new Annotation(Annotation.State.Launch));
        StorageManager.Instance.Init(NewRecords());
        ChooseLanguage();
        // Music and sound are on or off as she left them.
        SetModel.Instance.Init();
        // A piece that two scenes share plays on from one to the other.
        AudioManager.Instance.ignoreDuplicateMusic = true;
        // The back key.
        UIRoot.Instance.Node.Add<CheckChain>();
        scenes = Add<SceneFsm>();
        shape = Screen.Canvas;
        foreach (var launch in Sockets.Instance.Launches)
            launch();
    }

    protected override void Start()
    {
        Calls.Run(subSystems.Start);
        APTUtils.Instance.StopRecordingLoadingTime();
        Tweens.Delay(1, static () => SolitaireBIManager.Instance.SendGameEvent("GameEventFteLaunchApp"));
        if (GameOptions.Current is { EmptyStage: false, Level: "" })
            scenes.InitState();
        else
            StartWithoutTitle(GameOptions.Current.Level);
    }

    protected override void Update(float dt)
    {
        Calls.Run(subSystems.Update, dt);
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
        Calls.Run(subSystems.OnApplicationPause, paused);
        if (paused)
            SaveAll();
        EventDispatcher.Tell(EventEnum.CardPass_OnApplicationPause, paused);
    }

    protected override void OnQuit() => SaveAll();

    protected override void OnDestroy() => subSystems.Release();

    // Each may use those before it. The features' own come last.
    private void AddSubSystems()
    {
        subSystems.AddSubSystem<CoroutineManager>("Framework");
        subSystems.AddSubSystem<SDKManagerPack>();
        subSystems.AddSubSystem<NetworkSubSystem>();
        subSystems.AddSubSystem<Texture2DFactory>();
        subSystems.AddSubSystem<QualitySubSystem>();
        subSystems.AddSubSystem<GameSettingSubSystem>("Gameplay");
        subSystems.AddSubSystem<UserData>();
        subSystems.AddSubSystem<GamePauseManager>();
        foreach (var add in Sockets.Instance.SubSystems)
            add(subSystems);
    }

    private static void ChooseLanguage()
    {
        Label.Translate = LocalizationManager.Instance.GetLocalizedString;
        var spacing = new TMPSettings();
        Label.SpacingOf = style => spacing.GetLocaleParam(LocalizationManager.Instance.GetCurrentLocale(), style).Spacing;
        LocaleConfigManager.Instance.LoadBakLocale();
        LocalizationManager.Instance.MatchLanguage();
        GameTextUtils.PickupLocale();
    }

    // For developers and tools: the stage stays empty, or shows a level at once.
    private static void StartWithoutTitle(string level)
    {
        foreach (var step in Sockets.Instance.StartSteps)
            step.Run();
        var isHotelLevel = int.TryParse(level, out var id) && HotelLevelStarter.Start(id);
        if (level.Length == 0 || isHotelLevel || LevelSamples.Open(level))
            return;
        Log.Error($"There is no level '{level}'");
        Environment.ExitCode = 1;
        Host.Quit();
    }

    private static void SaveAll()
    {
        BIManager.Instance.LocalBackupImmediately();
        StorageManager.Instance.SaveToDisk();
    }
}
