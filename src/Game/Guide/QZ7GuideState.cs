namespace Game.Guide;

/// <summary>How far a lesson has come, as it is saved.</summary>
public enum QZ7GuideState
{
    Lock = 0,
    Running = 1,
    Over = 2,
}
