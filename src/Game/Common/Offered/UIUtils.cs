using Engine;
using Engine.Drawing;
using Engine.UI;
using Sdk.Assets;

namespace Game.Common;

/// <summary>
/// Puts pictures by path into images that may be missing. No path clears the image, a path without a picture leaves it as it is.
/// </summary>
public static class UIUtils
{
    public static void SetImage(Image? image, string? resPath)
    {
        if (!image)
            return;
        if (string.IsNullOrEmpty(resPath))
            image.Sprite = null;
        else if (Resources.Load<Sprite>(resPath) is { } sprite)
            image.Sprite = sprite;
    }

    public static void SetImage(GameObject? go, string? resPath) => SetImage(go?.Get<Image>(), resPath);

    public static void SetImage(Image? image, Sprite? sprite)
    {
        if (image)
            image.Sprite = sprite;
    }

    public static void SetImage(GameObject? go, Sprite? sprite) => SetImage(go?.Get<Image>(), sprite);

    /// <summary>The same with a picture of an atlas, which is found by its name wherever it lies.</summary>
    public static void SetAtlasImage(Image? image, string? atlasName, string? spriteName)
    {
        if (string.IsNullOrEmpty(atlasName) || string.IsNullOrEmpty(spriteName))
            SetImage(image, (Sprite?)null);
        else if (image && ResourcesManager.Instance.GetSpriteVariant(atlasName, spriteName) is { } sprite)
            image.Sprite = sprite;
    }
}
