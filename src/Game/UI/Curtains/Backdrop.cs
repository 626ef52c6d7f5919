using Engine;

namespace Game.UI;

/// <summary>
/// Keeps a picture that is larger than the canvas in its size, and grows it where a window of another shape would show its edge.
/// </summary>
public sealed class Backdrop : Component
{
    private Vector2 canvas;

    /// <summary>The smallest scale; 0 shows as much of the picture as fits.</summary>
    public float Least
    {
        get;
        set
        {
            field = value;
            if (IsRunning)
                Fit();
        }
    } = 1;

    /// <summary>The scale at which a picture of this size just fills the canvas.</summary>
    public static float ToFill(Vector2 size)
    {
        var shares = Screen.Canvas / size;
        return Math.Max(shares.X, shares.Y);
    }

    protected override void OnEnable() => Fit();

    protected override void Update(float dt)
    {
        if (canvas != Screen.Canvas)
            Fit();
    }

    private void Fit()
    {
        canvas = Screen.Canvas;
        var filling = Node.Size is { X: > 0, Y: > 0 } size ? ToFill(size) : 1;
        Node.Scale = new Vector2(Math.Max(Least, filling));
    }
}
