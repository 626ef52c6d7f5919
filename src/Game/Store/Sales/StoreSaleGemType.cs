namespace Game.Store;

/// <summary>The kinds of sale. The store shows a second price and free copies; the others are only read and checked.</summary>
public enum StoreSaleGemType
{
    Normal = 0,
    HandselMultiples = 1,

    /// <summary>Data 2: the percent off; data 3: the row with the lower price.</summary>
    SecondDiscount = 2,

    /// <summary>Data 1: purchases needed; data 2: free copies.</summary>
    BuyGetFree = 3,
    BuyGetSpin = 4,
}
