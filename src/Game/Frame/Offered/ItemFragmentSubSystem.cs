using Engine;
using Game.Config;
using Sdk.Core;

namespace Game.Frame;

/// <summary>
/// Pieces of boosters: how many make a whole one, and which of them a box holds. This class only answers; the caller pays and
/// grants.
/// </summary>
public sealed class ItemFragmentSubSystem : GlobalSystem<ItemFragmentSubSystem>, IInitable
{
    private static readonly Dictionary<int, int> fragment2Item = new()
    {
        [ResourceId.fragment_quick_helper] = ResourceId.quick_helper,
        [ResourceId.fragment_double_price] = ResourceId.double_price,
        [ResourceId.fragment_instant_cook] = ResourceId.instant_cook,
        [ResourceId.fragment_combo_helper] = ResourceId.combo_helper,
    };

    private List<TableFragment>? cfgList;

    // Read at the first question, so that the start does not wait for it.
    private List<TableFragment> Rows => cfgList ??= TableManager.Instance.GetTable<TableFragment>();

    public void Init() { }

    public void Release() { }

    public bool WillRandomFragment(ItemData itemData) => itemData.id == ResourceId.fragment_box;

    /// <summary>
    /// Turns a box into pieces of one kind, as many as there were boxes. Anything else is returned unchanged, and so is a box
    /// while no kind has a weight.
    /// </summary>
    public ItemData Random(ItemData itemData)
    {
        if (!WillRandomFragment(itemData))
            return itemData;
        var kinds = Rows.FindAll(static row => row.weight > 0);
        return kinds.Count == 0
            ? itemData
            : new ItemData(kinds[Utils.RandomByWeight(kinds.ConvertAll(static row => row.weight))].id, itemData.count);
    }

    /// <summary>The pieces of this kind that make one booster.</summary>
    public int GetFragment2ItemCost(int id)
    {
        if (Rows.Find(row => row.id == id) is { } row)
            return row.compose;
        Log.Error($"{nameof(ItemFragmentSubSystem)}.GetFragment2ItemCost, cannot find fragment config, id = {id}");
        return 1;
    }

    public void ReLoadConfig() => cfgList = null;

    public bool IsFragment(int id) => fragment2Item.ContainsKey(id);

    /// <summary>The one booster that so many pieces make, or null.</summary>
    public ItemData? Fragment2Item(int id, int count) =>
        fragment2Item.TryGetValue(id, out var booster) && count >= GetFragment2ItemCost(id) ? new ItemData(booster, 1) : null;

    /// <summary>Whether the player has enough for one booster.</summary>
    public bool CosumeFragment2Item(int id) => Fragment2Item(id, UserData.Instance.GetRes(id)) is not null;
}
