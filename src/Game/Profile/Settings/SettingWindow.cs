using Game.Social;
using Game.UI;

namespace Game.Profile;

/// <summary>The settings as the level map shows them: without name, portrait, language and skins.</summary>
[WindowPath(Path)]
public sealed class SettingWindow : HotelSetController
{
    public const string Path = "CardPassMapUI/TipPrefabs/Setting";

    protected override bool ShowsLooks => false;

    protected override (string Club, string Support) Opens => (FBLoginFirstController.Path, ContactUsWindow.Path);
}
