using Engine;
using Engine.Data;
using Engine.UI;
using Game.Config;
using Game.Debug;
using Game.Startup;
using Game.UI;
using Sdk.Storage;

namespace Game.App;

/// <summary>Starts the services in their order, drives the scenes, and reacts when the window pauses, gets the keyboard or closes.</summary>
public sealed class GameMain : Component
{
    private SceneFsm scenes = null!;

    protected override void Awake()
    {
        StorageManager.Instance.Init(
        [
            new StorageCommon(), new StorageGame(), new StorageHotel(), new StorageHome(), new StorageCardPassData(), new StorageSolitaire(),
        ]);
        Label.Translate = LocalizationManager.Instance.GetLocalizedString;
        LocaleConfigManager.Instance.LoadBakLocale();
        LanguageModel.Instance.MatchLanguage();
        SetModel.Instance.Init();
        UIRoot.Instance.Node.Add<CheckChain>();
        if (GameProgram.Options.Debug) new GameObject("Debug").Add<ShowFPS>();
        scenes = Add<SceneFsm>();
    }

    protected override void Start()
    {
        if (!GameProgram.Options.EmptyStage && GameProgram.Options.Level.Length == 0)
        {
            scenes.InitState();
            return;
        }
        foreach (var step in StartupSteps.All) StartupSteps.Run(step);
        if (GameProgram.Options.Level is { Length: > 0 } level && !LevelSamples.Open(level)) Log.Error($"There is no level '{level}'");
    }

    protected override void Update(float dt)
    {
        StorageManager.Instance.Tick(dt);
        scenes.UpdateCurrFSM(dt);
    }

    protected override void OnPause(bool paused)
    {
        if (paused) SaveAll();
        EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.CardPass_OnApplicationPause, paused));
    }

    protected override void OnQuit() => SaveAll();

    private static void SaveAll()
    {
        StorageManager.Instance.SaveToLocal();
        Preferences.Flush();
    }
}
