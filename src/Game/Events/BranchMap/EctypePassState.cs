namespace Game.Events.BranchMap;

/// <summary>What the map shows for a level.</summary>
public enum EctypePassState
{
    Lock = 0,
    Unlock = 1,
    Complete = 2,
}
