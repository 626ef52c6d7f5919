using Sdk.Assets;

namespace Game.Story;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CGSubtitleParser
{
    public static CGSubtitleParser FromResource(string textAssetResourcePath) =>
        new(ResourcesManager.Instance.LoadResource<string>(textAssetResourcePath));
}
