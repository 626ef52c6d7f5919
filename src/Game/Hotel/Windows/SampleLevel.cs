/*
 * Plays the part of a level with fixed or preset values, so that windows can be opened without a
 * hotel floor. Its methods change only the pause state and the two revive counters. Giving up and
 * quitting merely pause it, and Throw and ClearSteps do nothing.
 */
using Engine.Drawing;
using Game.Config;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>A level that stands still in the middle, for looking at its windows.</summary>
public sealed class SampleLevel : IHotelLevel
{
    public HotelLevelConfig Config { get; } =
        new()
        {
            LevelId = 11007,
            LevelNumber = 7,
            LoveProcessValue = [10, 20, 30],
            LoveProcessReward = [10, 20, 40],
        };

    public eConditionType CompleteCondition { get; init; } = eConditionType.Money;

    public int CompleteTarget { get; init; } = 1200;

    /// <summary>
    /// By default 115 short of the target of 1200. Money is a separate figure and does not follow
    /// it.
    /// </summary>
    public int Current { get; set; } = 1085;

    public IReadOnlyList<eFaildConditionType> FaildConditions { get; init; } = [];

    public IReadOnlyList<eFaildConditionType> FaildReason { get; init; } = [];

    public int RemainGuestCount => 7;

    public float LastTime { get; init; } = 83;

    public float LevelTime { get; init; } = 120;

    public bool IsRunning { get; private set; } = true;

    public bool IsInGuide => false;

    public int BuyReviveCnt { get; set; }

    public int WatchAdReviveCount { get; private set; }

    public float? Love { get; set; }

    public int Money => 1214;

    /// <summary>
    /// Falls by 4 with each step of the enum's number: 0 gives 14, 1 gives 10, 2 gives 6. It is
    /// never null, so no bonus counts as absent.
    /// </summary>
    public int? Tally(LevelResultController.NodeEnum bonus) => 14 - 4 * (int)bonus;

    public int Held(HandType hand) => hand == HandType.LeftHand ? 1 : 0;

    public Sprite? HeldPicture(HandType hand) => Sprites.Get("hotel/icons/lemonade");

    public bool CanUse(eBoosterType booster) => false;

    public void Pause() => IsRunning = false;

    public void Resume() => IsRunning = true;

    public void Throw(HandType hand) { }

    public void ClearSteps() { }

    public void TakeChance(LevelChanceType type) => BuyReviveCnt++;

    public void TakeWeakenChance(LevelChanceType type) => WatchAdReviveCount++;

    public void GiveUp() => Pause();

    public void Quit() => Pause();
}
