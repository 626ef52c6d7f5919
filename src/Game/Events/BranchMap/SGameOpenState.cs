namespace Game.Events.BranchMap;

/// <summary>The looks of a treasure, and the ways between them.</summary>
public enum SGameOpenState
{
    Normal = 1,
    Open = 2,
    Complete = 3,
    NormalToOpen = 4,
    OpenToComplete = 5,
}
