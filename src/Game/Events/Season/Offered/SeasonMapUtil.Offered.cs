/*
 * Answers for the map window, giving false or null while there is none.
 */
using Engine;

namespace Game.Events.Season;

public sealed partial class SeasonMapUtil
{
    /// <summary>
    /// A window that exists but has been taken down also gives false.
    /// </summary>
    public bool CheckSeasonWindowIsOpen() => Map is { SeasonMapOpenState: true };

    public GameObject? FindMapGoldImg() => Map?.FindGoldImg();

    public GameObject? FindHelpBtn() => Map?.FindHelpBtn();
}
