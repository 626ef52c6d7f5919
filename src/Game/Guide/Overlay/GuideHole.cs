namespace Game.Guide;

/// <summary>Where a hole lies, and how far it has closed in; with a radius of 0 there is none.</summary>
internal sealed class GuideHole
{
    private const float SmoothDuration = 0.2f;

    // A smaller difference cannot be seen.
    private const float Rest = 0.05f;

    private float velocity;

    public Vector2 Middle { get; private set; }

    /// <summary>The part of a square hole in which a press counts.</summary>
    public Vector2 Rect { get; private set; }

    /// <summary>The part of a square hole that is lit.</summary>
    public Vector2 Light { get; private set; }

    public float Radius { get; set; }

    public float Current { get; set; }

    public float Edge { get; set; }

    public void Place(Vector2 middle, float radius, Vector2 rect, Vector2 light)
    {
        Middle = middle;
        Radius = radius;
        Rect = rect;
        Light = light;
    }

    /// <summary>Moves the radius to its goal like a spring without overshooting. The edge only gets narrower.</summary>
    public void CloseIn(float dt)
    {
        if (Current == Radius)
            return;
        var pull = 2 / SmoothDuration;
        var left = Current - Radius;
        var rests = MathF.Exp(-pull * dt);
        var way = (velocity + pull * left) * dt;
        velocity = (velocity - pull * way) * rests;
        Current = Radius + (left + way) * rests;
        if (Math.Abs(Current - Radius) < Rest)
        {
            velocity = 0;
            Current = Radius;
        }
        Edge = Math.Min(Edge, Current);
    }
}
