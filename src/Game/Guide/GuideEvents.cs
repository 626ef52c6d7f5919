using Game.Config.General;
using Game.Frame;
using static Game.Guide.GameGuideTypeEnum;

namespace Game.Guide;

/// <summary>An event that a lesson may wait for.</summary>
public sealed class GameGuideTiggerEvent(GameGuideConditionTypeEnum condition, int param = 0, Action? callBack = null)
    : BaseEvent(EventEnum.GUIDE_GAME_EVENT)
{
    public GameGuideConditionTypeEnum guideConditionType { get; } = condition;

    public int param { get; } = param;

    /// <summary>For listeners of partners; the lessons themselves do not call it.</summary>
    public Action? guideCallBack { get; } = callBack;
}

/// <summary>The player did what ends a lesson.</summary>
public sealed class GameGuideCompleteEvent(GameGuideCompleteConditionEnum condition, string param = "0")
    : BaseEvent(EventEnum.GUIDE_GAME_COMPLETE_EVENT)
{
    public GameGuideCompleteConditionEnum completeConditionEnum { get; } = condition;

    public string completeParam { get; } = param;
}

/// <summary>
/// The player has ended a lesson of this kind. The lesson caught her tap, so the feature that it was about does what the tap would.
/// Partners know only the first of its two names.
/// </summary>
public sealed class GameGuideTypeEvent(GameGuideTypeEnum type, GuideConfig row)
    : BaseEvent(Own.Contains(type) ? EventEnum.OnLessonEnded : EventEnum.GUIDE_GAME_GUIDE_EVENT)
{
    // The kinds that go under the second name.
    private static readonly HashSet<GameGuideTypeEnum> Own =
    [
        ShowCombineReward,
        ShowCardIce,
        ShowCardBomb,
        ShowCardUp,
        ShowCardExtra,
        NoticeCleanNode,
        GuideGetTaskReward,
        GuideUseDoubleBtn,
        GuideChoiceRoom,
        GuideShop,
        BuyCleanNode,
        NoticeNewNode,
        BuyNewNode,
        BuyNewNodeOk,
        ShowBigCard,
        ShowPadLock,
        ShowCollectNormalCard,
        ShowCardSameColor,
        ShowCurrencyDoubleItem,
        ShowAllToSpadesItem,
        RopeCardLockShow,
        ShowCleanDebuffItem,
        ShowCardLightning,
    ];

    public GameGuideTypeEnum guideType { get; } = type;

    public GuideConfig guideConfig { get; } = row;

    /// <summary>The exact lesson, for kinds that have several.</summary>
    public QZ7GameGuideType Lesson => (QZ7GameGuideType)guideConfig.Id;
}

/// <summary>What partners hear of a lesson, under its id.</summary>
public sealed class QZ7GameGuideEvent(int id, QZ7GuideProcessState state, Action? then = null) : AEventData(id)
{
    public int configId => EventType;

    public Action? callback { get; } = then;

    public GuideConfig? configData { get; set; }

    public QZ7GuideProcessState processState { get; } = state;
}
