namespace Game.Cards.Map;

// Nothing in the game itself listens to the harvest's tick: it is for tables, scripts, partners and the developer menu.
public sealed partial class HavrestMgr
{
    private Action<long>? OnHarvestTick;

    /// <summary>The tick reaches its listeners only while this is set.</summary>
    public bool mStartTick { get; set; }

    /// <summary>Tells the listeners how many milliseconds are left.</summary>
    public void RefreshGrowUpDCTimer()
    {
        if (mStartTick)
            OnHarvestTick?.Invoke(GetHarvestCD());
    }

    /// <summary>Calls the listener at once, and then every second.</summary>
    public void AddHavrestTickEvent(Action<long> listener)
    {
        OnHarvestTick += listener;
        RefreshGrowUpDCTimer();
    }

    public void RemoveHavrestTickEvent(Action<long> listener) => OnHarvestTick -= listener;

    public void ClearHavrestTickEvent() => OnHarvestTick = null;
}
