namespace Game.Frame;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ItemFragmentSubSystem
{
    private static readonly Dictionary<int, int> fragment2Item = new()
    {
        [ResourceId.fragment_quick_helper] = ResourceId.quick_helper,
        [ResourceId.fragment_double_price] = ResourceId.double_price,
        [ResourceId.fragment_instant_cook] = ResourceId.instant_cook,
        [ResourceId.fragment_combo_helper] = ResourceId.combo_helper,
    };

    public void ReLoadConfig() => cfgList = null;

    public bool IsFragment(int id) => fragment2Item.ContainsKey(id);

    /// <summary>The one booster that so many pieces make, or null.</summary>
    public ItemData? Fragment2Item(int id, int count) =>
        fragment2Item.TryGetValue(id, out var booster) && count >= GetFragment2ItemCost(id) ? new ItemData(booster, 1) : null;

    /// <summary>Whether the player has enough for one booster.</summary>
    public bool CosumeFragment2Item(int id) => Fragment2Item(id, UserData.Instance.GetRes(id)) is not null;
}
