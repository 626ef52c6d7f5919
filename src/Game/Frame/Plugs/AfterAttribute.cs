namespace Game.Frame;

/// <summary>
/// Plugs the feature in after another one, named without "Feature". What the other prepares at the start, or adds to a ready-made
/// player, is then there already.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class AfterAttribute(string feature, string because) : Attribute
{
    public string Feature { get; } = feature;

    public string Because { get; } = because;
}
