namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class WorkContainer
{
    public Employee WorkEmployee => employee;

    public bool IsIdle => works.Count == 0 && CurWork is not { IsDoing: true };
}
