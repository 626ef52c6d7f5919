using Engine.UI;
using Sdk.Assets;

namespace Game.Common;

/// <summary>
/// Puts a picture of an atlas into an image that may be missing. Without a name or a picture the image is cleared.
/// </summary>
public static class AtlasUtils
{
    // Folders below resources/sprites: what all windows share, and the pictures of goods.
    public const string common = "ui";
    public const string store = "icons";

    public static void SetAtlas(Image? image, string? atlas, string? sprite, bool useNativeSize = false)
    {
        if (!image)
            return;
        image.Sprite =
            string.IsNullOrEmpty(atlas) || string.IsNullOrEmpty(sprite)
                ? null
                : ResourcesManager.Instance.GetSprite(atlas, sprite);
        if (useNativeSize)
            image.SetNativeSize();
    }

    public static void SetCommonAtlas(Image? image, string? sprite, bool useNativeSize = false) =>
        SetAtlas(image, common, sprite, useNativeSize);

    public static void SetStoreAtlas(Image? image, string? sprite, bool useNativeSize = false) =>
        SetAtlas(image, store, sprite, useNativeSize);
}
