using Engine;
using Engine.Input;
using Engine.UI;

namespace Game.Guide;

/// <summary>
/// Darkens the screen but for a circle about a step's first target, and lets touches through only near its targets.
/// </summary>
public sealed class TutorialMask : Component
{
    private const float MIN_RADIUS = 15;
    private const float Roomy = 1.2f;
    private const float OpensWider = 1.3f;
    private const float SettleSeconds = 0.3f;
    private const float RestsAfter = 1;

    private Spotlight shade = null!;
    private Spotlight guard = null!;
    private Color dark;
    private TableGuide? config;
    private float radius;
    private float shownFor;
    private bool isMeasured;

    /// <summary>For whoever adds taps on the dark part. The mask itself calls nobody.</summary>
    public Action<PointerEvent>? OnMaskClick { get; set; }

    /// <summary>That of the latest target: a step without one keeps it.</summary>
    public float GetRadius() => radius;

    public void SetConfig(TableGuide? step)
    {
        if (step is null)
        {
            Log.Info("tutorial Mask setConfig config is null");
            return;
        }
        config = step;
        isMeasured = false;
        shade.Color = step.clearMask ? dark.WithAlpha(0) : dark;
        LateUpdate(0);
    }

    protected override void Awake()
    {
        shade = Cover("Shade");
        guard = Cover("Guard");
        dark = shade.Color;
        guard.Alpha = 0;
        guard.Touch = true;
    }

    // Targets are looked up every frame, so that a target that appears late, moves or disappears cannot lock the player out.
    protected override void LateUpdate(float dt)
    {
        if (config is null)
            return;
        guard.Holes.Clear();
        Vector2? first = null;
        for (var i = 0; i < config.targetTypes.Count; i++)
        {
            if (GuideSubSystem.Instance.GetTarget(config, i) is not { } target)
                continue;
            var pixel = Camera.Of(target).CanvasToScreen(target.CanvasMiddle);
            var middle = shade.Node.FromCanvas(Camera.Interface.ScreenToCanvas(pixel));
            first ??= middle;
            if (!isMeasured)
            {
                isMeasured = true;
                radius = Math.Max(Math.Max(target.Size.X, target.Size.Y) / 2, MIN_RADIUS) * Roomy;
                shownFor = 0;
            }
            if (!config.blockAll)
                guard.Holes.Add(new SpotlightHole(middle, new Vector2(2 * radius)));
        }
        shownFor += dt;
        // Closes in softly, as a damped spring comes to rest.
        var way = 2 * shownFor / SettleSeconds;
        var wider = shownFor < RestsAfter ? (OpensWider - 1) * (1 + way) * MathF.Exp(-way) : 0;
        shade.ShowOnly(first is { } at ? new SpotlightHole(at, new Vector2(2 * radius * (1 + wider))) : null);
    }

    private Spotlight Cover(string name)
    {
        var node = new GameObject(name, Node);
        node.Stretch();
        node.SetFirst();
        return node.Add<Spotlight>();
    }
}
