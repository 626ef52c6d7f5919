using Game.Social;
using Game.UI;

namespace Game.Home;

/// <summary>The settings as the level map shows them: without name, portrait, language and skins.</summary>
[WindowPath(Path)]
public sealed class SettingWindow : HotelSetController
{
    public const string Path = UINameConst.MapSettings;

    protected override bool ShowsLooks => false;

    protected override (string Club, string Support) Opens => (FBLoginFirstController.Path, ContactUsWindow.Path);
}
