using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.UI;

namespace Game.Common;

/// <summary>
/// Blurs the room behind the windows. It shows a small still picture, which costs nothing while it stands, and takes a new one
/// when the camera has moved or things have come or gone.
/// </summary>
public sealed class KawaseBlur : Component
{
    private const float FadeSeconds = 0.2f;
    private const float LookEvery = 0.25f;

    private Image image = null!;
    private RenderTexture? small;
    private double nextLook;
    private int shownStamp;

    public float BlurRadius { get; set; } = 0.2f;

    public int iteration { get; set; } = 2;

    /// <summary>How often each side of the screen is halved.</summary>
    public int downScaling { get; set; } = 2;

    /// <summary>Frees the blurred picture. A new one is taken if the component is still switched on.</summary>
    public void Cleanup()
    {
        small?.Release();
        small = null;
        image.Sprite = null;
        image.Enabled = false;
        nextLook = 0;
    }

    protected override void Awake()
    {
        image = new GameObject("Blur", Node).Add<Image>();
        // The outermost pixels of a stretched picture are half clear.
        image.Node.Stretch(-3);
        image.Enabled = false;
        image.Alpha = 0;
    }

    protected override void OnEnable()
    {
        nextLook = 0;
        Fade(1);
    }

    protected override void OnDisable() => Fade(0).OnComplete(Cleanup);

    protected override void OnDestroy() => Cleanup();

    protected override void LateUpdate(float dt)
    {
        if (Time.RealNow < nextLook)
            return;
        var stamp = Stamp();
        if (small is null || stamp != shownStamp)
            Take();
        shownStamp = stamp;
        nextLook = Time.RealNow + LookEvery;
    }

    /// <summary>A number that changes with the settings, when the camera moves, or when things come or go.</summary>
    private int Stamp()
    {
        var camera = CameraManager.MainCamera;
        var stamp = HashCode.Combine(camera.Position, camera.Zoom, Screen.Size, BlurRadius, iteration, downScaling);
        foreach (ref readonly var item in DrawOrder.Current.Items)
            if (item.Branch.Camera == camera && item.Graphic is Image picture)
                stamp = HashCode.Combine(stamp, picture.Sprite);
        return stamp;
    }

    private Tween Fade(float to)
    {
        image.Node.KillTweens();
        return Tweens.Number(image.Alpha, to, FadeSeconds, alpha => image.Alpha = alpha, image.Node).SetReal();
    }

    private void Take()
    {
        Cleanup();
        // Drawn in full size, with the sprites that are at hand anyway.
        var whole = new RenderTexture((int)Screen.Size.X, (int)Screen.Size.Y);
        whole.Draw(CameraManager.MainCamera);
        small = new RenderTexture(whole.Width >> downScaling, whole.Height >> downScaling);
        small.CopyFrom(whole);
        whole.Release();
        small.Blur(Enumerable.Range(0, Math.Max(iteration, 0) + 1).Select(RadiusOf));
        image.Sprite = small.Sprite;
        image.Enabled = true;
    }

    // Divided in whole numbers on purpose: the radius grows by one after every so many passes.
    private float RadiusOf(int pass) => BlurRadius + pass / Math.Max(downScaling, 1);
}
