/*
 * Connects the slot machine to the rest of the game. Plug hands the sockets its scene, home
 * button, checks on coming home, lessons, table check, debug commands and window samples. What it
 * registers are mostly static lambdas that run later and fetch the model or the panel anew, so no
 * state is kept here. OfferAndRest, AtButton, ShowSample and CheckTables are the longer bodies
 * behind those registrations.
 */
using Game.Cards.Level;
using Game.Config;
using Game.Config.Slot;
using Game.Events.Activity;
using Game.Events.Race;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Wallet;
using static Game.Guide.GameGuideTypeEnum;
using static Game.Homecoming.HomeBar;

namespace Game.Events.Slot;

/// <summary>The weekend's slot machine on the pier.</summary>
public sealed class SlotFeature : Feature
{
    private static SlotActivityModel Slots => SlotActivityModel.Instance;

    /// <summary>
    /// Null while there is no panel, so a lesson that points into the panel then has a null target.
    /// </summary>
    private static ActivityUISlotPanel? Panel => ActivityUISlotPanel.Instance;

    public override void Plug(Sockets game)
    {
        // The last weekend's prize counts as paid to a ready-made player.
        game.Activity<SlotActivityModel>(static _ => Slots.GetData().HasRewarded = Slots.IsActivityInReward());
        game.Scene<SceneFsmActivitySlot>(SceneType.ActivitySlot);
        game.AtStart("slot machine", static () =>
        {
            // The card levels reach the slot machine through these two delegates. Deal is worked
            // out at each call and not at the start.
            CardPassCtrl.Instance.SlotEvent = static () => Slots.Deal();
            CardPassCtrl.Instance.SlotReward = static count => Slots.OnCardPassRewardDollar(count);
        });
        game.HomeButton(HomeColumn.Left, (int)ButtonType.Slot, ActivityUISlotButton.Create);
        game.AtHome("CheckSlotPopSettlementOutOfActivity", static () => Slots.TryPopSettlementOutOfActivity());
        // Offered only when the player comes home for the first time since the game started.
        game.AtHome("CheckSlotGift", static () =>
            WorldCheckModel.Instance.checkTime == 1
            && Slots.IsGiftDueAtHome
            && WorldCheckModel.Instance.OpenAfterWinnings(OfferAndRest)
        );
        // The settlement is handed over as a method, so it opens only when OpenAfterWinnings calls
        // it, and nothing is asked of that model unless a settlement is due.
        game.AtHome("CheckSlotSettlement", static () =>
            Slots.IsSettlementDue && WorldCheckModel.Instance.OpenAfterWinnings(Slots.TryPopActivityUiBySettlement)
        );
        game.HoldHomeWhile(static () => Panel is not null);
        game.HomeLesson(QZ7GameGuideType.SlotActivityButton, static () =>
            Slots.IsActivityOpenedWithRes() && QZ7GameGuideManager.Instance.IsGuide
        );
        // The first two steps point at the home button, the others at places inside the panel.
        game.Lessons(
            AtButton(SlotActivityButtonIntro),
            AtButton(SlotActivityButton),
            new(SlotActivityCurrency, static () => Panel?.GetCurrencyGuideRect()),
            new(SlotActivitySpin, static () => Panel?.GetTurnButtonGuideRect()),
            new(SlotActivityScore, static () => Panel?.GetCurrentScoreGuideRect()),
            new(SlotActivityRankList, static () => Panel?.GetCurrentRankItemGuideRect()),
            new(SlotActivityRankListOnEnd, static () => Panel?.GetCurrentRankItemGuideRect()),
            new(SlotActivityNoRankReward, static () => Panel?.GetCurrentRankItemGuideRect())
        );
        game.Check(CheckTables);
        game.Commands(SlotActivityModel.DebugTitle, SlotActivityModel.GetDebugCfg);
        game.Sample(ActivityUISlotPanel.RES_PATH, static () => ShowSample(ActivityUISlotPanel.Open));
        game.Sample(ActivityUISlotHelp.Path, static () => ShowSample(static () => ActivityUISlotHelp.Open(null)));
        game.Sample(ActivityUISlotDollarGift.Path, static () => ShowSample(static () => ActivityUISlotDollarGift.Open("")));
        game.Sample(SlotEndPanelController.AssetPath, static () => ShowSample(static () => SlotEndPanelController.Open(null)));
    }

