/*
 * Cuts a flat array of texts, from a start index on, into runs of Length texts and decodes each
 * into a product; runs that decode to null are dropped, and a null array gives an empty list.
 */
namespace Sdk.Plugins;

public sealed partial record ProductInfo
{
    public static List<ProductInfo> DecodeMany(string[]? str, int startIndex) =>
        [.. (str ?? []).Skip(startIndex).Chunk(Length).Select(static texts => Decode(texts, 0)).OfType<ProductInfo>()];
}
