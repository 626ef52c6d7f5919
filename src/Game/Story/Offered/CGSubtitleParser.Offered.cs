/*
 * Builds a subtitle parser from a text resource, loaded by its path.
 */
using Sdk.Assets;

namespace Game.Story;

public sealed partial class CGSubtitleParser
{
    public static CGSubtitleParser FromResource(string textAssetResourcePath) =>
        new(ResourcesManager.Instance.LoadResource<string>(textAssetResourcePath));
}
