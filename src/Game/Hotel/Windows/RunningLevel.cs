/*
 * Gives a hotel's windows one view of the level being played, and passes their orders on to it.
 * Reads go through to the level or the floor on each call, so no value here can grow stale. Null
 * from Love or Tally, and 0 from Held, mean that the thing is absent. Orders about time, chances
 * and the end go to the level, while thrown goods and the staff's work are handled through the
 * floor.
 */
using Engine.Drawing;
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using static Game.Hotel.LevelResultController;

namespace Game.Hotel;

/// <summary>The level on a hotel's floor, for its windows.</summary>
public sealed class RunningLevel(HotelFloor floor) : IHotelLevel
{
    /// <summary>
    /// Taken once, at construction: a collection that the floor got later would not be seen here.
    /// </summary>
    private readonly HotelLevelCollection level = floor.LevelCollection;

    public HotelFloor Floor => floor;

    public HotelLevelConfig Config => level.HotelLevelConfig;

    public eConditionType CompleteCondition => level.CompleteCondition;

    public int CompleteTarget => level.CompleteTarget;

    public int Current => level.GetCurrent();

    public IReadOnlyList<eFaildConditionType> FaildConditions => level.FaildConditions;

    public IReadOnlyList<eFaildConditionType> FaildReason => level.FaildReason;

    public int RemainGuestCount => level.RemainGuestCount;

    public float LastTime => level.LastTime;

    public float LevelTime => level.LevelTime;

    public bool IsRunning => level is { IsStart: true, IsPause: false };

    public bool IsInGuide => level.IsInGuide;

    public int BuyReviveCnt => level.BuyReviveCnt;

    public int WatchAdReviveCount => level.WatchAdReviveCount;

    public float? Love => floor.LoverTable is { IsUnlock: true } ? level.CurLoveValue : null;

    public int Money => level.Money;

    /// <summary>
    /// Null means that the bonus does not count in this level, which differs from 0: likes that are
    /// enabled but not yet earned give 0, while VIP orders at 0 give null.
    /// </summary>
    public int? Tally(NodeEnum bonus) =>
        bonus switch
        {
            NodeEnum.Like when level.IsEnableLike => level.LikeCount,
            NodeEnum.Happy when level.IsEnableSmile => level.SatisfactionCount,
            NodeEnum.Room when level.IsEnableMatchRoom => level.MathRoomCount,
            NodeEnum.VIP when level.MoreCoinOrderCount > 0 && HotelReputationModel.Instance.IsUnlockReputation =>
                level.MoreCoinOrderCount,
            _ => null,
        };

    public int Held(HandType hand) => Goods(hand)?.Id ?? 0;

    public Sprite? HeldPicture(HandType hand) => Goods(hand)?.GetSprite(isForUI: true);

    public bool CanUse(eBoosterType booster) =>
        booster == eBoosterType.FinishNow ? floor.HasCanFinishWork() : floor.HasNeedResetPatience();

    public void Pause() => level.Pause();

    public void Resume() => level.Resume();

    public void Throw(HandType hand) =>
        floor.Host.Raise(
            new CommonEvent<EmployeeType, HandType, HotelItemData?>(EventEnum.THROW_GOODS, EmployeeType.WAITER, hand, Goods(hand))
        );

    public void ClearSteps()
    {
        floor.Staff.ForEach(static employee => employee.WorkContainer?.CleanWork());
        level.ForgetEarlyRooms();
    }

    public void TakeChance(LevelChanceType type) => level.TakeChance(type);

    public void TakeWeakenChance(LevelChanceType type)
    {
        // The level counts only the bought chances itself.
        level.WatchAdReviveCount++;
        level.TakeWeakenChance(type);
    }

    /// <summary>
    /// The flag is set first, so that it already stands when Resume and End run.
    /// </summary>
    public void GiveUp()
    {
        level.GiveUpChance = true;
        level.Resume();
        level.End();
    }

    public void Quit() => level.Quit();

    /// <summary>
    /// A hand other than LeftHand counts as the right one. Null is an empty hand, which Held turns
    /// into 0.
    /// </summary>
    private HotelItemData? Goods(HandType hand) =>
        hand == HandType.LeftHand ? floor.Waiter.LeftWorkGoods : floor.Waiter.RightWorkGoods;
}
