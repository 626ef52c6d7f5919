using Engine.Drawing;
using Game.Config;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>A hotel level as its windows see it: the one that runs, or a sample to look at.</summary>
public interface IHotelLevel
{
    HotelLevelConfig Config { get; }

    eConditionType CompleteCondition { get; }

    int CompleteTarget { get; }

    /// <summary>How much of the objective the player has.</summary>
    int Current { get; }

    /// <summary>The mishaps that end this level.</summary>
    IReadOnlyList<eFaildConditionType> FaildConditions { get; }

    /// <summary>The mishaps that have happened.</summary>
    IReadOnlyList<eFaildConditionType> FaildReason { get; }

    int RemainGuestCount { get; }

    /// <summary>The seconds left of <see cref="LevelTime"/>.</summary>
    float LastTime { get; }

    float LevelTime { get; }

    /// <summary>Begun, and neither paused nor over.</summary>
    bool IsRunning { get; }

    bool IsInGuide { get; }

    int BuyReviveCnt { get; }

    int WatchAdReviveCount { get; }

    /// <summary>Null without a table for lovers.</summary>
    float? Love { get; }

    /// <summary>The guests' payments, without the bonuses.</summary>
    int Money { get; }

    /// <summary>How often the player earned a bonus; null where it does not count.</summary>
    int? Tally(LevelResultController.NodeEnum bonus);

    /// <summary>The goods that the waiter carries; 0 for an empty hand.</summary>
    int Held(HandType hand);

    Sprite? HeldPicture(HandType hand);

    /// <summary>True when the booster would have something to work on.</summary>
    bool CanUse(eBoosterType booster);

    void Pause();

    void Resume();

    void Throw(HandType hand);

    /// <summary>Drops all errands of the staff.</summary>
    void ClearSteps();

    void TakeChance(LevelChanceType type);

    /// <summary>The smaller chance, for a video.</summary>
    void TakeWeakenChance(LevelChanceType type);

    /// <summary>Called when the player takes no second chance: the level is lost.</summary>
    void GiveUp();

    void Quit();
}
