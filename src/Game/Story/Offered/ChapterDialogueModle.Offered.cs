using Game.Guide;

namespace Game.Story;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ChapterDialogueModle
{
    public bool CheckIsCompleteChapterDialogue(int chapterTriggerType, int triggerParam, int chapterId) =>
        Enum.IsDefined((ChapterTriggerType)chapterTriggerType) && GetStorageChapterDialogue(chapterId).IsComplete;
}
