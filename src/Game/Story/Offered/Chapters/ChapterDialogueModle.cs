/*
 * Reads the chapter table and answers which step comes when, while the player's progress lives in
 * the storage helper. InitConfigPre has to run first: it sorts the steps and groups them by
 * chapter and by trigger, and until then each lookup finds nothing. A trigger leads to its first
 * step, whose chapterID then serves for the following steps and for the saved progress.
 */
using System.Text.Json;
using Engine;
using Game.Guide;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Story;

/// <summary>The chapters of the card table, and how far the player got in each.</summary>
public sealed partial class ChapterDialogueModle : Singletion<ChapterDialogueModle>
{
    internal const string ConfigPath = "Configs/CardPassConfig/chapterconfig";

    private Dictionary<int, List<TableChapterConfig>> chapterConfigList = [];
    /// <summary>
    /// Holds the same step objects as the list by chapter; InitConfigPre replaces both together, so
    /// they describe the same table.
    /// </summary>
    private Dictionary<string, List<TableChapterConfig>> triggerKeyChapterConfigList = [];

    /// <summary>
    /// The underscore keeps pairs apart: 1 and 23 give "1_23", while 12 and 3 give "12_3".
    /// </summary>
    public static string GetTriggerKey(int triggerType, int triggerParam) => $"{triggerType}_{triggerParam}";

    public static int SortChapterConfig(TableChapterConfig a, TableChapterConfig b) => a.excuteSort.CompareTo(b.excuteSort);

    /// <summary>Reads the table; false when it has no step.</summary>
    public bool InitConfigPre()
    {
        var steps = ReadSteps();
        // Sorting has to come before the grouping, which keeps the order it is given. The lookups
        // count positions in these lists, so unsorted steps would play in the wrong order.
        steps.Sort(SortChapterConfig);
        chapterConfigList = steps
            .GroupBy(static step => step.chapterID)
            .ToDictionary(static same => same.Key, static same => same.ToList());
        // Chapters that share a trigger end up in one list, mixed by excuteSort.
        triggerKeyChapterConfigList = steps
            .GroupBy(static step => GetTriggerKey(step.triggerType, step.triggerParam))
            .ToDictionary(static same => same.Key, static same => same.ToList());
        if (steps.Count == 0)
            Log.Warning($"{ConfigPath} has no chapter");
        return steps.Count > 0;
    }

    /// <summary>A step of what this trigger begins, counted from 1.</summary>
    public TableChapterConfig? GetTableChapterConfig(int triggerType, int triggerParam, int excuteId) =>
        GetChapterConfigExcuteListByTriggerKey(GetTriggerKey(triggerType, triggerParam))?.ElementAtOrDefault(excuteId - 1);

    /// <summary>A step of a chapter, counted from 1.</summary>
    public TableChapterConfig? GetTableChapterConfig(int chapterId, int excuteId) =>
        GetChapterConfigExcuteListByChapterId(chapterId)?.ElementAtOrDefault(excuteId - 1);

    /// <summary>
    /// Null marks the end: in a chapter of 3 steps, 2 gives the third step and 3 gives null.
    /// </summary>
    public TableChapterConfig? GetNextTableChapterConfig(int chapterId, int curExcuteId) =>
        GetTableChapterConfig(chapterId, curExcuteId + 1);

    /// <summary>
    /// This is the model's own list, not a copy, so a caller that changes it changes the chapter.
    /// </summary>
    public List<TableChapterConfig>? GetChapterConfigExcuteListByChapterId(int chapterId) =>
        chapterConfigList.GetValueOrDefault(chapterId);

    public List<TableChapterConfig>? GetChapterConfigExcuteListByTriggerKey(string triggerKey) =>
        triggerKeyChapterConfigList.GetValueOrDefault(triggerKey);

    public StorageChapterDialogue GetStorageChapterDialogue(int chapterId) =>
        StorageChapterDialogueHelper.Instance.GetStorageChapterDialogue(chapterId);

    /// <summary>
    /// Once this is true, CheckIsEnterChapterDialogue refuses the chapter, so its trigger does not
    /// open it again.
    /// </summary>
    public void SetStorageChapterDialogueEnter(int chapterId, bool isEnter) =>
        GetStorageChapterDialogue(chapterId).IsEnter = isEnter;

    public void SetStorageChapterDialogueComplete(int chapterId, bool isComplete) =>
        GetStorageChapterDialogue(chapterId).IsComplete = isComplete;

    public void SetStorageChapterDialogueCurSort(int chapterId, int curRunningSortId) =>
        GetStorageChapterDialogue(chapterId).CurRunningSortId = curRunningSortId;

    /// <summary>True while the chapter was not begun. The caller has compared the trigger's parameter already.</summary>
    public bool CheckIsEnterChapterDialogue(int chapterTriggerType, int triggerParam, int chapterId) =>
        Enum.IsDefined((ChapterTriggerType)chapterTriggerType) && !GetStorageChapterDialogue(chapterId).IsEnter;

    internal static List<TableChapterConfig> ReadSteps()
    {
        // A text counts as usable only if it yields at least one row; without such a text the
        // table is empty.
        if (TableManager.UsableText(ConfigPath, static each => Rows(each).Count > 0) is not { Length: > 0 } text)
            return [];
        try
        {
            return Rows(text);
        }
        catch (JsonException error)
        {
            // A JSON error caught here counts as an empty table, so InitConfigPre returns false.
            Log.Error($"{ConfigPath}: {error.Message}");
            return [];
        }

        static List<TableChapterConfig> Rows(string json)
        {
            // The document is released on return, so the rows are read into a list before that.
            using var file = RowReader.Parse(json);
            return RowReader.Read<TableChapterConfig>(file.RootElement);
        }
    }
}
