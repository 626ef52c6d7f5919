using System.Globalization;

namespace Game.Store;

/// <summary>
/// What was asked for. It stays with the payment, because the player's group and the server's sales may have changed when that is
/// verified. The goods are those of another row than the price only in a sale.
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
