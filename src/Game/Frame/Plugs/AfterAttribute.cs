namespace Game.Frame;

/// <summary>
/// The feature plugs in after another, named without "Feature": what that one makes ready at the start, or gives a ready-made
/// player, is there when this one's turn comes.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class AfterAttribute(string feature, string because) : Attribute
{
    public string Feature { get; } = feature;

    public string Because { get; } = because;
}
