/*
 * Shows switches for music and sound, the player's id, the app version and a grid of links to
 * other windows. PrivateAwake binds the buttons and fits the layout to the links whose window
 * exists; OnOpenWindow fills in the current values at each opening. A flipped switch writes to
 * SetModel at once, so closing has nothing to save.
 */
using Engine.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.UI;

/// <summary>The settings: music and sound, and the way to everything about the player's account.</summary>
[WindowPath("Osk3UI/Setting/Setting")]
public sealed class HotelSetController : UIWindow
{
    /// <summary>Buttons that lead to other windows. One whose window the game does not have is not shown.</summary>
    private static readonly (string Button, string Window)[] Links =
    [
        ("Language", "Osk3UI/Setting/ChooseLanguage"),
        ("CardSkin", "Osk3UI/Setting/ChooseSkin"),
        ("Contact", "Osk3UI/ContactUs/ContactUs"),
        ("Account", "Osk3UI/FBLoginFirst/FBLoginFirst"),
    ];

    private const float LinkRow = 94;

    private Toggle music = null!, sound = null!;

    protected override void PrivateAwake()
    {
        BindClick("Root/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        music = GetItem<Toggle>("Root/Music/Toggle");
        sound = GetItem<Toggle>("Root/Sound/Toggle");
        // SetModel stores the opposite of the switch: music turned on gives MusicClose = false.
        music.Changed += static on => SetModel.Instance.MusicClose = !on;
        sound.Changed += static on => SetModel.Instance.SoundClose = !on;
        var shown = 0;
        foreach (var (button, window) in Links)
        {
            var exists = WindowClasses.Find(window) is not null;
            BindClick("Root/Links/" + button, () => UIManager.Instance.OpenWindow(window)).Node.Active = exists;
            if (exists) shown++;
        }
        // Stays at one column even when no link is shown; three or four links make two rows.
        GetItem<GridLayout>("Root/Links").Columns = Math.Clamp(shown, 1, 2);
        // Up to two links need one row at most, so the root loses the height of the second. The
        // cut is relative: running it twice would shrink the root twice.
        if (shown <= 2) GetItem("Root").Size -= new Vector2(0, LinkRow);
        GetItem("Root/Links/Contact/Reminder").GetOrAdd<RedPointController>().SetData("menu.set.contact_us");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        var settings = SetModel.Instance;
        music.SetSilently(!settings.MusicClose);
        sound.SetSilently(!settings.SoundClose);
        var player = StorageManager.Instance.GetStorage<StorageCommon>().PlayerId;
        GetItem<Label>("Root/UserID").Text = "UID:" + Utils.PlayerIdToString(player);
        GetItem<Label>("Root/Version").Text = "v" + DeviceHelper.GetAppVersion();
    }
}
