/*
 * Turns game events into running totals, kept in the saved record's BehaviourMap under the number
 * of each UserBehaviourType. Init must hand over the record before listening starts, or the counts
 * go into the blank one made here. UserProfileModel does both in that order and reads the totals
 * to decide which portraits are earned.
 */
using Game.Frame;
using Game.Hotel;
using Sdk.Storage;
using static Game.Profile.UserBehaviourType;

namespace Game.Profile;

/// <summary>Counts what the player has done in all her time; portraits are earned by it.</summary>
public sealed class UserBehaviourModel
{
    private readonly EventListeners events = new();
    private bool addListener;

    public StorageUserBehaviour StorageUserBehaviour { get; private set; } = new();

    public void Init(StorageUserBehaviour record) => StorageUserBehaviour = record;

    /// <summary>
    /// A behaviour that was never counted has no entry and reads as 0, which also lets the first
    /// addition start from nothing.
    /// </summary>
    public int GetBehaciourCnt(UserBehaviourType type) => StorageUserBehaviour.BehaviourMap.GetValueOrDefault((int)type);

    public void AddBehaviourCnt(UserBehaviourType type, int amount) =>
        StorageUserBehaviour.BehaviourMap[(int)type] = GetBehaciourCnt(type) + amount;

    public void StartListenBehaviour()
    {
        // A second start would register every handler twice, and each event would then count
        // double.
        if (addListener)
            return;
        addListener = true;
        events.Add(EventEnum.HOTEL_LEVEL_PASS, _ => AddBehaviourCnt(FinishLevelCnt, 1));
        events.Add<bool>(EventEnum.HotelLevelEnd, OnLevelEnd);
        events.Add<int>(EventEnum.CostCoin, spent => AddBehaviourCnt(UseCoinCnt, spent));
        events.Add<int>(EventEnum.CostDiamond, spent => AddBehaviourCnt(UseDiamondCnt, spent));
        events.Add<int>(EventEnum.AddStar, gained => AddBehaviourCnt(GetStarCnt, gained));
        events.Add<int, int>(EventEnum.UseBoost, (_, used) => AddBehaviourCnt(UseBoostCnt, used));
        events.Add<int, int>(EventEnum.UseGameBoost, (_, used) => AddBehaviourCnt(UseGameBoostCnt, used));
    }

    public void StopListenBehaviour()
    {
        addListener = false;
        events.RemoveAll();
    }

    private void OnLevelEnd(bool won)
    {
        // A lost level adds one failure and nothing else. A won one adds its likes and smiles, if
        // the level's collection is there; the win itself is counted by HOTEL_LEVEL_PASS.
        if (!won)
            AddBehaviourCnt(FailLevelCnt, 1);
        if (!won || ClientMgr.Instance.LevelCollection is not { } level)
            return;
        AddBehaviourCnt(GetLikeCnt, level.GetCurrent(eConditionType.Like));
        AddBehaviourCnt(GetSmileCnt, level.GetCurrent(eConditionType.Satisfaction));
    }
}
