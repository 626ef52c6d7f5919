namespace Sdk.Plugins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial record ProductInfo
{
    public static List<ProductInfo> DecodeMany(string[]? str, int startIndex) =>
        [.. (str ?? []).Skip(startIndex).Chunk(Length).Select(static texts => Decode(texts, 0)).OfType<ProductInfo>()];
}
