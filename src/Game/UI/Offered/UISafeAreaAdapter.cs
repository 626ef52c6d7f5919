using Engine;
using Sdk.Plugins;

namespace Game.UI;

/// <summary>Keeps a stretched node clear of what the screen's edges hide.</summary>
public sealed class UISafeAreaAdapter : Component
{
    /// <summary>Pixels hidden at the left, top, right and bottom. A desktop window hides none.</summary>
    public Vector4 Hidden { get; set; }

    public bool enable { get; set; } = true;

    /// <summary>Whether top and bottom count.</summary>
    public bool vertical { get; set; } = true;

    /// <summary>Only the side with the camera is used.</summary>
    public bool orientation { get; set; } = true;

    /// <summary>The share of the hidden strips that is given up.</summary>
    public float percentage { get; set; } = 1;

    /// <summary>More pixels to keep free once a side is hidden, in the same order.</summary>
    public Vector4 padding { get; set; }

    public ScreenOrientation screenOrientation => KorvelNativeBridge.GetScreenOrientation();

    /// <summary>Switched off, the node takes all of its place.</summary>
    public void SetEnable(bool e) => enable = e;

    protected override void LateUpdate(float dt)
    {
        var free = enable ? Margins() * percentage / Screen.PixelsPerUnit : default;
        Node.SizeDelta = -new Vector2(free.X + free.Z, free.Y + free.W);
        Node.Anchored = new Vector2(free.X - free.Z, free.W - free.Y) / 2;
    }

    private Vector4 Margins()
    {
        var free = vertical ? Hidden : Hidden with { Y = 0, W = 0 };
        if (!orientation || Hidden is { X: 0, Z: 0 })
            return free;
        // When the screen is turned round, the padding goes along with the camera.
        var turned = padding with { X = padding.Z, Z = padding.X };
        return screenOrientation switch
        {
            ScreenOrientation.LandscapeLeft => (free with { Z = 0 }) + padding,
            ScreenOrientation.LandscapeRight => (free with { X = 0 }) + turned,
            _ => free + turned,
        };
    }
}
