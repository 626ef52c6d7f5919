using System.Collections;
using Engine;
using Engine.Animation;

namespace Game.Rooms.Graphics;

/// <summary>Plays its node's clip "stir" again and again, with rests of chance length between.</summary>
public sealed class Stirs : Component
{
    // All begin on a beat, so that small things all over the room change in the same pictures.
    private const float Beat = 12;

    /// <summary>Shortest and longest rest in seconds.</summary>
    public Vector2 Rest { get; set; }

    protected override void OnEnable() => StartRoutine(Live());

    private IEnumerator Live()
    {
        if (Node.Get<Animator>() is not { } motion)
            yield break;
        var length = motion.Length("stir");
        // Two of a kind that appear together go on at different times.
        yield return UntilBeat(Host.Random.NextSingle() * Math.Max(length, Rest.X));
        while (true)
        {
            motion.Play("stir");
            yield return UntilBeat(length + float.Lerp(Rest.X, Rest.Y, Host.Random.NextSingle()));
        }
    }

    private static Wait UntilBeat(float seconds) =>
        Wait.Seconds((float)(Math.Ceiling((Time.Now + seconds) * Beat) / Beat - Time.Now));
}
