using Game.Frame;
using Game.Homecoming;
using Game.Rooms;
using Game.Rooms.Model;
using static Game.Story.DialogueTriggerType;

namespace Game.Story;

/// <summary>The steps of the story at home; each returns true when it has opened a scene.</summary>
public static class StoryChecks
{
    private const int Lobby = 1;
    private const int Library = 5;

    private static DialogueModel Story => DialogueModel.Instance;

    /// <summary>Continues the scene in which the game was closed, or plays one whose moment came just before that.</summary>
    public static bool MissedDialogueCheck()
    {
        if (Story.TryResumeDialogue())
            return true;
        if (RoomManager.Instance.CurrentInRoom is not { } room)
            return false;
        foreach (var (type, value) in MomentsBehind(room))
        {
            // What is said about the swept floor only fits right after the broom.
            if (type != OnCleanOver && Try(type, value))
                return true;
        }
        return false;
    }

    public static bool AfterIntroCgDialogueCheck()
    {
        if (GameOptions.Current.NoLessons)
            return false;
        // If the game was closed on the loading screen of its first run, the first-run mark is missing.
        var isNew = Whereabouts.Instance.FirstEnterGame || RoomManager.Instance.CurrentInRoom is { Id: Lobby, NeedClean: true };
        Whereabouts.Instance.FirstEnterGame = false;
        return isNew && Try(OnIntroCgOver, null);
    }

    /// <summary>Marks the scenes of a room that was furnished without playing as seen.</summary>
    public static void MarkSeen(Room room)
    {
        foreach (var (type, value) in MomentsBehind(room).Append((OnIntroCgOver, "")))
        foreach (var chapterId in Story.ChaptersOf((int)type, value))
            Story.RecordTriggerdChapter(chapterId);
    }

    /// <summary>
    /// In older saves the library's scenes are 51 to 53, which are now 151 to 153. Players who saw them do not get them again,
    /// and still see those of the reef.
    /// </summary>
    public static void RenumberLibrary()
    {
        const int Opening = 51;
        const int MovedBy = 100;
        if (!Story.IsChapterTriggered(Opening) || Story.IsChapterTriggered(Opening + MovedBy))
            return;
        // A player who has not been in the library has seen scene 51 at the reef.
        if (RoomManager.Instance.GetRoom(Library) is not { Data.HasOfferedFirstScene: true })
            return;
        foreach (var scene in Enumerable.Range(Opening, 3).Where(Story.IsChapterTriggered))
        {
            Story.DEBUG_Clear(scene);
            Story.RecordTriggerdChapter(scene + MovedBy);
        }
    }

    private static IEnumerable<(DialogueTriggerType Type, string Value)> MomentsBehind(Room room)
    {
        var data = room.Data;
        if (data.HasOfferedFirstScene)
            yield return (OnRoomUnlockEnter, $"{room.Id}");
        if (data.AlreadyClean)
            yield return (OnCleanOver, $"{room.Id}");
        foreach (var node in data.GetAllNode().Values.Where(node => data.IsNodeInstalled(node.Id)))
            yield return (OnRoomNodeUnlock, $"{node.Id}");
        if (data.IsAlreadyReward)
            yield return (OnRoomComplete, $"{room.Id}");
    }

    private static bool Try(DialogueTriggerType type, string? value) => Story.TryShowDialogue((int)type, value, null);
}
