using System.Globalization;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Config;
using Sdk.Storage;

namespace Game.Frame;

/// <summary>All countable things that the player owns, by resource id.</summary>
public sealed partial class UserData : GlobalSystem<UserData>
{
    private static StorageHotel Hotel => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>The keeper of an item that nobody has registered one for; null for what is no item. The hotel sets it.</summary>
    public Func<int, ResourceKeeper?> ItemKeeper { get; set; } = static _ => null;

    public int GetRes(int resourceId) => KeeperOf(resourceId).Get();

    public bool CanAfford(int id, int count) => GetRes(id) >= count;

    /// <summary>True when there is no cost.</summary>
    public bool CanAfford(ItemData? cost) => cost is null || CanAfford(cost.id, cost.count);

    /// <summary>True when she has enough for each cost: <see cref="ItemData.MergeList"/> first adds up those of one kind.</summary>
    public bool CanAfford(IEnumerable<ItemData> costList) => costList.All(CanAfford);

    public void SetRes(int resourceId, int count) => KeeperOf(resourceId).Set(count);

    /// <summary>
    /// The reason is for the hotel game's statistics. A change that the card game's statistics need goes through <c>Gifts</c> or
    /// <c>CardPlayerModle</c>.
    /// </summary>
    public void AddRes(int resourceId, int count, HotelChangeReason? reason = null, bool disEvent = true) =>
        KeeperOf(resourceId).Add(count, reason, disEvent);

    /// <summary>
    /// Spends what the player has, or nothing: false when it is not enough. Unlimited energy is no price: it only runs out.
    /// </summary>
    public bool CosumeRes(int resourceId, int count, HotelChangeReason? reason = null, bool disEvent = true)
    {
        if (!CanAfford(resourceId, count))
            return false;
        if (resourceId != ResourceId.infinity_energy)
            KeeperOf(resourceId).Spend(count, reason, disEvent);
        return true;
    }

    public bool CosumeRes(ItemData? cost, HotelChangeReason? reason = null) =>
        cost is null || CosumeRes(cost.id, cost.count, reason);

    /// <summary>Spends one cost after the other. Ask <see cref="CanAfford(IEnumerable{ItemData})"/> first.</summary>
    public void CosumeRes(IEnumerable<ItemData> costList, HotelChangeReason? reason = null)
    {
        foreach (var cost in costList)
            CosumeRes(cost, reason);
    }

    /// <summary>The picture of a resource; null for what is no item.</summary>
    public Sprite? GetResourceIcon(int resourceId) =>
        QZ7Utils.GetItem(resourceId) is { } item ? Resources.Load<Sprite>(item.ItemIcon) : null;

    public string GetResourceName(int resourceId) => Label.Translate($"UI_boost_name_{resourceId}");

    private ResourceKeeper KeeperOf(int resourceId) =>
        Keepers.Of(resourceId) ?? ItemKeeper(resourceId) ?? Counter(resourceId.ToString(CultureInfo.InvariantCulture));

    private static ResourceKeeper Counter(string key) =>
        new(() => Hotel.BoostsData.GetValueOrDefault(key), count => Hotel.BoostsData[key] = count);
}
