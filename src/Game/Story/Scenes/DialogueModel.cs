using Engine;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Story;

/// <summary>Knows which scene belongs to which moment, and plays each once in a saved game.</summary>
public sealed partial class DialogueModel : Manager<DialogueModel>
{
    // The scene and line that are on screen. Saved, so that a game that was closed in the middle continues there.
    private const string OpenSceneKey = StorageCommon.ProgressNote + "OpenScene";

    private ILookup<string, int> triggerDialogueMap = Array.Empty<int>().ToLookup(static _ => "");

    private static Dictionary<int, List<Dialogue>> Chapters => HotelConfigManager.Instance.DialogueChapterMap;

    private static IDictionary<int, bool> Triggered => StorageManager.Instance.GetStorage<StorageHotel>().TriggeredDialogue;

    private static IDictionary<string, string> Notes => StorageManager.Instance.GetStorage<StorageCommon>().Extensions;

    private static DialogueController? Window => UIManager.Instance.GetUIWindow<DialogueController>(UINameConst.DialogueUI);

    public static string GetTriggerInfoKey(int type, string? triggerValue) => $"{(DialogueTriggerType)type}_{triggerValue}";

    public void Init() =>
        triggerDialogueMap = Chapters
            .Values.Select(static rows => rows.Find(static row => row.DialogueId == 1))
            .OfType<Dialogue>()
            .ToLookup(
                static first => GetTriggerInfoKey(first.TriggerType, first.TriggerTypeNum),
                static first => first.ChapterId
            );

    /// <summary>
    /// Plays the next scene of a moment, in place of one that is on screen. False when there is none: then the action is not called.
    /// </summary>
    public bool TryShowDialogue(int type, string? value, Action? onDialogueEnd, bool autoClose = true)
    {
        var waiting = ChaptersOf(type, value).Where(id => !IsChapterTriggered(id)).ToList();
        return waiting.Count > 0 && TryPlay(waiting[0], 0, onDialogueEnd, autoClose);
    }

    /// <summary>Continues the scene in which the game was closed, at its line.</summary>
    public bool TryResumeDialogue()
    {
        if (!Notes.TryGetValue(OpenSceneKey, out var note) || note.Split('|') is not [var scene, var at])
            return false;
        if (!int.TryParse(scene, out var chapterId) || !int.TryParse(at, out var line))
            return false;
        if (!IsChapterTriggered(chapterId) || !Chapters.ContainsKey(chapterId))
            return false;
        return TryPlay(chapterId, line, onDialogueEnd: null, autoClose: true);
    }

    public bool HasNewScene(int type, string? value) => ChaptersOf(type, value).Any(id => !IsChapterTriggered(id));

    public bool CheckDialogueIsOpen() => Window is not null;

    /// <summary>The scenes of a moment, in the order in which they play.</summary>
    public IEnumerable<int> ChaptersOf(int type, string? value) => triggerDialogueMap[GetTriggerInfoKey(type, value)];

    public List<Dialogue>? GetChapterDialogueList(int chapterId)
    {
        if (!Chapters.TryGetValue(chapterId, out var rows))
            Log.Error($"The story has no scene {chapterId}");
        return rows;
    }

    public bool IsChapterTriggered(int chapterId) => Triggered.ContainsKey(chapterId);

    public void RecordTriggerdChapter(int chapterId) => Triggered[chapterId] = true;

    /// <summary>Lets a scene play again.</summary>
    public void DEBUG_Clear(int id) => Triggered.Remove(id);

    /// <summary>Plays a scene without changing the save.</summary>
    public void DebugShowDialogue(int chapterId)
    {
        if (GetChapterDialogueList(chapterId) is { } rows)
            Open(chapterId, rows, null, autoClose: true);
    }

    internal static DialogueController? Open(
        int chapterId,
        List<Dialogue> rows,
        Action? onDialogueEnd,
        bool autoClose,
        int firstLine = 0
    )
    {
        Window?.CloseDialogue(withEffect: false);
        // Checked first: once the home bar is hidden, only the end of this window shows it again.
        if (UIRoot.LoadPrefab(UINameConst.DialogueUI) is null)
            return null;
        EventDispatcher.Queue(EventEnum.OnDialogueEnter);
        EventDispatcher.Tell(EventEnum.OnResetUI);
        return UIManager.Instance.OpenWindow<DialogueController>(
            UIWindowType.PopupTip,
            chapterId,
            rows,
            onDialogueEnd!,
            autoClose,
            firstLine
        );
    }

    private bool TryPlay(int chapterId, int firstLine, Action? onDialogueEnd, bool autoClose)
    {
        if (GameOptions.Current.NoLessons)
            return false;
        var window = Open(chapterId, Chapters[chapterId], onDialogueEnd, autoClose, firstLine);
        if (window is null)
            return false;
        StorageManager.Instance.InOneWrite(() =>
        {
            RecordTriggerdChapter(chapterId);
            Notes[OpenSceneKey] = $"{chapterId}|{firstLine}";
        });
        window.LineShown += line => StorageManager.Instance.InOneWrite(() => Notes[OpenSceneKey] = $"{chapterId}|{line}");
        window.Ending += static () => StorageManager.Instance.InOneWrite(static () => Notes.Remove(OpenSceneKey));
        return true;
    }
}
