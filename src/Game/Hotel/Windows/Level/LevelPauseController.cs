using Engine.UI;
using Game.UI;
using Sdk.Plugins;

namespace Game.Hotel;

/// <summary>
/// Holds the level, with the switches for music, sounds and vibration. Arguments: the level's number, and false to stand there at
/// once.
/// </summary>
[WindowPath(UINameConst.GamePause)]
public sealed class LevelPauseController : LevelWindow
{
    private const string Switches = "Root/SwitchGroup/";

    private static SetModel Settings => SetModel.Instance;

    public void ContinueLevel() => Answer(Level.Resume);

    public void QuitLevel() => Answer(static () => UIManager.Instance.OpenWindow(LevelQuitController.Path, UIWindowType.Normal));

    protected override void PrivateAwake()
    {
        BindClick("Root/DownButton/ContinueButton", ContinueLevel);
        BindClick("Root/BGGroup/CloseButton", ContinueLevel, "sfx_ui_Common_Cancel");
        BindClick("Root/DownButton/ExitButton", QuitLevel, "sfx_ui_Common_Cancel");
        Switch("BGMToggle", "OpenBGM", "CloseBGM", static () => !Settings.MusicClose, static on => Settings.MusicClose = !on);
        Switch(
            "AudioToggle",
            "OpenAudio",
            "ColseAudio",
            static () => !Settings.SoundClose,
            static on => Settings.SoundClose = !on
        );
        Switch(
            "ShakeToggle",
            "OpenShake",
            "CloseShake",
            static () => Settings.ShakeEnable,
            static on =>
            {
                Settings.ShakeEnable = on;
                HapticsManager.Haptics(HapticTypes.Light);
            }
        );
        GetItem(Switches + "ShakeToggle").Active = HapticsManager.Avaiable;
    }

    protected override void OnOpenWindow(object[] objs)
    {
        Level.Pause();
        PopsIn = objs is not [_, false];
        GetItem<Label>("Root/Title").Text = $"Level {objs.FirstOrDefault() ?? Level.Config.LevelNumber}";
        Appear();
    }

    private void Switch(string row, string on, string off, Func<bool> isOn, Action<bool> set)
    {
        BindClick(Switches + row, () =>
        {
            set(!isOn());
            Show();
        });
        Show();

        void Show() => (GetItem($"{Switches}{row}/{on}").Active, GetItem($"{Switches}{row}/{off}").Active) = (isOn(), !isOn());
    }
}
