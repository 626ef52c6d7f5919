namespace Game.Tasks;

public sealed partial class CardTaskDataModle
{
    /// <summary>Nothing to do: the table is read by <see cref="InitConfigPre"/>.</summary>
    public void Init() { }

    /// <summary>Nothing to do: the table stays.</summary>
    public void Destory() { }
}
