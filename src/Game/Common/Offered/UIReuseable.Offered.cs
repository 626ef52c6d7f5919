namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIReuseable
{
    /// <summary>Forgets the children that wait; they stay where they are.</summary>
    public static void ClearPool() => Spare.Instance.Cells.Clear();
}
