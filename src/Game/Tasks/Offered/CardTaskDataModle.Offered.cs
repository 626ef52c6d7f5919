namespace Game.Tasks;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardTaskDataModle
{
    /// <summary>Nothing to do: the table is read by <see cref="InitConfigPre"/>.</summary>
    public void Init() { }

    /// <summary>Nothing to do: the table stays.</summary>
    public void Destory() { }
}
