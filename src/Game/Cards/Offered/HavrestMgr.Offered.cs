namespace Game.Cards.Map;

// Nothing in the game itself listens to the harvest's tick: it is for tables, scripts, partners and the developer menu.
public sealed partial class HavrestMgr
{
    /// <summary>Calls the listener at once, and then every second.</summary>
    public void AddHavrestTickEvent(Action<long> listener)
    {
        OnHarvestTick += listener;
        RefreshGrowUpDCTimer();
    }

    public void RemoveHavrestTickEvent(Action<long> listener) => OnHarvestTick -= listener;

    public void ClearHavrestTickEvent() => OnHarvestTick = null;
}
