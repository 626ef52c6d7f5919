namespace Game.Store;

/// <summary>The kinds of card: big ones have a panel of their own.</summary>
public enum UIStoreItemType
{
    Big = 0,
    Small = 1,
    RV = 2,
    RemoveAd = 3,
}
