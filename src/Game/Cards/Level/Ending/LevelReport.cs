using Engine;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Wallet;
using Protocol;
using Sdk.Core;

namespace Game.Cards.Level;

/// <summary>
/// The reports of one visit to a level to tasks and statistics: each play as the rules report it, and the level's record when it
/// ends.
/// </summary>
internal sealed class LevelReport
{
    /// <summary>Levels whose first win is an event of its own.</summary>
    private static readonly int[] Milestones = [5, 10, 20, 30, 40, 50, 60, 70, 100, 150, 200, 250, 300, 350, 400, 450, 500];

    private readonly CardLevel level;
    private readonly LevelEntry entry;

    // Shovels and the balloon that were reported already: an undo can bring them back. Lightning is reported each time it turns up.
    private readonly HashSet<string> told = [];
    private bool hasLightning;

    // True from the first card that a booster clears until play begins, and for the open cards of a long layout, which do not turn.
    // Cards that turn up meanwhile are not reported.
    private bool isClearing;

    public LevelReport(CardLevel level, LevelEntry entry)
    {
        this.level = level;
        this.entry = entry;
        isClearing = level.Pass.Layout.IsLong;
        SolitaireBIManager.Instance.InitLevelInfo(
            Rooms.RoomManager.Instance.CurrentMaxUnlockRoom,
            CardPassModle.LevelsWon,
            entry.Bet,
            (int)entry.Map
        );
        var info = SolitaireBIManager.Instance.LevelInfo;
        info.LevelStartTime = (ulong)Utils.GetTimeStampSeconds();
        foreach (var id in entry.Offered)
            info.Extras[$"{(int)CardPassItemModle.ItemIdToItemType(id)}"] = entry.Taken.Contains(id) ? "1" : "0";
    }

    /// <summary>How often more cards came from a video.</summary>
    public int VideosForCards { get; set; }

    private CardPassData Pass => level.Pass;

    // Whether the player could have paid to play on: with an item, or with more coins than the price.
    private bool CouldGoOn
    {
        get
        {
            var wallet = CardPlayerModle.Instance;
            return wallet.GetItemCountByItemType(CardItemType.WildCard) > 0
                || wallet.GetItemCountByItemType(CardItemType.Buy5Card) > 0
                || wallet.GetPlayerCoinCount() > Math.Min(level.Price(CardAid.WildCard), level.Price(CardAid.FiveCards));
        }
    }

    /// <summary>Called when play begins, after the boosters.</summary>
    public void Begin()
    {
        isClearing = false;
        hasLightning = level.Cards.Any(static card =>
            card is { Type: CardType.LightningCard, Place: CardPlace.Layout, Armed: true }
        );
    }

    /// <summary>Reports what an action led to. A report that fails does not stop the others.</summary>
    public void Hear(ArraySegment<Step> steps)
    {
        foreach (var step in steps)
            try
            {
                if (!step.Undone)
                    Hear(step);
            }
            catch (Exception error)
            {
                Log.Error(nameof(LevelReport), error);
            }
    }

    private void Hear(in Step step)
    {
        CardPlayerModle.NoticeTasks(LevelTasks.Of(step));
        switch (step.Kind)
        {
            case StepKind.Swept or StepKind.Vacuumed or StepKind.Cleaned:
                isClearing = true;
                break;
            case StepKind.TurnedUp when isClearing:
                break;
            case StepKind.TurnedUp when step.Card!.Type == CardType.LightningCard:
                Say("GameEventLightningShow");
                break;
            case StepKind.TurnedUp when step.Card!.Type == CardType.ShovelCard && told.Add($"{step.Card.Id}"):
                Say("GameEventShovelShow");
                break;
        }
    }

    /// <summary>Called when the balloon has arrived.</summary>
    public void TellBalloon()
    {
        if (told.Add("balloon"))
            Say("GameEventFlygiftShow");
    }

