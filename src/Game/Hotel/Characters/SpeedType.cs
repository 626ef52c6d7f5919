namespace Game.Hotel;

/// <summary>The speeds that a character remembers.</summary>
public enum SpeedType
{
    InitialSpeed,
    NormalSpeed,
    TempSpeed,
}
