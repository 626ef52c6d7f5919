namespace Engine.Animation;

/// <summary>Lets a part trail behind what it hangs on: a weight on a spring at the middle of its picture.</summary>
internal sealed class BoneSwing(Bone bone, GameObject figure)
{
    private const float Pull = 190;
    private const float Drag = 11;

    // Degrees.
    private const float Widest = 22;

    // Short steps keep the spring calm when a frame takes long.
    private const float LongestStep = 1 / 120f;
    private Vector2 weight;
    private Vector2 speed;
    private bool isPlaced;

    /// <summary>Degrees to add to the part's own angle, which has just been set.</summary>
    public float Step(float dt)
    {
        var toFigure = bone.Node.ToAbove(figure);
        var joint = toFigure.Translation;
        var arm = Vector2.Transform(bone.Arm, toFigure) - joint;
        var home = joint + arm;
        if (!isPlaced || dt <= 0 || arm.LengthSquared() < 1)
        {
            weight = home;
            speed = Vector2.Zero;
            isPlaced = true;
            return 0;
        }

        for (var left = dt; left > 0; left -= LongestStep)
        {
            var step = Math.Min(left, LongestStep);
            speed += ((home - weight) * Pull - speed * Drag) * step;
            weight += speed * step;
        }
        var away = weight - joint;
        var angle = MathF.Atan2(arm.X * away.Y - arm.Y * away.X, Vector2.Dot(arm, away)) * (180 / MathF.PI) * bone.Swing;
        return Math.Clamp(angle, -Widest, Widest);
    }
}
