namespace Game.Rooms.Decorating;

public sealed partial class UISelectableItem
{
    /// <summary>What a lesson keeps about this design.</summary>
    public object? TutorialObj { get; set; }
}
