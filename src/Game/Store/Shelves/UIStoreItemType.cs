namespace Game.Store;

/// <summary>The kinds of card, in the order in which they stand.</summary>
public enum UIStoreItemType
{
    Big = 0,
    Small = 1,
    RV = 2,
    RemoveAd = 3,
}
