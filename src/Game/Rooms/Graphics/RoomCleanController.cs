using Engine;
using Game.Common;

namespace Game.Rooms.Graphics;

/// <summary>Sits on a room's dirt and hears from the broom's clip when it is through.</summary>
public sealed class RoomCleanController : Component
{
    private Action? OnCleanEnd;

    /// <summary>Replaces an earlier one.</summary>
    public void AddOnEnd(Action action) => OnCleanEnd = action;

    [ClipCall]
    public void End() => Once.Run(ref OnCleanEnd);
}
