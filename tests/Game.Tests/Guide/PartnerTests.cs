/*
 * Ends each lesson once as the player would, by following it, and once as a partner feature would,
 * by sending the lesson's messages, and checks that the same things follow. Each case opens its
 * window if it has one, ends the lesson and compares the messages and windows collected in the
 * shared list of what was seen. The partner goes first, because the state of the lesson is read
 * right after it and the player's turn would already have set it.
 */
using Engine;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Debug;
using Game.Frame;
using Game.Guide;
using Game.Tasks;
using Game.Tests.Home;
using Game.UI;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Tests.Guide;

public sealed class PartnerTests : IDisposable
{
    private readonly Player player = new();
    /// <summary>
    /// Filled by the listeners in the order in which things happen, and emptied just before a
    /// lesson is ended.
    /// </summary>
    private readonly List<string> seen = [];

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    public void Dispose() => player.Dispose();

    [Fact]
    public void AFeatureGoesOnOnceWhetherThePlayerEndsItsLessonOrAPartnerDoes()
    {
        // The lesson, the window in which it is given, and the window that opens after it.
        (QZ7GameGuideType Lesson, string? Place, string? Opens)[] cases =
        [
            (CardPass, null, "Shop"),
            (HavrestBtn, null, "HavrestUI"),
            (GuideShop, null, "Shop"),
            (GuideChoiceRoom, null, "UIRoomListPanel"),
            (NoticeCleanNode, null, null),
            (BuyCleanNode, null, "LackOfStar"),
            (NoticeNewNode, null, null),
            (BuyNewNode, null, "LackOfStar"),
            (ChoiceNodeOk, null, null),
            (GuideUseDoubleBtn, PassEnterTipWindow.Path, "HorizontalTip"),
            (GuideTaskButton, DailyTaskWindow.Path, null),
            (GuideTaskChain, DailyTaskWindow.Path, null),
            (GuideTaskFinalReward, DailyTaskWindow.Path, null),
            (GuideTaskEnd, DailyTaskWindow.Path, null),
            (OpenShop, UINameConst.ShopUI, null),
        ];
        // With empty purses the buying lessons end in the window for missing stars, whatever a
        // piece costs.
        foreach (var purse in (int[])[ResourceId.Gold, ResourceId.FreeTicket, ResourceId.Star])
            UserData.Instance.SetRes(purse, 0);
        var thing = new GameObject("Thing", UIRoot.Instance.mRoot) { Size = new(120, 150) };
        // One and the same object serves as the target of all lessons, since only their ending
        // matters here.
        Sockets.Instance.Lessons([.. Enum.GetValues<GameGuideTypeEnum>().Select(type => new LessonTarget(type, () => thing))]);
        // Two events are heard but one entry is expected, so a lesson that is told twice fails as
        // well.
        foreach (var name in (string[])[EventEnum.GUIDE_GAME_GUIDE_EVENT, EventEnum.OnLessonEnded])
            EventDispatcher.Instance.AddEventListener<GameGuideTypeEvent>(name, lesson => seen.Add($"{lesson.Lesson}"));
        // The lesson's own window is left out, as it opens only when the player ends the lesson
        // and would make the two ways differ.
        EventDispatcher.Instance.AddEventListener<UIWindow>(EventEnum.OnOpenWindow, opened =>
        {
            if (opened is not GameGuideWindow)
                seen.Add(opened.WindowName.Split('/')[^1]);
        });

        var unlearned = new List<QZ7GameGuideType>();
        foreach (var (lesson, place, opens) in cases)
        {
            // BuyCleanNode, for example, gives "BuyCleanNode, LackOfStar": first the message, then
            // the window.
            var expected = opens is null ? $"{lesson}" : $"{lesson}, {opens}";
            Assert.Equal((lesson, expected), (lesson, After(place, () => EndAsPartner(lesson))));
            if (Guides.GetState(lesson) != QZ7GuideState.Over)
                unlearned.Add(lesson);
            Assert.Equal((lesson, expected), (lesson, After(place, () => EndAsPlayer(lesson))));
            // Without its window open, a lesson that belongs to one must have no effect at all.
            if (place is not null)
                Assert.Equal((lesson, ""), (lesson, After(null, () => EndAsPartner(lesson))));
        }
        Assert.Equal([CardPass, NoticeNewNode, BuyNewNode, ChoiceNodeOk, OpenShop], unlearned);
    }

    // The messages and windows that follow, at home or in a window there.
    private string After(string? place, Action end)
    {
        if (place is not null)
            UIManager.Instance.OpenWindow(place, place == PassEnterTipWindow.Path ? [0, MapType.MapNormal] : []);
        // The place has opened by now, and clearing the list afterwards keeps it out of the
        // result.
        Host.Step(1);
        seen.Clear();
        end();
        Host.Step(1);
        UIManager.Instance.CloseAllOpenWindows();
        Host.Step(1);
        return string.Join(", ", seen);
    }

    private static void EndAsPlayer(QZ7GameGuideType lesson)
    {
        Guides.OpenGameGuideWindow(lesson);
        Host.Step(0.8f);
        Assert.True(Pupil.TryFollow(), $"{lesson}");
    }

    private static void EndAsPartner(QZ7GameGuideType lesson)
    {
        // This lesson also needs the click on the level to be told. The process states alone do
        // not cover it.
        if (lesson == CardPass)
            EventDispatcher.Tell(new GameGuideCompleteEvent(GameGuideCompleteConditionEnum.ClickGOName, "mapPass1_1"));
        foreach (var state in Enum.GetValues<QZ7GuideProcessState>())
            GloabelMessageManager.SendMsg(null, (int)lesson, new QZ7GameGuideEvent((int)lesson, state));
    }
}
