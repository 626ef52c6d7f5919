namespace Game.Guide;

/// <summary>The moment of a lesson that a message speaks of.</summary>
public enum QZ7GuideProcessState
{
    Notdo = 0,
    Showing = 1,
    End = 2,
}
