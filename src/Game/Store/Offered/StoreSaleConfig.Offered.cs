namespace Game.Store;

public sealed partial class StoreSaleConfig
{
    /// <summary>The kind of a sale that is on, else Normal.</summary>
    public StoreSaleGemType StoreSaleType => GetStoreSaleType(ignoreEndTime: false);

    public StoreSaleGemType GetStoreSaleType(bool ignoreEndTime) =>
        (ignoreEndTime ? HasBegun : IsOn) ? Kind : StoreSaleGemType.Normal;
}
