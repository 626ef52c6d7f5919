namespace Game.Events.Season;

/// <summary>The lantern festival's event.</summary>
public static class SeasonMapCtrl60002
{
    public static SeasonEvent Instance => SeasonInstance.Lanterns.Ctrl;
}
