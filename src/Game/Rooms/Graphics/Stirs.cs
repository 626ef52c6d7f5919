using Engine;
using Engine.Animation;

namespace Game.Rooms.Graphics;

/// <summary>Plays its node's clip "stir" again and again while it can be seen, with rests of chance length between.</summary>
public sealed class Stirs : Component
{
    private const string Clip = "stir";

    // All begin on a beat, so that small things all over the room change in the same pictures.
    private const float Beat = 10;

    private Animator motion = null!;
    private double next;

    /// <summary>Shortest and longest rest in seconds.</summary>
    public Vector2 Rest { get; set; }

    protected override void Awake() => motion = Node.Get<Animator>()!;

    // Two of a kind that appear together go on at different times.
    protected override void OnEnable() => GoOnIn(Host.DecorRandom.NextSingle() * Math.Max(motion.Length(Clip), Rest.X));

    protected override void Update(float dt)
    {
        if (Camera.IsUnseen(Node))
        {
            motion.Stop();
            return;
        }
        if (Time.Now < next)
            return;
        motion.Play(Clip);
        GoOnIn(motion.Length(Clip) + float.Lerp(Rest.X, Rest.Y, Host.DecorRandom.NextSingle()));
    }

    private void GoOnIn(float seconds) => next = Math.Ceiling((Time.Now + seconds) * Beat) / Beat;
}
