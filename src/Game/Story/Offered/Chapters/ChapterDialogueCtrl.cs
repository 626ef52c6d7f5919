using Engine;
using Game.Common;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Sdk.Core;

namespace Game.Story;

/// <summary>
/// Opens a chapter of the card table at its trigger, and tells home and the lessons when it is over. Only the developer menu
/// switches it on: the game tells its story with <see cref="DialogueModel"/>.
/// </summary>
public sealed class ChapterDialogueCtrl : Singletion<ChapterDialogueCtrl>
{
    public const string WindowPath = "CardPassChapter/Prefabs/ChapterPanel";

    internal const string ActorFolder = "UI/CardPassChapter/Prefabs/";

    private readonly Dictionary<string, GameObject?> loadedActorPrefabs = [];
    private readonly EventListeners events = new();
    private bool runningChapterDialogue;

    private static ChapterDialogueModle Model => ChapterDialogueModle.Instance;

    /// <summary>From now on events can open chapters.</summary>
    public void Init()
    {
        Destory();
        Model.InitConfigPre();
        events.Add<ChapterTriggerType, int>(EventEnum.CardPass_EnterChapterDialogue, OnEnterChapterDialogue);
    }

    public void Destory()
    {
        events.RemoveAll();
        runningChapterDialogue = false;
        loadedActorPrefabs.Clear();
    }

    public bool GetChapterDialogueRunState() => runningChapterDialogue;

    public bool EnterChapterDialogue(int chapterId, int startExcuteSortId)
    {
        if (Model.GetTableChapterConfig(chapterId, startExcuteSortId) is { } step)
            return UIManager.Instance.OpenWindow(WindowPath, UIWindowType.Normal, step) is not null;
        Log.Warning($"Chapter {chapterId} has no step {startExcuteSortId}");
        return false;
    }

    /// <summary>Lets the chapter that is shown fade, which ends it; without one the end is only told.</summary>
    public void ExitChapterDialogue(TableChapterConfig chapterConfig)
    {
        runningChapterDialogue = false;
        if (UIManager.Instance.GetOpenedWindowByPath<ChapterDialogueWindow>(WindowPath) is { } window)
            window.Disappear();
        else
            End(chapterConfig);
    }

    /// <summary>The chapter has left the screen.</summary>
    internal void End(TableChapterConfig last)
    {
        runningChapterDialogue = false;
        EventDispatcher.Tell(new GameGuideCompleteEvent(GameGuideCompleteConditionEnum.ChapterComplete, $"{last.chapterID}"));
    }

    /// <summary>A new actor of that name; squarish windows prefer one made for them.</summary>
    public GameObject? GetChapterActorPrefabByResName(string passName)
    {
        if (!loadedActorPrefabs.TryGetValue(passName, out var template))
        {
            string[] names = CommonUtils.IsLE_16_10 ? [passName + "_IPAD", passName] : [passName];
            var path = names
                .SelectMany(static name => new[] { ActorFolder + name, "Export/" + ActorFolder + name })
                .FirstOrDefault(Resources.Has<GameObject>);
            template = Resources.Load<GameObject>(path ?? ActorFolder + passName);
            loadedActorPrefabs[passName] = template;
        }
        if (template is null)
            return null;
        var actor = GameObject.Instantiate(template);
        actor.Name = passName;
        return actor;
    }

    private void OnEnterChapterDialogue(ChapterTriggerType type, int param)
    {
        var first = Model.GetTableChapterConfig((int)type, param, 1);
        if (first is null || !Model.CheckIsEnterChapterDialogue((int)type, param, first.chapterID))
            return;
        if (EnterChapterDialogue(first.chapterID, first.excuteSort))
            runningChapterDialogue = true;
    }
}
