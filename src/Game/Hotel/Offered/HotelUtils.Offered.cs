using Engine;
using Game.Common;
using Game.Config;
using Sdk.Assets;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class HotelUtils
{
    /// <summary>The label that rises from a guest who pays.</summary>
    public static GameObject? GetCommonText() => ResourcesManager.Instance.LoadResource<GameObject>("UI/HotelUI/CommonText");

    public static bool IsCurrencyType(eBoosterType type) => type is >= eBoosterType.Diamond and <= eBoosterType.EnergyInfinite;

    /// <summary>A shuffled copy.</summary>
    public static List<T> RandomSortList<T>(IEnumerable<T> source)
    {
        List<T> copy = [.. source];
        IListExtensions.Shuffle(copy);
        return copy;
    }
}
