using Engine;

namespace Game.Rooms;

/// <summary>The functions of the window over the rooms, which the rooms call.</summary>
public interface IDecorationWindow
{
    /// <summary>Shows the broom in place of the bubbles, or the other way round.</summary>
    void DeployCleanState(bool show);

    void UpdateBubbles();

    /// <summary>The bubble of a place; null when it has none.</summary>
    GameObject? GetBubbleTransform(int nodeId);
}
