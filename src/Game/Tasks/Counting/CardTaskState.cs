namespace Game.Tasks;

public enum CardTaskState
{
    /// <summary>Waits for the task before it.</summary>
    Lock = 1,
    Running,

    /// <summary>Its reward waits.</summary>
    Complete,
    Rewarded,
}
