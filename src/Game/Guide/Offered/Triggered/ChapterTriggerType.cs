namespace Game.Guide;

/// <summary>When a chapter of the story is told.</summary>
public enum ChapterTriggerType
{
    FristCompletePassId = 1,
    FristEnterPassId = 2,
    FristEnterMap = 3,
}
