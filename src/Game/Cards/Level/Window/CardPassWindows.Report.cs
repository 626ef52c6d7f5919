/*
 * Fills one shared record about the level and sends it, together with single events for notable
 * cards and moments. OpenReport clears what the last level left and starts the record, CloseReport
 * adds the result and the counters, and SendReport passes it on, so the record is whole only when
 * they run in that order. Single events go through Report, which adds the ids of the level to
 * them.
 */
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Wallet;
using Sdk.Core;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Cards.Level;

// What the level tells the statistics.
public sealed partial class CardPassWindows
{
    // Cards and events that were told of already: an undo can bring them back.
    private readonly HashSet<string> told = [];
    private int useAddHandPlayCount;
    /// <summary>
    /// Taken from the card list when the level opens, so a lightning card that changes or leaves
    /// during play still counts.
    /// </summary>
    private bool hasLightning;

    private static string Running => Number(CardPassMapUtils.Instance.GetCurCompleteMaxPassId());

    private void OpenReport()
    {
        told.Clear();
        (useAddHandPlayCount, hasLightning) = (
            0,
            Pass.CardDataList.Exists(static card => card.CardType == CardType.LightningCard)
        );
        SolitaireBIManager.Instance.InitLevelInfo(
            Rooms.RoomManager.Instance.CurrentMaxUnlockRoom,
            CardPassMapUtils.Instance.GetCurCompleteMaxPassId(),
            entry.Bet,
            (int)entry.Map
        );
        var info = SolitaireBIManager.Instance.LevelInfo;
        info.LevelStartTime = (ulong)Utils.GetTimeStampSeconds();
        // An item that was offered but not taken gets "0", which keeps it apart from one that was
        // not offered and has no entry.
        foreach (var id in entry.Offered)
            info.Extras[Number((int)CardPassItemModle.ItemIdToItemType(id))] = entry.Taken.Contains(id) ? "1" : "0";
    }

    /// <summary>Completes the level's record when its result is known: "pass", "fail" or "quit".</summary>
    private void CloseReport(string result)
    {
        var (info, counters) = (SolitaireBIManager.Instance.LevelInfo, level.Counters);
        info.EnterTime = (uint)level.Setup.EnterCount;
        info.LevelEndTime = (ulong)Utils.GetTimeStampSeconds();
        info.LevelResult = result;
        info.Coin = result == "pass" ? (uint)counters.GoldCount : 0;
        (info.BoostAdd5, info.BoostRevoke, info.BoostWild) = (
            (uint)counters.BiBuyCardCount,
            (uint)counters.BiReturnOptionCount,
            (uint)counters.BiBuyWildCardCount
        );
        info.LevelComboMax = (uint)level.BestRun;
        info.LevelCardGap = Pass.HandCardList.Count - level.CardsTurned;
        info.UseAddHandCard = (uint)useAddHandPlayCount;
        // A pass with 500 coins, an entry cost of 100 and 50 spent gives 350. A fail counts 0
        // coins and gives -150, so the unsigned Coin is cast before the subtraction.
        info.CardpassGoldChange =
            (int)info.Coin - CardUtil.GetPassEnterCost(Pass.EnterGold, entry.Bet) - counters.CardPassUseGold;
        (info.Extras["boost_add5"], info.Extras["boost_revoke"], info.Extras["boost_wild"]) = (
            $"{info.BoostAdd5}",
            $"{info.BoostRevoke}",
            $"{info.BoostWild}"
        );
        info.Extras["pass_id"] = Number(Pass.Id);
    }

    private void SendReport()
    {
        var wallet = CardPlayerModle.Instance;
        // What a level collects reaches the wallet only with a win.
        var isWon = level.State == LevelState.Won;
        // The box counts as collected when the balloon has risen and is no longer shown. One that
        // never rose, or still floats at the end, pays nothing.
        var gotBox = isWon && level is { HasBubbleRisen: true, IsBubbleShown: false };
        if (isWon && level.HasJackPotPaid)
            SendItem(
                "Coin",
                CardUtil.GetJackPotCoinCount(Pass.JackPotRewardGold, entry.Bet),
                wallet.GetPlayerCoinCount(),
                ItemChangeReason.Jackpot
            );
        if (gotBox && level.Setup.Slot is { } slot)
            SendItem("Dollar", slot.BubbleDollars, wallet.GetItemCountByItemType(CardItemType.Dollar), ItemChangeReason.Flygift);
        else if (gotBox)
            SendItem("Coin", Pass.FlyBubbleRewardGold, wallet.GetPlayerCoinCount(), ItemChangeReason.Flygift);
        // Goes out whatever the result, even with an amount of 0.
        if (hasLightning)
            Report("GameEventLightningDispeartotal", ("amount", Number(level.Counters.LightningClearHandCardCount)));
        SolitaireBIManager.Instance.SendLevelInfoEvent();

        void SendItem(string item, int amount, int current, ItemChangeReason reason)
        {
            var why = Why(reason);
            why.extras["is_ad"] = "0";
            SolitaireBIManager.Instance.SendItemChangeEvent(item, amount, current, why);
        }
    }

    /// <summary>
    /// A shovel is reported once per card, as its id stays in the set when an undo turns it back.
    /// Lightning is reported at every turn.
    /// </summary>
    private void ReportTurned(Card card)
    {
        if (card.Type == CardType.LightningCard)
            Report("GameEventLightningShow");
        else if (card.Type == CardType.ShovelCard && told.Add(Number(card.Id)))
            Report("GameEventShovelShow");
    }

    private void ReportOnce(string name)
    {
        // Add returns false for a name already in the set, so repeats stay silent until OpenReport
        // clears it. Card ids share the set, but being numbers they do not clash with event names.
        if (told.Add(name))
            Report(name);
    }

    private void Report(string name, params ReadOnlySpan<(string, string)> more) =>
        SolitaireBIManager.Instance.SendGameEvent(name, extras: [("level_id", Running), ("pass_id", Number(Pass.Id)), .. more]);

    /// <summary>A button was used in one of the little windows.</summary>
    private static void ReportButton(string name, string place) =>
        SolitaireBIManager.Instance.SendGameEvent(name, place, ("source", place));

    private ItemChangeReasonArgs Why(ItemChangeReason reason) => CardPassCtrl.Why(reason, Pass);
}
