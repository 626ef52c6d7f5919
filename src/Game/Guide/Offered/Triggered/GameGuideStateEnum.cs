namespace Game.Guide;

/// <summary>The progress of a lesson that begins by itself, as it is saved.</summary>
public enum GameGuideStateEnum
{
    Lock = 1,
    Running = 2,
    Complete = 3,
}
