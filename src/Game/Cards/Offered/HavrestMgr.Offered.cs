namespace Game.Cards.Map;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HavrestMgr
{
    public void ClearHavrestTickEvent() => OnHarvestTick = null;
}
