using Engine;
using Game.Common;

namespace Game.Rooms.Graphics;

/// <summary>Lies on the dirt of a room. The broom's clip calls it when the room is swept.</summary>
public sealed class RoomCleanController : Component
{
    private Action? OnCleanEnd;

    /// <summary>Replaces an earlier callback.</summary>
    public void AddOnEnd(Action action) => OnCleanEnd = action;

    [ClipCall]
    public void End() => Once.Run(ref OnCleanEnd);
}