    // What else waits for her comes with her next return.
    private static bool OfferAndRest()
    {
        // The remaining checks are abandoned only after the gift has really been offered. Without
        // an offer the answer is false and nothing is abandoned.
        if (!Slots.TryPopGiftOnMainUI())
            return false;
        WorldCheckModel.Instance.Abandon();
        return true;
    }

    /// <summary>
    /// The button is looked up when the lesson asks for it, because the home bar may not exist when
    /// Plug runs.
    /// </summary>
    private static LessonTarget AtButton(GameGuideTypeEnum step) =>
        new(step, static () => HomeBar.Instance?.GetButton(ButtonType.Slot))
        {
            Open = static _ => HomeBar.Instance?.RefreshLeftBtnPosToMiddle(ButtonType.Slot, null),
        };

    /// <summary>
    /// Builds a running weekend with believable numbers and then opens the window. The schedule
    /// must start first, because the race is taken as present right after it.
    /// </summary>
    private static void ShowSample(Action open)
    {
        TestSchedule.Start(Slots);
        // Tops the tokens up to 85: with 30 she gets 55. With 85 or more she still gets 1, so the
        // grant is never zero or negative.
        Gifts.Grant(ResourceId.Dollar, Math.Max(85 - SlotActivityModel.Dollars, 1));
        var race = Slots.Rank!;
        var saved = Slots.GetStorageRank();
        // Whole-number division makes the scores even and falling: 9850, 6566, 4924 and so on. The
        // 5640 below lies between the second and the third.
        foreach (var (index, rival) in race.AISystem.AIProperties.Index())
            rival.MyScore = 9850 / (index + 2) * 2;
        saved.PlayerLastScore = 5640;
        race.AddScore(saved.PlayerLastScore);
        race.ReSortRank();
        // The rank is copied only after the sorting, so that the last rank already matches the new
        // scores.
        saved.PlayerLastRank = saved.PlayerRank;
        Slots.GetData().PoppedGift = true;
        open();
    }

    /// <summary>
    /// Checks the tables as text, apart from those in play: first that they can be played, then
    /// that the texts, sprites and prizes they name fit together.
    /// </summary>
    private static void CheckTables(ConfigCheck check)
    {
        var text = TestSchedule.ConfigOf(SlotActivityModel.Type);
        var tables = new SlotConfigManager();
        RaceFeature.CheckSheets(check, "slot", text);
        // The odds are asked only when Read reports nothing, and the first fault found is the one
        // reported.
        if ((tables.Read(text) ?? new SlotOdds(tables).Fault) is { } fault)
            check.Fault($"cannot be played: {fault}");
        tables.InitConfig(text);
        // A stake needs a text of its own: a ratio of 5 looks for UI_slots_bet_5, so a new ratio
        // in the table needs a new text.
        check.Each(tables, "bet", tables.BetList, bet => check.Text($"UI_slots_bet_{bet.BetRatio}"));
        check.Each(tables, "reward", tables.RewardList, row =>
        {
            check.Entries([.. row.Rewards.Split(',', StringSplitOptions.RemoveEmptyEntries)]);
            // Only a three of a kind has its icon checked, in a sharp and a blurred picture.
            if (SlotOdds.IsThreeOfAKind(row))
                Array.ForEach([$"CommonUI/{row.Icon}", $"CommonUI/{row.Icon}-blur"], check.Sprite);
        });
        check.Each(
            tables,
            "rkrewardshow",
            tables.RKRewardShowList,
            static row => row.Rank,
            row =>
            {
                // Reward and tip belong together by their position in the two lists, so the counts
                // must agree.
                check.Paired(nameof(row.BigRewards), row.BigRewards.Count, nameof(row.BigRewardTips), row.BigRewardTips.Count);
                row.BigRewardTips.ForEach(check.Text);
                // A place without a paid prize counts as an empty list, so its row passes only if
                // it shows nothing.
                var paid = Race.Model.RewardOfRank(tables.RankConfig.RankRewardList, row.Rank)?.Rewards ?? [];
                // Both sides are sorted, so the order and the split into small and big do not
                // matter, but repeats do: paid A, B, B does not match shown A, B.
                if (!paid.Order().SequenceEqual(row.SmallRewards.Concat(row.BigRewards).Order()))
                    check.Fault("shows another prize than that place is paid");
            }
        );
    }
}
