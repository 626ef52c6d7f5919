namespace Game.Guide;

/// <summary>How far a lesson has come that begins by itself, as it is saved.</summary>
public enum GameGuideStateEnum
{
    Lock = 1,
    Running = 2,
    Complete = 3,
}
