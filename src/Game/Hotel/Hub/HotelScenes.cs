using Game.Story;
using static Game.Story.DialogueTriggerType;

namespace Game.Hotel;

/// <summary>The scenes that the hotel's maps and levels bring home. Each step returns true when it has opened one.</summary>
internal static class HotelScenes
{
    public static bool MapEnterDialogueCheck()
    {
        if (HotelMapModel.Instance.GetStorageByMapID(ClientMgr.Instance.CurMapId) is not { AlreadyShowDialog: false } map)
            return false;
        map.AlreadyShowDialog = true;
        return Try(OnFirstEnterMap, map.MapId);
    }

    public static bool LevelPassDialogueCheck()
    {
        var hasWon = ClientMgr.Instance.HasJustWon;
        ClientMgr.Instance.HasJustWon = false;
        return hasWon && Try(OnFinishLevel, ClientMgr.Instance.LastFightLevelId);
    }

    private static bool Try(DialogueTriggerType moment, int id) =>
        DialogueModel.Instance.TryShowDialogue((int)moment, $"{id}", null);
}
