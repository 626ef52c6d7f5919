namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIList<T1, T2>
{
    /// <summary>Appends to the data; they get their slots with the next <see cref="SetDatas"/>.</summary>
    public void AddDataRange(IEnumerable<T2> more) => datas?.AddRange(more);

    /// <summary>Fills the items anew after their entries changed.</summary>
    public void ApplyData()
    {
        for (var i = 0; i < Count; i++)
            slots[i].GetItem()?.ReUse(datas![i]);
    }

    public bool GetSelectedData([MaybeNullWhen(false)] out T2 data)
    {
        var has = selected >= 0 && selected < datas?.Count;
        data = has ? datas![selected] : default;
        return has;
    }
}
