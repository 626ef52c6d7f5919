using System.Globalization;
using Engine;
using Engine.UI;
using Game.Config;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Frame;
using Sdk.Network;
using Sdk.Plugins;

namespace Game.UI;

// How rewards, goods and levels are displayed.
public static partial class CommonUtils
{
    private static IAPManager Purchases => SDK.GetInstance().iapManager;

    /// <summary>Writes a price in coins, short and in its colour.</summary>
    public static void ShowCoinPrice(Label label, int coins) =>
        PriceLabel.Show(label, GetFitableGoldFormat(coins), UserData.Instance.GetRes(ResourceId.Gold) >= coins);

    /// <summary>Shows a reward on a RewardSlot piece, or any node with an "Icon" and an "Amount".</summary>
    public static void ShowReward(GameObject slot, Reward reward) =>
        ShowReward(slot, "Icon", "Amount", reward.Item.Id, reward.Count);

    /// <summary>The same on a cell whose picture and label have other names.</summary>
    public static void ShowReward(GameObject cell, string icon, string amount, int itemId, int count) =>
        ShowReward(cell, icon, amount, itemId, RewardText(itemId, count));

    /// <summary>The same with the amount written in another way.</summary>
    public static void ShowReward(GameObject cell, string icon, string amount, int itemId, string text)
    {
        ShowItemIcon(cell.Find<Image>(icon)!, itemId);
        cell.Find<Label>(amount)!.Text = text;
    }

    /// <summary>Shows the picture of an item; an unknown one has none.</summary>
    public static void ShowItemIcon(Image icon, int itemId)
    {
        var item = QZ7Utils.GetItem(itemId);
        icon.Enabled = item is not null;
        if (item is null)
            icon.Sprite = null;
        else
            icon.Show(item.ItemIcon);
    }

    /// <summary>Lays a list of reward cards out in rows of up to six, as large as its place allows.</summary>
    public static void ArrangeRewards(GameObject list, int count)
    {
        if (count < 1 || list.Get<GridLayout>() is not { } grid)
            return;
        var rows = (count + 5) / 6;
        grid.Columns = (count + rows - 1) / rows;
        var needed = new Vector2(grid.Columns, rows) * (grid.Cell + grid.Spacing) - grid.Spacing;
        var room = list.Size / needed;
        list.Scale = new Vector2(Math.Min(1.2f, Math.Min(room.X, room.Y)));
    }

    /// <summary>How a reward reads wherever there is no other form: "x1400"; "30m" for what lasts.</summary>
    public static string RewardText(int itemId, int count) =>
        LastsSeconds(itemId) ? GetInfinityEnergyNumText(count) : GetItemText(itemId, count);

    /// <summary>The same on the cards of rewards and beside tasks, which show the count as the table has it: "1400".</summary>
    public static string CardText(int itemId, int count) =>
        LastsSeconds(itemId) ? GetInfinityEnergyNumText(count) : count.ToString(CultureInfo.InvariantCulture);

    /// <summary>"x1400", whatever the item is.</summary>
    public static string GetItemText(int itemId, int itemCount) => $"x{itemCount}";

    /// <summary>The plain number; a time for endless energy, which counts seconds.</summary>
    public static string GetItemNumText(int itemId, int num) =>
        IsEndless(itemId) ? GetInfinityEnergyNumText(num) : num.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The price of a row of the shop, as the store writes it, else in the table's dollars; "" when the player's group has no such
    /// row.
    /// </summary>
    public static string GetLocalizedPriceString(int shopId) =>
        GetLocalizedPriceString(HotelConfigManager.Instance.GetShopConfig(shopId));

    public static string GetLocalizedPriceString(Shop? item)
    {
        if (item is null)
            return "";
        var product = Purchases
            .GetAllProductInfo()
            ?.FirstOrDefault(product => product.definition.storeSpecificId == item.Product_id);
        return product?.metadata?.localizedPriceString ?? string.Create(CultureInfo.InvariantCulture, $"${item.Price}");
    }

    public static bool HasProduct(Shop? item) => item is not null && Purchases.HasOwnedProduct(item.Product_id);

    public static int GetLevelIndex(int levelid) => levelid % 1000;

    private static bool LastsSeconds(int itemId) =>
        TypeOf(itemId)
            is eBoosterType.EnergyInfinite
                or (>= eBoosterType.InfinityFlyShoes and <= eBoosterType.InfinityDoublecoins);

    private static bool IsEndless(int itemId) => TypeOf(itemId) == eBoosterType.EnergyInfinite;

    private static eBoosterType? TypeOf(int itemId) => (eBoosterType?)QZ7Utils.GetItem(itemId)?.ItemType;
}
