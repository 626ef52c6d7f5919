namespace Game.Cards.Map;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardPassMapModle
{
    /// <summary>Opens a map that is still locked: the current one is finished then.</summary>
    public void OpenNextMapId(int mapId)
    {
        if (GetCardPassMapConfigByMapId(mapId) is null || MapOf(mapId) is not { MapState: (int)CardPassMapState.Lock } next)
            return;
        Current.MapState = (int)CardPassMapState.Complete;
        next.MapState = (int)CardPassMapState.Running;
    }
}
