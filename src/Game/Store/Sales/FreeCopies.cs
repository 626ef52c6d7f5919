/*
 * Holds what a running free-copies sale promises at one moment, and writes it as text that can be
 * read back, so a purchase can still be honoured after the sale ends.
 */
using System.Globalization;

namespace Game.Store;

/// <summary>The free copies of one sale: how many for how many purchases.</summary>
internal sealed record FreeCopies(string Run, int Needed, int Copies)
{
    public static FreeCopies? Of(StoreSaleConfig? sale) =>
        sale is { IsOn: true, Kind: StoreSaleGemType.BuyGetFree }
            ? new(sale.StoreSaleInsId, sale.StoreSaleData1, sale.StoreSaleData2)
            : null;

    public static FreeCopies? Read(string[] texts) =>
        texts is [var run, var needed, var copies]
        && int.TryParse(needed, CultureInfo.InvariantCulture, out var purchases)
        && int.TryParse(copies, CultureInfo.InvariantCulture, out var free)
            ? new(Uri.UnescapeDataString(run), purchases, free)
            : null;

    /// <summary>
    /// Escaping keeps a comma in the run from adding a fourth part, which Read would refuse: "a,b"
    /// with 3 and 1 becomes "a%2Cb,3,1".
    /// </summary>
    public string Write() => $"{Uri.EscapeDataString(Run)},{Needed},{Copies}";
}