    /// <summary>Completes the level's record when its result is known: "pass", "fail" or "quit".</summary>
    public void Close(string result)
    {
        var info = SolitaireBIManager.Instance.LevelInfo;
        var counters = level.Counters;
        info.EnterTime = (uint)level.Setup.EnterCount;
        info.LevelEndTime = (ulong)Utils.GetTimeStampSeconds();
        info.LevelResult = result;
        // The coins of a branch map are reported too, though they are never paid out.
        info.Coin = result == "pass" ? (uint)counters.GoldCount : 0;
        info.LevelComboMax = (uint)level.BestRun;
        info.LevelCardGap = Pass.HandCardList.Count - level.CardsTurned;
        info.UseAddHandCard = (uint)VideosForCards;
        info.CardpassGoldChange = (int)info.Coin - CardPassCtrl.CoinPrice(Pass, entry.Bet) - counters.CardPassUseGold;
        foreach (var aid in CardAids.All)
        {
            var name = $"boost_{aid.Name.ToLowerInvariant()}";
            var used = (uint)counters.Used[(int)aid.Aid];
            info.Extras[name] = $"{used}";
            // The first three have a field of their own, too.
            BiEventPennmark.Types.LevelInfo.Descriptor.FindFieldByName(name)?.Accessor.SetValue(info, used);
        }
        info.Extras["pass_id"] = $"{Pass.Id}";
    }

    /// <summary>
    /// Counts a loss in the save, unless she tries again, tells the game how the player leaves, and then the statistics.
    /// </summary>
    public void Leave(CardPassExitType exit, bool again)
    {
        var won = exit == CardPassExitType.Success;
        EventDispatcher.Announce(EventEnum.CardPass_ExitCardPassType, Pass.Id, (int)exit);
        if (!won && !again)
            MapDifferenceUtil.Instance.AddCurStorageCardPassDataFailCount(entry.Map, Pass.Id, 1);
        EventDispatcher.Queue(EventEnum.OnCardPassQuit, won, !won && CouldGoOn);
        var reached = CardPassModle.LevelNumber;
        if (SolitaireClientManager.Instance.IsPassLevel && Milestones.Contains(reached))
            SolitaireBIManager.Instance.SendGameEvent($"GameEventPassLv{reached}");
        Send();
    }

    /// <summary>
    /// Sends the level's record, and before it an entry for each extra that the level had, whether the player got it or not.
    /// </summary>
    private void Send()
    {
        var wallet = CardPlayerModle.Instance;
        if (Pass.HasJackPot)
            SendItem(
                "Coin",
                CardUtil.GetJackPotCoinCount(Pass.JackPotRewardGold, entry.Bet),
                wallet.GetPlayerCoinCount(),
                ItemChangeReason.Jackpot
            );
        if (level.HasBubbleRisen && level.Setup.Slot is { } slot)
            SendItem("Dollar", slot.BubbleDollars, wallet.GetItemCountByItemType(CardItemType.Dollar), ItemChangeReason.Flygift);
        else if (level.HasBubbleRisen)
            SendItem("Coin", Pass.FlyBubbleRewardGold, wallet.GetPlayerCoinCount(), ItemChangeReason.Flygift);
        if (hasLightning)
            Say("GameEventLightningDispeartotal", ("amount", $"{level.Counters.LightningClearHandCardCount}"));
        SolitaireBIManager.Instance.SendLevelInfoEvent();
    }

    /// <summary>Reports that a button of one of the small windows was used.</summary>
    public static void SayButton(string name, string place) =>
        SolitaireBIManager.Instance.SendGameEvent(name, place, ("source", place));

    private void SendItem(string item, int amount, int current, ItemChangeReason reason)
    {
        var why = CardPassCtrl.Why(reason, Pass);
        why.data1 = "";
        why.extras["is_ad"] = "0";
        SolitaireBIManager.Instance.SendItemChangeEvent(item, amount, current, why);
    }

    private void Say(string name, params ReadOnlySpan<(string, string)> more) =>
        SolitaireBIManager.Instance.SendGameEvent(
            name,
            extras: [("level_id", $"{CardPassModle.LevelsWon}"), ("pass_id", $"{Pass.Id}"), .. more]
        );
}
