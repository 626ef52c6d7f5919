namespace Game.Hotel;

/// <summary>The kind of map on which a hotel level is played.</summary>
public enum eMapMode
{
    None,
    Main,
    Sakura,
    Extreme,
}
