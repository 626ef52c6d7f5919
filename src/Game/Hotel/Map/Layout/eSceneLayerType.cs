namespace Game.Hotel;

/// <summary>Places in the draw order that have a name.</summary>
public enum eSceneLayerType
{
    RoomInside,
}
