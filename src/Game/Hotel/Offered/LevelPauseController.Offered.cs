/*
 * Lets the pause window's buttons be pressed from code. The three switches flip the toggle at
 * their path.
 */
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Hotel;

public sealed partial class LevelPauseController
{
    public void OnClickMusicButton() => Switch(Music);

    public void OnClickSoundButton() => Switch(Sounds);

    public void OnClickShakeButton() => Switch(Shake);

    public void OnClickClose() => ContinueLevel();

    /// <summary>Does nothing: there is no help.</summary>
    public void OnClickHelp() { }

    private void Switch(string path)
    {
        var toggle = GetItem<Toggle>(path);
        // Goes by the toggle's present state, so a second call puts it back.
        toggle.IsOn = !toggle.IsOn;
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
    }
}
