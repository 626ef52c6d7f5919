using System.Collections;
using Engine;
using Game.Frame;
using Game.Guide;
using Game.Story;

namespace Game.LevelMap;

// The messages of the map to lessons, and what it does when a lesson asks.
public sealed partial class CardPassMapWindow
{
    /// <summary>Tells the lessons that the player has come to the map, and from which win.</summary>
    public void GuideCheckNoticeEnterMap(int mapId)
    {
        if (Model.GetCardPassMapConfigByMapId(mapId) is null)
            return;
        Tell(new GameGuideTiggerEvent(GameGuideConditionTypeEnum.FristEnterMap, mapId));
        Tell(
            new GameGuideTiggerEvent(
                GameGuideConditionTypeEnum.CardPassSucceToMap,
                CardPassMapCtrl.Instance.lastTimeSuccessPassId
            )
        );
        CardPassMapCtrl.Instance.lastTimeSuccessPassId = 0;
    }

    /// <summary>Offers the level that the map was opened for, unless a chapter is being told.</summary>
    public void SetFlagFlyToEnterPassCDTimer()
    {
        if (!ChapterDialogueCtrl.Instance.GetChapterDialogueRunState())
            FlagFlyToEnterPass(Model.GetCurPassMapId, enterPassId);
    }

    private static void Tell(BaseEvent message) => EventDispatcher.Tell(message);

    // The targets of lessons have their places only after the first frames.
    private static IEnumerator OpenGuideCheck()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        GameGuideCtrl.Instance.CheckTiggerRunningGuide();
    }

    // The lesson catches the tap, so the map does what the button would. A step about the harvest opens its window, which pays.
    private void OnGameGuideTypeEvent(GameGuideTypeEvent lesson)
    {
        if (road is null)
            return;
        if (lesson.guideType == GameGuideTypeEnum.CardPass)
            FlagFlyToEnterPass(Model.GetCurPassMapId, lesson.guideConfig.GuideParam);
        else if (lesson.guideType == GameGuideTypeEnum.HavestBtn)
            GetItem<Engine.UI.Button>(Harvest).Tap();
    }
}
