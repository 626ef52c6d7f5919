namespace Game.Store;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SpecialPromotionModel
{
    public bool IsInShowTime() => Now <= End && !IsResting;

    public long GetExpireTimeInMillisecond() => End * 1000;
}
