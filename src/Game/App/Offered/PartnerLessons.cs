using Game.Cards.Level;
using Game.Cards.Map;
using Game.Frame;
using Game.Guide;
using Game.Home;
using Game.Tasks;
using Game.UI;
using static Game.Guide.QZ7GameGuideType;

namespace Game.App;

/// <summary>
/// Lets partners end a lesson by its older messages. The game's features hear only <see cref="GameGuideTypeEvent"/>, so this tells
/// them.
/// </summary>
internal sealed class PartnerLessons : IMsgReceiver
{
    // The lessons that a partner can end, by where they are given. Elsewhere nothing follows.
    private static readonly (Func<bool> IsHere, QZ7GameGuideType[] Lessons)[] Places =
    [
        (
            static () => SceneFsm.mInstance.IsAtHome,
            [NoticeCleanNode, BuyCleanNode, NoticeNewNode, BuyNewNode, ChoiceNodeOk, HavrestBtn, GuideChoiceRoom, GuideShop]
        ),
        (static () => UIManager.Instance.IsWindowOpen(PassEnterTipWindow.Path), [GuideUseDoubleBtn]),
        (static () => UIManager.Instance.IsWindowOpen(DailyTaskWindow.Path), DailyTaskWindow.LessonSteps),
        (static () => UIManager.Instance.IsWindowOpen(UINameConst.ShopUI), [OpenShop]),
        (static () => Guides.IsGuide && UIManager.Instance.IsWindowOpen(CardPassCtrl.Window), [ShowCardLock]),
    ];

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    /// <summary>Called once, before any partner listens.</summary>
    public void Listen()
    {
        foreach (var (isHere, lessons) in Places)
        foreach (var lesson in lessons)
            GloabelMessageManager.RegistMsg(this, (int)lesson, message =>
            {
                if (
                    message != Guides.ToldPartners
                    && message is QZ7GameGuideEvent { processState: QZ7GuideProcessState.End } ended
                    && ended.configId == (int)lesson
                    && isHere()
                )
                    End(lesson);
            });
        EventDispatcher.Instance.AddEventListener<GameGuideCompleteEvent>(EventEnum.GUIDE_GAME_COMPLETE_EVENT, done =>
        {
            if (done != Guides.ToldPartners && done.completeParam == "mapPass1_1" && UIMainGroupController.Instance is not null)
                TellGame(CardPass);
        });
    }

    private static void End(QZ7GameGuideType lesson)
    {
        // These count as learned only when the player has ended them.
        var isHers = lesson is NoticeNewNode or BuyNewNode or ChoiceNodeOk or OpenShop or ShowCardLock;
        if (!isHers && Guides.GetState(lesson) != QZ7GuideState.Over)
            Guides.EndGuide(lesson);
        TellGame(lesson);
    }

    private static void TellGame(QZ7GameGuideType lesson)
    {
        if (Guides.GetGuideConfig(lesson) is not { } row)
            return;
        var step = GuideSteps.Of(row);
        EventDispatcher.Tell(new GameGuideTypeEvent(step.TellsAs ?? step.Type, row));
    }
}
