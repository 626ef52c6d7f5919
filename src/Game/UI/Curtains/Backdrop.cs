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

    protected override void OnEnable() => Fit();

    protected override void Update(float dt)
    {
        if (canvas != Screen.Canvas)
            Fit();
    }

    private void Fit()
    {
        canvas = Screen.Canvas;
        var size = Node.Size;
        var shown = Vector2.One;
        if (size.X > 0 && size.Y > 0)
            shown = canvas / size;
        Node.Scale = new Vector2(Math.Max(Least, Math.Max(shown.X, shown.Y)));
    }
}
