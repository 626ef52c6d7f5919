namespace Game.Debug;

/// <summary>The groups of the index of commands.</summary>
public enum DebugTabEnum
{
    Common = 0,
    News = 1,
    PiggyBank = 2,
    Storage = 3,
    NotGroup = 4,
}
