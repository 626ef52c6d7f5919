namespace Engine.Animation;

/// <summary>Plays the clips of a node's tree as named states.</summary>
public sealed class Animator : Component
{
    /// <summary>The state played last, finished or not.</summary>
    public string Current { get; private set; } = "";

    /// <summary>True while a clip runs.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Speed of all states.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>True when there is a clip of that name.</summary>
    public bool Has(string state) => false;

    /// <summary>Length of a state in seconds; 0 when missing.</summary>
    public float Length(string state) => 0;

    /// <summary>Shows the state's first pose at once and plays on. The end callback runs at its end, not when another state cuts in.</summary>
    public void Play(string state, Action? onEnd = null, float from = 0, float speed = 1) { }

    /// <summary>Plays the state of that name, if there is one.</summary>
    public void Trigger(string name) { }

    /// <summary>Plays the state of that name when the flag changes to true.</summary>
    public void SetFlag(string name, bool value) { }

    /// <summary>Stops where it is.</summary>
    public void Stop() { }

    internal static void RunAll() { }

    internal static void Reset() { }
}
