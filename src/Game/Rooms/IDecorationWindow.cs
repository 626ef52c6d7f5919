using Engine;

namespace Game.Rooms;

/// <summary>What the rooms call on the window that lies over them.</summary>
public interface IDecorationWindow
{
    /// <summary>Shows the broom in place of the bubbles, or the other way round.</summary>
    void DeployCleanState(bool show);

    void UpdateBubbles();

    /// <summary>The bubble of a place; null when it has none.</summary>
    GameObject? GetBubbleTransform(int nodeId);
}
