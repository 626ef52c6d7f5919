/*
 * Holds a table of what is special about each kind of step, and acts on it at the two moments that
 * matter: Appear when a step shows, End when it is done. Both look up their entry with Of, which
 * falls back to a plain one. End first saves the lesson as learned through QZ7GameGuideManager,
 * then tells the feature, tries the lesson that follows and sends the remaining statistics. The
 * table is built once and does not change, so the progress of a lesson lives in the manager alone.
 */
using Game.Config.General;
using Game.Frame;
using Game.Wallet;
using static Game.Guide.GameGuideCompleteConditionEnum;
using static Game.Guide.GameGuideTypeEnum;
using Lesson = Game.Guide.QZ7GameGuideType;

namespace Game.Guide;

/// <summary>How each kind of step ends. Its feature registers what the step points at: see <see cref="LessonSocket"/>.</summary>
public static class GuideSteps
{
    /// <summary>
    /// Of takes the first entry that fits, so an entry without an Id would hide later ones of the
    /// same kind. For a GuideGetTaskReward row with id 900110, the entry for GuideTaskButton
    /// (900100) is passed over and the one for GuideTaskChain is used: number 12 and the news
    /// "task_intro". A row of that kind with an id that is not listed gets the plain entry.
    /// </summary>
    private static readonly GuideStep[] All =
    [
        // Home and rooms
        new(CardPass, ClickGOName, Fte: 2),
        new(EnterCardPass, ClickGOName, Fte: 3),
        new(NoticeCleanNode, Fte: 4),
        new(BuyCleanNode, Fte: 6),
        new(NoticeNewNode, Fte: 7),
        new(BuyNewNode, Fte: 8),
        new(BuyNewNodeOk, Fte: 9),
        new(HavestBtn, ClickGOName, Fte: 10),
        new(GuideUseDoubleBtn, Fte: 13),
        new(GuideChoiceRoom, Fte: 16),
        // The table
        new(Solitaire) { EndsByPlaying = true, ShownFte = 17 },
        new(TurnHandCard, Fte: 18) { EndsByPlaying = true },
        new(ShowCombineReward, TouchScene, Fte: 19),
        new(ReturnOpt, ClickGOName, Fte: 20),
        new(BuyCardWild, ClickGOName, Fte: 21),
        new(ShowCardIce, TouchScene, Fte: 22),
        new(UseCardIce, CardIceSolitaire, Fte: 23),
        new(ShowCardBomb, TouchScene, Fte: 24),
        new(ShowCardUp, TouchScene, Fte: 25),
        new(ShowCardLock, Fte: 26) { SecondFte = 27, TellsAs = UseCardLock },
        new(UseCardLock, CardLockSolitaire),
        new(ShowCardExtra, Fte: 28),
        new(ShowBigCard, TouchScene),
        new(ShowPadLock, TouchScene),
        new(ShowCardSameColor, TouchScene),
        new(ShowCardLightning, TouchScene),
        new(ShowShovelCard, TouchScene),
        new(SolitarieShovelCard, CardShovelSolitaire),
        new(RopeCardSolitaireShow) { Ended = new("special_card_guide", "start", ("card_type", "rope_card")) },
        new(RopeCardLockShow, TouchScene) { Ended = new("special_card_guide", "finish", ("card_type", "rope_card")) },
        new(JackPotCardShow) { Ended = new("special_card_guide", "start", ("card_type", "jackpot_card")) },
        new(JackPotCardReward) { Ended = new("special_card_guide", "finish", ("card_type", "jackpot_card")) },
        .. Booster(ShowCollectNormalCard, UseCollectNormalCard, EnterUseCollectNormalCard, Lesson.UseCollectNormalCard, 1001),
        .. Booster(ShowCleanDebuffItem, UseCleanDebuffItem, EnterUseCleanDebuffItem, Lesson.UseCleanDebuffItem, 1002),
        .. Booster(ShowCurrencyDoubleItem, UseCurrencyDoubleItem, EnterUseCurrencyDoubleItem, Lesson.UseCurrencyDoubleItem, 1006),
        .. Booster(ShowAllToSpadesItem, UseAllToSpadesItem, EnterUseAllToSpadesItem, Lesson.UseAllToSpadesItem, 1008),
        new(GuideGetTaskReward, Fte: 11) { Id = Lesson.GuideTaskButton, Learned = new("dailytask_guide", "unlock") },
        new(GuideGetTaskReward, Fte: 12) { Id = Lesson.GuideTaskChain, Learned = new("dailytask_guide", "task_intro") },
        new(GuideGetTaskReward) { Id = Lesson.GuideTaskFinalReward, Learned = new("dailytask_guide", "reward_intro") },
        new(GuideGetTaskReward) { Id = Lesson.GuideTaskEnd, Learned = new("dailytask_guide", "finish") },
        new(GuideShop, Fte: 29) { Id = Lesson.GuideShop },
        new(GuideShop, Fte: 30) { Id = Lesson.OpenShop },
        new(GuideShop, Fte: 31) { Id = Lesson.EndShop },
        new(SeasonMapEnter) { Ended = new("battlepass_guide", "battlepass_icon_click_1") },
        new(SeasonMapShowReward) { Shown = new("battlepass_guide", "reward_introduce_2"), WaitsForNotice = true },
        new(SeasonMapGetFirstReward) { Ended = new("battlepass_guide", "reward_claim_3") },
        new(SeasonMapShowRule) { Ended = new("battlepass_guide", "grade_introduce_4") },
        new(SeasonMapTaskEnter) { Ended = new("battlepass_guide", "task_icon_click_5") },
        new(SeasonMapTaskEnd) { Ended = new("battlepass_guide", "task_introduce_6") },
        new(CardSkinSetting) { Shown = new("card_guide", "unlock") },
        new(CardSkinSetting2) { Shown = new("card_guide", "unlock"), TellsAs = CardSkinSetting },
        new(CardSkinEnter) { Shown = new("card_guide", "switch_1") },
        new(CardSkinSwitch) { Shown = new("card_guide", "switch_2") },
        new(CardSkinChoose) { Shown = new("card_guide", "claim") },
        new(CardSkinEnd) { Shown = new("card_guide", "finish") },
        new(CookingActivityEnter) { Ended = new("cooking_guide", "unlock") },
        new(CookingActivityShowMenu) { Ended = new("cooking_guide", "cookbook"), Next = Lesson.CookingActivityCooking },
        new(CookingActivityCooking) { Ended = new("cooking_guide", "cooking") },
        new(CookingActivityCloseRank)
        {
            Ended = new("cooking_guide", "leaderboard"),
            Next = Lesson.CookingActivityEnd,
            WaitsForNotice = true,
        },
        new(CookingActivityEnd) { Ended = new("cooking_guide", "finish") },
        new(SlotActivityButtonIntro) { Shown = new("slots_guide", "unlock") },
        new(SlotActivityButton) { Shown = new("slots_guide", "icon_click") },
        new(SlotActivityCurrency) { Shown = new("slots_guide", "dollar") },
        new(SlotActivitySpin) { Shown = new("slots_guide", "spin") },
        new(SlotActivityScore) { Shown = new("slots_guide", "chips") },
        new(SlotActivityRankList) { Shown = new("slots_guide", "leaderboard") },
    ];

