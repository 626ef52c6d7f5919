using System.Globalization;

namespace Game.Store;

/// <summary>
/// The order of a purchase. It is kept with the payment, because the player's group and the server's sales may change before that
/// is verified. Only in a sale do the goods come from another row than the price.
/// </summary>
internal readonly record struct Order(int RowId, int GoodsRowId, string UserData, FreeCopies? Promise = null)
{
    /// <summary>A text that <see cref="Write"/> has not written is the buyer's own, whole.</summary>
    public static Order Read(string text)
    {
        var plain = new Order(0, 0, text);
        if (text.Split('|', 3) is not [var row, var terms, var userData])
            return plain;
        var numbers = terms.Split(',');
        if (!int.TryParse(row, CultureInfo.InvariantCulture, out var rowId))
            return plain;
        if (!int.TryParse(numbers[0], CultureInfo.InvariantCulture, out var goodsRowId))
            return plain;
        return new(rowId, goodsRowId, userData, FreeCopies.Read(numbers[1..]));
    }

    /// <summary>"row|row of the goods,free copies|text of the buyer".</summary>
    public string Write() => $"{RowId}|{GoodsRowId},{Promise?.Write()}|{UserData}";
}
