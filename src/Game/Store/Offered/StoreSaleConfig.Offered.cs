namespace Game.Store;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class StoreSaleConfig
{
    /// <summary>The kind of a sale that is on, else Normal.</summary>
    public StoreSaleGemType StoreSaleType => GetStoreSaleType(ignoreEndTime: false);

    public StoreSaleGemType GetStoreSaleType(bool ignoreEndTime) =>
        (ignoreEndTime ? HasBegun : IsOn) ? Kind : StoreSaleGemType.Normal;
}
