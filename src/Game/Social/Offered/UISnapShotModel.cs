using Engine;
using Engine.Drawing;
using Engine.Platform;
using Sdk.Core;

namespace Game.Social;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Draws a tree that is not on screen into a JPEG file.</summary>
public sealed class UISnapShotModel : Singletion<UISnapShotModel>
{
    private const int Quality = 50;

    public void SnapShot<T>(string resource, string imageSaveFullPath, Action<T>? initFunction, Action<byte[]>? OnShotFinished)
        where T : Component
    {
        if (Resources.Load<GameObject>(resource) is not { } template)
            return;
        var tree = GameObject.Instantiate(template, null);
        if (tree.Get<T>() is { } part)
            initFunction?.Invoke(part);
        var picture = Renderer.Capture(tree, 1);
        tree.Destroy();
        var bytes = Picture.ToJpeg(picture, Quality);
        picture.Release();
        File.WriteAllBytes(imageSaveFullPath, bytes);
        OnShotFinished?.Invoke(bytes);
    }
}
