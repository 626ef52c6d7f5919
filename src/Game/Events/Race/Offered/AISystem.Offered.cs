namespace Game.Events.Race;

// For partners who settle a race themselves, or look at what its rivals know.
public sealed partial class AISystem
{
    /// <summary>What all rivals react to; the table row is each one's own.</summary>
    public AIFGlobalProperty _AIGlobalProperty => AiBehaviors.FirstOrDefault()?.Situation(null) ?? new();

    /// <summary>Nothing is left to do: the rivals read the player's score in the save.</summary>
    public void UpdateGlobalProperty() { }

    /// <summary>Nothing by the frame: the race says when its rivals play.</summary>
    public override void UpdateBehaviors() { }
}
