using Engine;
using Game.Frame;
using Game.UI;

namespace Game.Store;

/// <summary>Shows what a purchase holds.</summary>
public static class GoodsList
{
    /// <summary>
    /// A copy of the list's first child for each of the goods. That child has an "Icon" and an "Amount", as the piece RewardSlot
    /// does.
    /// </summary>
    public static void Fill(GameObject list, IReadOnlyList<Reward> goods) => CommonUtils.FillList(list, goods.Count, (i, slot) =>
        {
            var item = goods[i].Item.Id;
            var count = goods[i].Count;
            CommonUtils.ShowReward(slot, "Icon", "Amount", item, count > 1 ? CommonUtils.RewardText(item, count) : "");
        });

    /// <summary>The coins, which a window shows in a place of their own, and the rest.</summary>
    internal static (int Coins, List<Reward> Others) SplitCoins(List<Reward> goods) =>
        (
            goods.Find(static each => each.Item.Id == ResourceId.Gold).Count,
            goods.FindAll(static each => each.Item.Id != ResourceId.Gold)
        );
}
