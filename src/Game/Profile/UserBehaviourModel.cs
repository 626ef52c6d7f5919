using Game.Frame;
using Game.Home;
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

    public int GetBehaciourCnt(UserBehaviourType type) => StorageUserBehaviour.BehaviourMap.GetValueOrDefault((int)type);

    public void AddBehaviourCnt(UserBehaviourType type, int amount) =>
        StorageUserBehaviour.BehaviourMap[(int)type] = GetBehaciourCnt(type) + amount;

    public void StartListenBehaviour()
    {
        if (addListener)
            return;
        addListener = true;
        events.Add(EventEnum.HOTEL_LEVEL_PASS, _ => AddBehaviourCnt(FinishLevelCnt, 1));
        events.Add(EventEnum.HotelLevelEnd, OnLevelEnd);
        Count<CommonEvent<int>>(EventEnum.CostCoin, UseCoinCnt, static spent => spent.Data);
        Count<CommonEvent<int>>(EventEnum.CostDiamond, UseDiamondCnt, static spent => spent.Data);
        Count<CommonEvent<int>>(EventEnum.AddStar, GetStarCnt, static gained => gained.Data);
        Count<CommonEvent<int, int>>(EventEnum.UseBoost, UseBoostCnt, static used => used.Data2);
        Count<CommonEvent<int, int>>(EventEnum.UseGameBoost, UseGameBoostCnt, static used => used.Data2);
    }

    public void StopListenBehaviour()
    {
        addListener = false;
        events.RemoveAll();
    }

    private void Count<T>(string name, UserBehaviourType type, Func<T, int> amountOf) => events.Add(name, message =>
        {
            if (message is T told)
                AddBehaviourCnt(type, amountOf(told));
        });

    private void OnLevelEnd(BaseEvent message)
    {
        if (message is CommonEvent<bool> { Data: false })
            AddBehaviourCnt(FailLevelCnt, 1);
        if (message is not CommonEvent<bool> { Data: true } || ClientMgr.Instance.LevelCollection is not { } level)
            return;
        AddBehaviourCnt(GetLikeCnt, level.GetCurrent(eConditionType.Like));
        AddBehaviourCnt(GetSmileCnt, level.GetCurrent(eConditionType.Satisfaction));
    }
}
