using Engine;
using Engine.Animation;

namespace Game.Guide;

/// <summary>One of the things that a step may show. Its tree plays its own entrance.</summary>
public abstract class GuidePiece : Component
{
    /// <summary>The clip that fades it out; without one the piece disappears at once.</summary>
    protected virtual string? CloseState => null;

    public virtual void Show() => Node.Active = true;

    public virtual void Hide() => Node.Active = false;

    /// <summary>Lets it disappear. After a clip it is still active: the caller closes the window, or hides it.</summary>
    public virtual void PlayCloseAnimation()
    {
        if (CloseState is null || !Node.Active)
            Hide();
        else
            Node.Get<Animator>()?.Play(CloseState);
    }

    /// <summary>The turn of a row's list in degrees. It has an angle for each of three axes; on the screen only the last counts.</summary>
    public static int Turn(List<int> angles) => angles.ElementAtOrDefault(2);

    /// <summary>The first two numbers of a row's list; what is missing is 0.</summary>
    public static Vector2 Pair(List<int> numbers) => new(numbers.ElementAtOrDefault(0), numbers.ElementAtOrDefault(1));

    /// <summary>A place on the canvas as the piece's parent counts it.</summary>
    protected Vector2 Local(Vector2 canvasPlace) => Node.Parent!.FromCanvas(canvasPlace);
}
