/*
 * Tracks the rewards of the running season, whose states are stored in its record as ints. Unlock
 * moves them from Lock to CanGet once the golden tickets reach a level's need, and the Claim
 * methods hand them out through Gifts.Grant, with a callback that writes Rewarded. State setters
 * go through Set, which recomputes the stored IsGetAllReward flag after a claim. Without a record,
 * reads answer Lock and writes do nothing.
 */
using Game.Config.Season;
using Game.Wallet;
using Sdk.Storage;
using static Game.Events.Season.SeasonMapRewardState;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Events.Season;

// Each level has a free and a golden reward, and the season one more at its end. Their states only move forward.
public sealed partial class SeasonMapModle
{
    /// <summary>True when no reward waits. Golden ones count even without the ticket.</summary>
    public bool IsGetAllReward
    {
        // Reads a stored flag and does not scan the states, so code that changes a state must keep
        // it in step: Unlock clears it and Set recomputes it.
        get => Record?.IsGetAllReward ?? true;
        set => Record?.IsGetAllReward = value;
    }

    public SeasonMapRewardState GetNormalRewardStateByLevel(int levelId) =>
        StateIn(Storage.GetStorageNormalRewardStateDict(), levelId);

    public SeasonMapRewardState GetGoldenRewardStateByLevel(int levelId) =>
        StateIn(Storage.GetStorageGoldenRewardStateDict(), levelId);

    public SeasonMapRewardState GetCompleteRewardState() =>
        (SeasonMapRewardState?)Record?.CompleteRewardState ?? SeasonMapRewardState.Lock;

    public void SetNormalRewardStateByLevel(int levelId, SeasonMapRewardState state) =>
        Set(state, record => record.NormalRewardStateDict[levelId] = (int)state);

    public void SetGoldenRewardStateByLevel(int levelId, SeasonMapRewardState state) =>
        Set(state, record => record.GoldenRewardStateDict[levelId] = (int)state);

    public void SetCompleteRewardState(SeasonMapRewardState state) =>
        Set(state, record => record.CompleteRewardState = (int)state);

    /// <summary>True when the reward of a level waits. Golden ones count even without the ticket.</summary>
    public bool IsHaveCompleteSeasonLevel() =>
        Record is { } record && (Waits(record.NormalRewardStateDict) || Waits(record.GoldenRewardStateDict));

    /// <summary>The same, but golden ones count only with the ticket.</summary>
    public bool CanTakeLevelReward() =>
        Record is { } record
        && (Waits(record.NormalRewardStateDict) || record.IsBuySeasonTicket && Waits(record.GoldenRewardStateDict));

    /// <summary>
    /// Locked rewards do not hold the flag back. With level 1 taken and level 2 still Lock it
    /// becomes true, until Unlock opens level 2 and clears it again.
    /// </summary>
    public void CheckAllRewarded() => IsGetAllReward = !IsHaveCompleteSeasonLevel() && GetCompleteRewardState() != CanGet;

    public void RefreshLevelRewardState()
    {
        if (Record is { } record && Ladder is { } ladder)
            Unlock(record, ladder);
    }

    /// <summary>Gives a level's free reward; false when it is not there to be taken.</summary>
    public bool ClaimNormal(SeasonMapConfig row)
    {
        // Once the callback below has written Rewarded, a second call for the same level stops
        // here.
        if (GetNormalRewardStateByLevel(row.SeasonLevel) != CanGet)
            return false;
        Gifts.Grant(row.NormalReward, Reason($"{row.SeasonLevel}", "free"), () =>
            SetNormalRewardStateByLevel(row.SeasonLevel, Rewarded)
        );
        return true;
    }

    /// <summary>
    /// Unlock opens golden rewards by tickets alone, so the purchase is checked here. An opened one
    /// stays CanGet and can be taken after the season ticket is bought.
    /// </summary>
    public bool ClaimGolden(SeasonMapConfig row)
    {
        if (!GetIsBuySeasonTicket() || GetGoldenRewardStateByLevel(row.SeasonLevel) != CanGet)
            return false;
        Gifts.Grant(row.SeasonReward, Reason($"{row.SeasonLevel}", "pay"), () =>
            SetGoldenRewardStateByLevel(row.SeasonLevel, Rewarded)
        );
        return true;
    }

    /// <summary>
    /// The items come from the first row of the ladder, not from the last level, though it is the
    /// last level's need that opens this reward.
    /// </summary>
    public bool ClaimComplete()
    {
        if (!GetIsBuySeasonTicket() || GetCompleteRewardState() != CanGet)
            return false;
        var reason = Reason("CompleteReward", "pay");
        reason.data1 = "max";
        reason.data2 = "CompleteReward";
        Gifts.Grant(GetSeasonCompleteReward(), reason, () => SetCompleteRewardState(Rewarded));
        return true;
    }

    private static ItemChangeReasonArgs Reason(string level, string line) =>
        new(ItemChangeReason.BattlepassReward) { extras = { ["level"] = level, ["reward_type"] = line } };

    /// <summary>
    /// A level without an entry counts as Lock, so Unlock can open it even if its entry was never
    /// made.
    /// </summary>
    private static SeasonMapRewardState StateIn(StorageDictionary<int, int>? line, int level) =>
        line is not null && line.TryGetValue(level, out var state) ? (SeasonMapRewardState)state : SeasonMapRewardState.Lock;

    private static bool Waits(StorageDictionary<int, int> line) => line.Values.Contains((int)CanGet);

    private static void Unlock(StorageSeasonItem record, SeasonLadder ladder)
    {
        // The need is inclusive: with 30 tickets and needs of 10, 30 and 60, levels 1 and 2 open
        // in both lines and level 3 stays locked. Since only Lock is replaced, a repeated call
        // leaves Rewarded entries alone.
        foreach (var row in ladder.Rows.Where(row => row.NeedPoint <= record.GoldenTicketNum))
        foreach (var line in (StorageDictionary<int, int>[])[record.NormalRewardStateDict, record.GoldenRewardStateDict])
            if (StateIn(line, row.SeasonLevel) == SeasonMapRewardState.Lock)
            {
                line[row.SeasonLevel] = (int)CanGet;
                record.IsGetAllReward = false;
            }
        if (ladder.Last.NeedPoint <= record.GoldenTicketNum && record.CompleteRewardState == (int)SeasonMapRewardState.Lock)
        {
            record.CompleteRewardState = (int)CanGet;
            record.IsGetAllReward = false;
        }
    }

    private void Set(SeasonMapRewardState state, Action<StorageSeasonItem> write)
    {
        // The write comes first, or the recount below would still see the CanGet that is being
        // replaced.
        if (Record is { } record)
            write(record);
        if (state == Rewarded)
            CheckAllRewarded();
    }

    private void InitSeasonMapDataByActivityId()
    {
        // TryAdd keeps the states already stored, so a new text for a known run adds levels
        // without losing progress. It needs the ladder and a bound record, and adds nothing
        // without them.
        foreach (var row in GetSeasonMapConfigList())
        {
            Storage.GetStorageNormalRewardStateDict()?.TryAdd(row.SeasonLevel, (int)SeasonMapRewardState.Lock);
            Storage.GetStorageGoldenRewardStateDict()?.TryAdd(row.SeasonLevel, (int)SeasonMapRewardState.Lock);
        }
    }
}
