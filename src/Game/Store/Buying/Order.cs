using System.Globalization;

namespace Game.Store;

/// <summary>
/// The order of a purchase. It is kept with the payment, because the player's group and the server's sales may change before that
/// is verified. Only in a sale do the goods come from another row than the price.
/// </summary>
internal readonly record struct Order(int RowId, int GoodsRowId, string UserData, FreeCopies? Promise = null)
{
    public static Order Read(string text) =>
        text.Split('|', 3) is [var row, var terms, var userData]
        && terms.Split(',') is [var goods, .. var promise]
        && int.TryParse(row, CultureInfo.InvariantCulture, out var rowId)
        && int.TryParse(goods, CultureInfo.InvariantCulture, out var goodsId)
            ? new(rowId, goodsId, userData, FreeCopies.Read(promise))
            : new(0, 0, text);

    public string Write() => $"{RowId}|{GoodsRowId},{Promise?.Write()}|{UserData}";
}
