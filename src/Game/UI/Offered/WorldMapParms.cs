using Engine;

namespace Game.UI;

// Marks by which a tree says which room, world or map a node stands for.

public sealed class UIRoomUpgradeParm : Component
{
    public int RoomID { get; set; }
}

public sealed class UINextWorldParm : Component
{
    public int WorldId { get; set; }
}

public sealed class UIPreWorldParm : Component
{
    public int WorldId { get; set; }
}

public sealed class UIWorldMapParm : Component
{
    public int ID { get; set; }
}
