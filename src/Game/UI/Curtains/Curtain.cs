using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;

namespace Game.UI;

/// <summary>
/// A picture that closes over the whole screen while the game changes the scene behind it. It opens when the new scene calls for
/// it, but never before it has covered the screen, and after a while by itself.
/// </summary>
public sealed class Curtain : Component
{
    private const float Patience = 5;

    // The window that calls Prepare loads its own pictures first.
    private const float AfterOpening = 0.45f;

    // The last seconds of its opening, in which little of it is left.
    private const float Hem = 0.15f;

    private Animator motion = null!;
    private Action? whenCovered;
    private Action? whenLeaving;
    private Action? whenGone;
    private float leaveIn;
    private Stage stage;
    private bool isAsked;
    private double coveredAt;
    private string scene = "";

    private enum Stage
    {
        Closing,
        Covers,
        Opening,
    }

    /// <summary>Heard when it begins to open; empty for none.</summary>
    public string OpeningSound { get; set; } = "Solitaire_cutScreenOut";

    /// <summary>True while any curtain is on the screen, of whichever kind.</summary>
    public static bool IsAnyShown =>
        UIRoot.Instance.CutCanvas.Children.Any(static each => each.Active && each.Get<Curtain>() is not null);

    /// <summary>
    /// True until the last curtain has all but gone. What a scene begins with opens then: behind no curtain, and before taps work.
    /// </summary>
    public static bool HidesScene =>
        UIRoot.Instance.CutCanvas.Children.Any(static each => each.Active && each.Get<Curtain>() is { IsAllButGone: false });

    private bool IsAllButGone => stage == Stage.Opening && motion.Position > motion.Length("disappear") - Hem;

    /// <summary>
    /// True while the curtain takes the back key, because the player cannot mean what it hides. Once it is half open, the key
    /// works again. Taps work only when it has gone, so that a lesson can start before them.
    /// </summary>
    public bool IsInTheWay { get; private set; }

    /// <summary>Makes the curtain from the tree at the path, hidden.</summary>
    public static Curtain Hang(string path)
    {
        var tree = Resources.Load<GameObject>(path) ?? new GameObject(path);
        // Switched on even for a moment, the tree would decode large pictures that may never be needed.
        tree.Active = false;
        return GameObject.Instantiate(tree, UIRoot.Instance.CutCanvas).Add<Curtain>();
    }

    /// <summary>
    /// Loads the curtain's pictures, so that it closes without stuttering. If it is not closed soon, they are released again.
    /// </summary>
    public void Prepare() =>
        Tweens.Delay(
            AfterOpening,
            () =>
            {
                foreach (var image in Node.GetBelow<Image>())
                    image.Preload();
            },
            Node
        );

    /// <summary>Closes it and calls back when nothing can be seen any more. A second call replaces the callback.</summary>
    public void Cover(Action? onCovered, string sound, string forScene = "")
    {
        whenCovered = onCovered;
        scene = forScene;
        stage = Stage.Closing;
        isAsked = false;
        IsInTheWay = true;
        Node.Active = true;
        AudioManager.Instance.PlaySound(sound);
        motion.Play("appear", OnCovered);
    }

    /// <summary>
    /// Opens it after a delay; asked again, the delay counts anew. Does nothing when it is not closed.
    /// </summary>
    public void Open(float delay, Action? onGone, Action? onLeaving = null)
    {
        if (!Node.Active || stage == Stage.Opening)
            return;
        if (stage == Stage.Covers && !isAsked && scene.Length > 0)
            Log.Info($"Scene '{scene}' took {Time.RealNow - coveredAt:F2} s to get ready");
        leaveIn = delay;
        whenGone = onGone;
        whenLeaving = onLeaving;
        isAsked = true;
    }

    /// <summary>Removes the curtain at once; its callbacks are not called any more.</summary>
    public void Drop()
    {
        whenCovered = null;
        whenLeaving = null;
        whenGone = null;
        Node.Active = false;
    }

    protected override void Awake() => motion = Node.GetOrAdd<Animator>();

    protected override void Update(float dt)
    {
        if (stage == Stage.Opening)
        {
            if (motion.Position > motion.Length("disappear") / 2)
                IsInTheWay = false;
            return;
        }
        // The delay that was asked for runs already while it closes.
        if (stage == Stage.Covers || isAsked)
            leaveIn -= dt;
        if (stage == Stage.Closing || leaveIn > 0)
            return;
        if (!isAsked)
            Log.Warning($"Scene '{scene}' did not take its curtain away");
        stage = Stage.Opening;
        AudioManager.Instance.PlaySound(OpeningSound);
        Once.Run(ref whenLeaving);
        motion.Play("disappear", OnGone);
    }

    private void OnCovered()
    {
        stage = Stage.Covers;
        coveredAt = Time.RealNow;
        if (!isAsked)
            leaveIn = Patience;
        Once.Run(ref whenCovered);
    }

    private void OnGone()
    {
        Node.Active = false;
        Once.Run(ref whenGone);
    }
}
