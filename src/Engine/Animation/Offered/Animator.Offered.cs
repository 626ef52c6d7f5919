namespace Engine.Animation;

public sealed partial class Animator
{
    private readonly HashSet<string> flags = [];

    /// <summary>All clips, among them patterns for several states.</summary>
    public IReadOnlyList<Clip> Clips => clips;

    /// <summary>Plays the state of that name when the flag changes to true.</summary>
    public void SetFlag(string name, bool value)
    {
        if (!value)
            flags.Remove(name);
        else if (flags.Add(name))
            Trigger(name);
    }
}
