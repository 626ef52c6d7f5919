using Game.Config;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>The changes that the player's progress makes to a level's row.</summary>
public sealed record LevelTerms(int LevelId)
{
    public bool IsEnableLike { get; init; }

    public bool IsEnableSmile { get; init; }

    public bool IsEnableMatchRoom { get; init; }

    public bool IsEnableVipGuest { get; init; }

    /// <summary>The part of the guests who are VIPs.</summary>
    public float VipShare { get; init; }

    /// <summary>The level's lesson is still to come, with its fixed guests.</summary>
    public bool PlaysLesson { get; init; }

    /// <summary>See <see cref="ClientMgr.IsLevelOrderAccelerate"/>; usually off.</summary>
    public bool IsLevelOrderAccelerate { get; init; }

    public DynamicDifficultyConfig? Difficulty { get; init; }

    /// <summary>Null leaves it to the level's row.</summary>
    public int? GoldOrders { get; init; }

    public int MoreCoinOrders { get; init; }

    /// <summary>
    /// This and the next two are the marked orders that an event adds to those of the level's row. No event of the game adds any.
    /// </summary>
    public int LevelRushOrders { get; init; }

    public int EasterEggOrders { get; init; }

    public int SakuraOrders { get; init; }

    /// <summary>The boosters that are unlimited for a while.</summary>
    public IReadOnlyList<eBoosterType> Endless { get; init; } = [];
}
