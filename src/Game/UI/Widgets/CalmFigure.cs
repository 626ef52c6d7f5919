using Engine;
using Engine.Animation;

namespace Game.UI;

/// <summary>
/// Lets the figure on its node take fewer poses, in the same time: enough for one who only stands by, and each pose costs all
/// that lies under and over it.
/// </summary>
public sealed class CalmFigure : Component
{
    private const float Rate = 20;

    private Character figure = null!;
    private float owed;
    private double beat;

    /// <summary>The time of the last pose. All keep one beat, so that the frames between have nothing of them to draw.</summary>
    public static double Beat => Math.Floor(Time.RealNow * Rate) / Rate;

    /// <summary>False gives it a pose in every frame again.</summary>
    public bool IsCalm { get; set; } = true;

    protected override void Awake() => figure = Node.Get<Character>()!;

    protected override void Update(float dt)
    {
        if (dt <= 0)
            return;
        owed += dt;
        var poses = !IsCalm || Beat != beat;
        beat = Beat;
        figure.Speed = poses ? owed / dt : 0;
        if (poses)
            owed = 0;
    }
}
