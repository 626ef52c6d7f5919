namespace Game.Config.RoomViews;

/// <summary>The view files of a room, by the names they begin with.</summary>
[Flags]
public enum HomeViewConfigType
{
    Base = 1,
    Offset = 2,
    OldFur = 4,
    Anim = 8,
    All = Base | Offset | OldFur | Anim,
}
