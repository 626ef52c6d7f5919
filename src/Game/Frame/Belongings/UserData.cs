using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Config;
using Sdk.Storage;

namespace Game.Frame;

/// <summary>
/// All countable things that the player owns, by resource id. A resource without a keeper is a plain counter in the save.
/// </summary>
public sealed partial class UserData : GlobalSystem<UserData>
{
    private readonly Dictionary<int, ResourceKeeper> keepers = new(Sockets.Instance.Keepers);

    private static StorageHotel Hotel => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>Registers the keeper of a resource after the start, for ids that stand in a table.</summary>
    public void Keep(int resourceId, ResourceKeeper keeper) => keepers[resourceId] = keeper;

    public ResourceKeeper? KeeperOf(int resourceId) => keepers.GetValueOrDefault(resourceId);

    /// <summary>Finds the keeper of a resource that has none registered. Null: it is a plain counter.</summary>
    public Func<int, ResourceKeeper?> OtherKeepers { get; set; } = static _ => null;

    public int GetRes(int resourceId) =>
        Owner(resourceId) is { } keeper ? keeper.Get()
        : Hotel.BoostsData.TryGetValue(Key(resourceId), out var count) ? count
        : 0;

    public bool CanAfford(int id, int count) => GetRes(id) >= count;

    /// <summary>True when there is no cost.</summary>
    public bool CanAfford(ItemData? cost) => cost is null || CanAfford(cost.id, cost.count);

    /// <summary>True when she has enough for all costs together.</summary>
    public bool CanAfford(IEnumerable<ItemData> costList) =>
        costList.GroupBy(static cost => cost.id).All(same => CanAfford(same.Key, same.Sum(static cost => cost.count)));

    public void SetRes(int resourceId, int count)
    {
        if (Owner(resourceId) is { } keeper)
            keeper.Set(count);
        else
            Hotel.BoostsData[Key(resourceId)] = count;
    }

    /// <summary>The statistics are told only when there is a reason.</summary>
    public void AddRes(int resourceId, int count, ChangeReason? reason = null, bool disEvent = true)
    {
        if (Owner(resourceId)?.Add is { } add)
            add(count, reason, disEvent);
        else
            SetRes(resourceId, GetRes(resourceId) + count);
    }

    /// <summary>Spends what the player has, or nothing: false when it is not enough.</summary>
    public bool CosumeRes(int resourceId, int count, ChangeReason? reason = null, bool disEvent = true)
    {
        if (!CanAfford(resourceId, count))
            return false;
        if (Owner(resourceId)?.Spend is { } spend)
            spend(count, reason, disEvent);
        else
            SetRes(resourceId, GetRes(resourceId) - count);
        return true;
    }

    public bool CosumeRes(ItemData? cost, ChangeReason? reason = null) => cost is null || CosumeRes(cost.id, cost.count, reason);

    /// <summary>Spends all of it or nothing.</summary>
    public bool CosumeRes(IReadOnlyCollection<ItemData> costList, ChangeReason? reason = null)
    {
        if (!CanAfford(costList))
            return false;
        foreach (var cost in costList)
            CosumeRes(cost, reason);
        return true;
    }

    /// <summary>The picture of a resource; null for what is no item.</summary>
    public static Sprite? GetResourceIcon(int resourceId) =>
        QZ7Utils.GetItem(resourceId) is { } item ? Resources.Load<Sprite>(item.ItemIcon) : null;

    public static string GetResourceName(int resourceId) => Label.Translate($"UI_boost_name_{resourceId}");

    private ResourceKeeper? Owner(int resourceId) => KeeperOf(resourceId) ?? OtherKeepers(resourceId);

    private static string Key(int resourceId) => resourceId.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
