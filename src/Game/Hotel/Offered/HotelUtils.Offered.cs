using Engine;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Config.Levels;
using Game.UI;
using Sdk.Assets;

namespace Game.Hotel;

public static partial class HotelUtils
{
    /// <summary>As <see cref="CardPassModle.IsReached"/>, but what lies behind a level that the table has lost is shut.</summary>
    public static bool IsArrivedLevel(int levelId)
    {
        var levels = QZ7CfgCardPassConfigManager.Instance.CardPassConfigList;
        var last = Math.Min(CardPassModle.GetNormalPassFinalLevel(), levels.Count) - 1;
        if (last < 0)
            return false;
        var reached = levels[Math.Clamp(CardPassModle.LevelsWon, 0, last)];
        return reached.Id >= levelId;
    }

    public static bool IsLocalConfigValid(string? timeout) => CommonUtils.IsLocalConfigValid(timeout);

    /// <summary>The game file's setting decides; <paramref name="CdTime"/> is ignored.</summary>
    public static bool IsLocalConfigValid(string? timeout, int CdTime) => IsLocalConfigValid(timeout);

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
