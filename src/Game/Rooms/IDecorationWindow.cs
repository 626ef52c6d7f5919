using Engine;

namespace Game.Rooms;

/// <summary>The functions of the window over the rooms, which the rooms call.</summary>
public interface IDecorationWindow
{
    /// <summary>Shows the broom or the bubbles, as the room needs it, unless the player is buying or choosing.</summary>
    void ShowWhatIsDue();

    void UpdateBubbles();

    /// <summary>The bubble of a place; null when it has none.</summary>
    GameObject? GetBubbleTransform(int nodeId);
}
