using Sdk.Core;
using Sdk.Storage;

namespace Game.Story;

/// <summary>How far the story of each chapter was told, as it is saved.</summary>
public sealed class StorageChapterDialogueHelper : Singletion<StorageChapterDialogueHelper>
{
    /// <summary>The record of a chapter; made when there is none.</summary>
    public StorageChapterDialogue GetStorageChapterDialogue(int chapterId)
    {
        var saved = StorageManager.Instance.GetStorage<StorageGame>().ChapterDialogues;
        if (saved.Find(each => each.ChapterID == chapterId) is { } found)
            return found;
        var chapter = new StorageChapterDialogue { ChapterID = chapterId, CurRunningSortId = 1 };
        saved.Add(chapter);
        return chapter;
    }
}
