namespace Game.Debug;

/// <summary>Groups of commands of the developer menu.</summary>
public enum DebugTabEnum
{
    Common = 0,
    News = 1,
    PiggyBank = 2,
    Storage = 3,
    NotGroup = 4,
}
