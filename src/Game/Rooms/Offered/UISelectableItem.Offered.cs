namespace Game.Rooms.Decorating;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UISelectableItem
{
    /// <summary>What a lesson keeps about this design.</summary>
    public object? TutorialObj { get; set; }
}
