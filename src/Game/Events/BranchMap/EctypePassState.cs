namespace Game.Events.BranchMap;

/// <summary>The state of a level on the map.</summary>
public enum EctypePassState
{
    Lock = 0,
    Unlock = 1,
    Complete = 2,
}
