using Game.Guide;

namespace Game.Story;

public sealed partial class ChapterDialogueModle
{
    /// <summary>Nothing to do: the table is read by <see cref="InitConfigPre"/>.</summary>
    public void Init() { }

    /// <summary>Nothing to do: the table stays.</summary>
    public void Destory() { }

    public bool CheckIsCompleteChapterDialogue(int chapterTriggerType, int triggerParam, int chapterId) =>
        Enum.IsDefined((ChapterTriggerType)chapterTriggerType) && GetStorageChapterDialogue(chapterId).IsComplete;
}
