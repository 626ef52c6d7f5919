namespace Game.Events.Activity;

/// <summary>Whom an event or a chain is for.</summary>
public enum eCustomValidType
{
    Default = 0,
    Novice = 1,
    NonNovice = 2,
}
