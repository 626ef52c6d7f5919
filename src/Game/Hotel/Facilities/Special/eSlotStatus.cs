namespace Game.Hotel;

/// <summary>A slot machine is <see cref="Waiting"/> while its guest is on the way or asks for chips.</summary>
public enum eSlotStatus
{
    Free,
    Playing,
    Waiting,
}
