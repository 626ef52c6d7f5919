using Game.Events.Activity;
using Game.Frame;
using Sdk.Storage;

namespace Game.Events.Slot;

// The player's place among the rivals, and what it wins.
public sealed partial class SlotActivityModel
{
    private int recordedPlayerRank;

    /// <summary>Null until a run is known.</summary>
    public Race.Model? Rank { get; private set; }

    public static StorageDictionary<int, StorageCookingRank> GetLastRankData() => Configure.GetData().ActivitySlotRankData;

    public void InitFromServerRank()
    {
        Rank?.Release();
        // Null while the new race begins, so that its first order of the rivals is not taken for a change.
        Rank = null;
        Rank = new Race.Model(RESOURCE_PATH, ConfigMgr.RankConfig, GetStorageRank, GetActivityInfoRank, OnRankChanged);
        JoinRace();
    }

    public StorageRank GetStorageRank() => GetData().RankData;

    public Race.Model.ActivityInfo GetActivityInfoRank() =>
        Race.Model.ActivityInfo.Of(this) with
        {
            guid = GUID,
            biActivityType = BIActivityType,
            LastRankData = GetLastRankData(),
        };

    public void OnRankChanged()
    {
        if (Rank is null)
            return;
        // Not heard in the game: it is for other windows that may show the race.
        EventDispatcher.Queue(new ActivityRankUpdateEvent(this));
        if (recordedPlayerRank != GetStorageRank().PlayerRank)
            OnSelfRankChanged();
    }

    public void OnSelfRankChanged()
    {
        recordedPlayerRank = GetStorageRank().PlayerRank;
        EventDispatcher.Queue(new ActivitySelfRankUpdateEvent(this));
        Replace(GetData().CanClaimRewards, HasRewarded() ? [] : PrizeOf(recordedPlayerRank));
    }

    public void SaveLastActivityData(int? place = null) =>
        StorageCookingRank.Keep(
            GetLastRankData(),
            ActivityId,
            place ?? GetStorageRank().PlayerRank,
            GetStorageRank().PlayerScore
        );

    private static void Replace(ICollection<string> saved, List<string> entries)
    {
        if (saved.SequenceEqual(entries))
            return;
        saved.Clear();
        entries.ForEach(saved.Add);
    }

    private List<string> PrizeOf(int place) => Rank?.GetRewardOfRank(place)?.Rewards ?? [];

    // Also called at the end of the run, for the last steps of the rivals.
    private void JoinRace()
    {
        if (Rank is null || !IsActivityActive())
            return;
        GetStorageRank().CompleteTime = (long)EndTime;
        Rank.StartAI();
        Rank.UpdateAI();
        OnSelfRankChanged();
        // The rivals of earlier runs are deleted, because they take up most of a record and are never needed again.
        foreach (
            var old in Data.Values.Where(data =>
                data.RankData is { RunTimeAIList.Count: > 0 } race && race.CompleteTime < (long)StartTime
            )
        )
            old.RankData.RunTimeAIList.Clear();
    }
}
