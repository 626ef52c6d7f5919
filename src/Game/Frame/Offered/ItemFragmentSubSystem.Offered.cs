namespace Game.Frame;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ItemFragmentSubSystem
{
    public void ReLoadConfig() => cfgList = null;

    public bool IsFragment(int id) => fragment2Item.ContainsKey(id);

    /// <summary>Whether the player has enough for one booster.</summary>
    public bool CosumeFragment2Item(int id) => Fragment2Item(id, UserData.Instance.GetRes(id)) is not null;
}
