namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class HotelBaseComponent
{
    public int AreaId => BaseAreaId;

    public IReadOnlyList<int> RelateID => Tool.RelateID;
}
