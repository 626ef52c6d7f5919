/*
 * Leads to the regatta's event, asking SeasonInstance at each access.
 */
namespace Game.Events.Season;

/// <summary>The regatta's event.</summary>
public static class SeasonMapCtrl
{
    public static SeasonEvent Instance => SeasonInstance.Regatta.Ctrl;
}
