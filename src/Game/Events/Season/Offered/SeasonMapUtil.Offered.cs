using Engine;

namespace Game.Events.Season;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SeasonMapUtil
{
    public bool CheckSeasonWindowIsOpen() => Map is { SeasonMapOpenState: true };

    public GameObject? FindMapGoldImg() => Map?.FindGoldImg();

    public GameObject? FindHelpBtn() => Map?.FindHelpBtn();
}
