namespace Game.Cards.Rules;

/// <summary>The running totals of one level. <see cref="Changed"/> lets a counter box follow coins, stars and score.</summary>
public sealed partial class CardPassTempData
{
    private int goldCount;
    private int decorationCount;
    private int recordPassScore;

    public Action? Changed { get; set; }

    public int GoldCount
    {
        get => goldCount;
        set => Count(ref goldCount, value);
    }
    public int DecorationCount
    {
        get => decorationCount;
        set => Count(ref decorationCount, value);
    }
    public int RecordPassScore
    {
        get => recordPassScore;
        set => Count(ref recordPassScore, value);
    }

    /// <summary>How often each <see cref="CardAid"/> was bought with coins, which drives the price of the next one.</summary>
    public int[] Bought { get; } = new int[CardAids.All.Length];

    /// <summary>How often each was used, also for an item.</summary>
    public int[] Used { get; } = new int[CardAids.All.Length];

    /// <summary>Cards of the whole layout: score and stars are measured by it.</summary>
    public int RecordSceneCardCount { get; set; }

    /// <summary>The stars of the score that the counters have shown.</summary>
    public int CurGetMaxStarCount { get; set; }

    /// <summary>Full combos so far.</summary>
    public int CombineRewardTotalCount
    {
        get;
        set => field = Math.Max(value, 0);
    }

    /// <summary>The streak: cards played since the last turn of the stock.</summary>
    public int OnceCombineTotalCount
    {
        get;
        set => field = Math.Max(value, 0);
    }

    public int TicketCount
    {
        get;
        set => field = Math.Max(value, 0);
    }

    /// <summary>Whether the player watched the video that adds to a win.</summary>
    public bool IsShowRewardedVideo { get; set; }

    /// <summary>Coins paid for aids.</summary>
    public int CardPassUseGold { get; set; }
    public int CookingCount { get; set; }
    public int DollarCount { get; set; }
    public int LightningClearHandCardCount { get; set; }

    /// <summary>Sets the totals to 0 without a word to <see cref="Changed"/>; the deal then sets what a level begins with.</summary>
    internal void Clear()
    {
        goldCount = decorationCount = recordPassScore = 0;
        CombineRewardTotalCount = OnceCombineTotalCount = TicketCount = CurGetMaxStarCount = 0;
        Array.Clear(Bought);
        Array.Clear(Used);
        CardPassUseGold = CookingCount = DollarCount = LightningClearHandCardCount = 0;
        IsShowRewardedVideo = false;
    }

    /// <summary>
    /// Takes over the counts that an undo gives back whole. Of coins, score and dollars it takes away what the action has brought:
    /// gifts stay, as purchases do.
    /// </summary>
    internal void TakeOver(CardPassTempData other)
    {
        CombineRewardTotalCount = other.CombineRewardTotalCount;
        OnceCombineTotalCount = other.OnceCombineTotalCount;
        CookingCount = other.CookingCount;
        LightningClearHandCardCount = other.LightningClearHandCardCount;
    }

    private void Count(ref int field, int value)
    {
        field = Math.Max(value, 0);
        Changed?.Invoke();
    }
}
