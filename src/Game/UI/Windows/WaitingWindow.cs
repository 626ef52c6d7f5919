using System.Collections;
using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>
/// Blocks the screen while the game waits for something; after a while bubbles turn round a shell, and at last it gives up.
/// </summary>
[WindowPath(WaitingManager.Path), WindowPath("CardPassMapUI/TipPrefabs/Waiting")]
public class WaitingWindow : UIWindow
{
    private const float DegreesPerSecond = -200;

    private GameObject image = null!;
    private GameObject plate = null!;
    private Image bg = null!;
    private float originAlpha;
    private float timeLeft;

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        image = GetItem("Image");
        plate = GetItem("Plate");
        bg = Node.GetOrAdd<Image>();
        originAlpha = bg.Alpha;
    }

    /// <summary>Arguments: seconds until it gives up (30), seconds until the wheel shows (0).</summary>
    protected override void OnOpenWindow(object[] objs)
    {
        timeLeft = Optional(objs, 0, or: 30f);
        var delay = Optional<float>(objs, 1);
        image.Active = plate.Active = false;
        bg.Alpha = delay > 0 ? 0 : originAlpha;
        StopRoutines();
        StartRoutine(Show());

        IEnumerator Show()
        {
            yield return Wait.Seconds(delay);
            image.Active = plate.Active = true;
            bg.Alpha = originAlpha;
        }
    }

    /// <summary>The back key does nothing while the game waits.</summary>
    public override bool OnBackKey() => true;

    protected override void Tick(float dt)
    {
        image.Rotation += DegreesPerSecond * dt;
        timeLeft -= dt;
        if (timeLeft <= 0)
            CloseWindowWithinUIMgr(destroy: false);
    }
}
