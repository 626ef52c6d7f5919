using Engine;
using Engine.Animation;

namespace Game.UI;

/// <summary>
/// Gives the figure on its node fewer poses a second, at the same speed. That is enough for a figure that only stands there, and
/// each pose means drawing everything below and above it again.
/// </summary>
public sealed class CalmFigure : Component
{
    private const float Rate = 20;

    private Character figure = null!;
    private float owed;
    private double lastBeat;

    /// <summary>The time of the last pose, the same for all figures: the frames between need not draw any of them.</summary>
    public static double Beat => Math.Floor(Time.RealNow * Rate) / Rate;

    /// <summary>False gives the figure a pose in every frame.</summary>
    public bool IsCalm { get; set; } = true;

    protected override void Awake() => figure = Node.Get<Character>()!;

    protected override void Update(float dt)
    {
        if (dt <= 0)
            return;
        owed += dt;
        var poses = !IsCalm || Beat != lastBeat;
        lastBeat = Beat;
        figure.Speed = poses ? owed / dt : 0;
        if (poses)
            owed = 0;
    }
}
