/*
 * Answers by item id, mostly by handing the question on to Goods unchanged.
 */
namespace Game.Hotel;

public sealed partial class HotelUpgradeModel
{
    /// <summary>
    /// An id without an item fails the pattern, so it counts as not at the maximum.
    /// </summary>
    public bool IsMaxLevel(int id) => GetUpgradeItemByID(id) is { IsMax: true };

    public int GetItemLevelByID(int itemID) => Goods.GetItemLevelByID(itemID);

    public IReadOnlyList<int> GetItemPrice(int itemID) => Goods.GetItemPrice(itemID);

    public int GetLoveValue(int id, int level) => Goods.GetLoveValue(id, level);

    public int GetLoveValue(int id) => Goods.GetLoveValue(id);

    public float GetTimeCost(int id) => Goods.GetTimeCost(id);

    public string GetCombineImage(int id) => Goods.GetCombineImage(id);
}
