using Engine.UI;
using Game.UI;
using Sdk.Plugins;

namespace Game.Hotel;

/// <summary>
/// Holds the level, with the switches for music, sounds and vibration. Arguments: the level's number, and false to appear without
/// popping in.
/// </summary>
[WindowPath(UINameConst.GamePause)]
public sealed partial class LevelPauseController : LevelWindow
{
    private const string Music = "Root/SwitchGroup/BGMToggle";
    private const string Sounds = "Root/SwitchGroup/AudioToggle";
    private const string Shake = "Root/SwitchGroup/ShakeToggle";

    private static SetModel Settings => SetModel.Instance;

    public void ContinueLevel() => Leave(Level.Resume);

    public void QuitLevel() => Leave(static () => UIManager.Instance.OpenWindow(LevelQuitController.Path, UIWindowType.Normal));

    public void SetMusicUi(bool isOn) => GetItem<Toggle>(Music).SetSilently(isOn);

    public void SetSoundUi(bool isOn) => GetItem<Toggle>(Sounds).SetSilently(isOn);

    public void SetShakeUi() => GetItem<Toggle>(Shake).SetSilently(Settings.ShakeEnable);

    protected override void PrivateAwake()
    {
        BindClick("Root/DownButton/ContinueButton", ContinueLevel);
        BindClick("Root/BGGroup/CloseButton", ContinueLevel, "sfx_ui_Common_Cancel");
        BindClick("Root/DownButton/ExitButton", QuitLevel, "sfx_ui_Common_Cancel");
        GetItem<Toggle>(Music).Changed += static on => Settings.MusicClose = !on;
        GetItem<Toggle>(Sounds).Changed += static on => Settings.SoundClose = !on;
        GetItem<Toggle>(Shake).Changed += static on =>
        {
            Settings.ShakeEnable = on;
            HapticsManager.Haptics(HapticTypes.Light);
        };
        GetItem(Shake).Active = HapticsManager.Avaiable;
    }

    protected override void OnOpenWindow(object[] objs)
    {
        Level.Pause();
        PopsIn = Optional(objs, 1, or: true);
        // Unlike the titles of the other windows this one is not translated.
        GetItem<Label>("Root/Title").Text = $"Level {Optional(objs, 0, or: Level.Config.LevelNumber)}";
        SetMusicUi(!Settings.MusicClose);
        SetSoundUi(!Settings.SoundClose);
        SetShakeUi();
        Appear();
    }

    // Pops out also when it has not popped in.
    private void Leave(Action choice) =>
        Answer(() =>
        {
            PopsIn = true;
            choice();
        });
}
