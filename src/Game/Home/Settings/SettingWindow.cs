using Game.Social;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Home;

/// <summary>The settings as the level map shows them: without name, portrait, language and skins.</summary>
[WindowPath(Path)]
public sealed class SettingWindow : HotelSetController
{
    public const string Path = UINameConst.MapSettings;

    protected override bool ShowsLooks => false;

    protected override (string Club, UIWindowType ClubType, string Support) Opens =>
        (FBLoginFirstController.Path, UIWindowType.PopupTip, ContactUsWindow.Path);

    // In place of these settings.
    protected override UIWindowType Over => UIWindowType.Normal;

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        OpenSound = "Solitaire_Pop01";
        BindCover("MaskImg", () => Close(), "sfx_ui_Common_Cancel");
        GetItem("Set/Hyperlinks").Active = false;
    }

    // Only the hotel's settings are counted.
    protected override void Report(GameEventType type, string? data1 = null) { }
}