    /// <summary>A kind without an entry has nothing special.</summary>
    public static GuideStep Of(GuideConfig row) =>
        Array.Find(All, step => (int)step.Type == row.GuideType && (step.Id is null || (int)step.Id == row.Id))
        ?? new((GameGuideTypeEnum)row.GuideType);

    /// <summary>
    /// Sends only what is tied to appearing. A Solitaire row counts 17 here and nothing at its end,
    /// since its Fte stays 0.
    /// </summary>
    internal static void Appear(GuideConfig row)
    {
        var step = Of(row);
        Count(step.ShownFte);
        step.Shown?.Send();
    }

    /// <summary>Saves the lesson as learned, and lets the feature that it is about go on.</summary>
    internal static void End(GuideConfig row)
    {
        var step = Of(row);
        var guides = QZ7GameGuideManager.Instance;
        // Has to come before the rest: the lesson in Next is given only if this one is already
        // Over. EndGuide also sets IsRunning to false, which would wrongly mark the next lesson as
        // ended if it were called after DoGuide.
        guides.EndGuide((Lesson)row.Id);
        Count(step.Fte);
        // Only ShowCardLock has a second number: its end counts 26 and then 27.
        Count(step.SecondFte);
        step.Learned?.Send();
        // Nothing below is reached for such a step, so Done, Next, TellsAs and Ended have no
        // effect on an entry with EndsByPlaying.
        if (step.EndsByPlaying)
            return;
        // CompleteParam comes from the row, so that one condition, such as ClickGOName, can stand
        // for different objects.
        if (step.Done is { } done)
            guides.TellPartners(new GameGuideCompleteEvent(done, row.CompleteParam));
        // The row stays that of the lesson that ended, even if the kind is replaced: a
        // ShowCardLock row is told as UseCardLock, but keeps its own id.
        EventDispatcher.Tell(new GameGuideTypeEvent(step.TellsAs ?? step.Type, row));
        // The feature has been told by now, so it can prepare the target that the next lesson
        // needs. DoGuide does nothing if that lesson is learned, closed on this visit or without a
        // target; the chain then simply stops here.
        if (step.Next is { } next)
            guides.DoGuide(next, (Lesson)row.Id);
        step.Ended?.Send();
        // Comes last, so a listener finds this lesson saved as Over, and the next one may already
        // be running.
        guides.TellPartners(row, QZ7GuideProcessState.End);
    }

    /// <summary>
    /// Makes the three entries of one booster: show, use and enter. Only the first leads on and
    /// sends news. With item 1001, the end of ShowCollectNormalCard reports boost_id "1001" after
    /// trying Lesson.UseCollectNormalCard. The enter step is not chained to the use step here.
    /// </summary>
    private static GuideStep[] Booster(
        GameGuideTypeEnum show,
        GameGuideTypeEnum use,
        GameGuideTypeEnum enter,
        Lesson next,
        int item
    ) =>
        [
            new(show, TouchScene) { Next = next, Ended = new("boost_guide", "send", ("boost_id", $"{item}")) },
            new(use, TouchScene),
            new(enter, ClickGOName),
        ];

    /// <summary>
    /// Zero is the default of the number fields and means that there is nothing to count; 17 sends
    /// "GameEventFteGuide17".
    /// </summary>
    private static void Count(int fte)
    {
        if (fte > 0)
            SolitaireBIManager.Instance.SendGameEvent($"GameEventFteGuide{fte}");
    }
}
