namespace Game.Events.Activity;

/// <summary>Which players get an event or a chain.</summary>
public enum eCustomValidType
{
    Default = 0,
    Novice = 1,
    NonNovice = 2,
}
