namespace Game.Guide;

/// <summary>How far a lesson has come, as it is saved.</summary>
public enum QZ7GuideState
{
    Lock = 0,

    /// <summary>The player has been given the item that the lesson makes her use.</summary>
    Running = 1,
    Over = 2,
}
