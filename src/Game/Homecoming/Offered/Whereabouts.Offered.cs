namespace Game.Homecoming;

public sealed partial class Whereabouts
{
    /// <summary>The world whose picture the loading screen may show.</summary>
    public int NextWorldId { get; } = 1;
}
