using Engine;
using Game.Cards.Rules;
using Game.Config.General;
using Game.Frame;
using Game.Guide;

namespace Game.LevelMap;

public sealed partial class CardPassMapWindow
{
    internal MapConfig? Map => cardPassMapConfig;

    public int GetCurOpenPassId() => wonPassId > 0 ? wonPassId + 1 : 0;

    public int GetEnterPassId() => enterPassId;

    /// <summary>Whether the win with which the map opened lets something grow.</summary>
    public bool GetIsFindChangeStatePrefab() => road is not null && IsGrowing(Won);

    /// <summary>Whether that win opens a booth.</summary>
    public bool GetIsFindSGameBtnPrefab() => Won is { } won && BoothsOf(won).Any();

    /// <summary>Does nothing: only what is in sight is drawn.</summary>
    public void UpdateClip() { }

    public GameObject? FindSelectPassFlagPoint() => road?.Flag.Parent;

    /// <summary>Has the chapter told that begins with a won level.</summary>
    public void CheckNoticePassComplete(int completePassId)
    {
        if (CardPassModle.Instance.GetCardPassDataByPassId(completePassId) is not null)
            Tell(new BaseEvent(EventEnum.CardPass_EnterChapterDialogue, ChapterTriggerType.FristCompletePassId, completePassId));
    }

    /// <summary>Has the chapter told that begins with a map.</summary>
    public void CheckNoticeEnterMap(int mapId)
    {
        if (Model.GetCardPassMapConfigByMapId(mapId) is not null)
            Tell(new BaseEvent(EventEnum.CardPass_EnterChapterDialogue, ChapterTriggerType.FristEnterMap, mapId));
    }

    public void RemoveButton(ActivityButtonType btnType)
    {
        if (activityButtons.Remove(btnType, out var button))
            button.Destroy();
    }
}
