using System.Globalization;
using Engine.UI;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>
/// One quality of a facility, now and at its next level. Those on the left are times, which are the better the shorter.
/// </summary>
public sealed record UpgradeGain(
    string Name,
    string Icon,
    bool IsLeft,
    (string Text, float Share) Now,
    (string Text, float Share) Next
)
{
    private static readonly Quality[] Qualities =
    [
        new("patience", static world => world.upgradePatienceImage, static row => row.Patience) { IsSeconds = true },
        new("price", static world => world.UpgradeCoinIconImage, static row => row.Cost.FirstOrDefault()),
        new("checkin_price", static world => world.upgradeCoinIconImage1, static row => row.Cost1.FirstOrDefault()),
        new("checkout_price", static world => world.upgradeCoinIconImage2, static row => row.Cost2.FirstOrDefault()),
        new("produce_time", static world => world.upgradeTimeCostImage, static row => row.TimeCost)
        {
            IsSeconds = true,
            Shrinks = true,
            When = static area => area.ShowTimeCost,
            IsForEachArea = true,
        },
        new("clean_time", static world => world.upgradeTimeCleanImage, static row => row.TimeClean)
        {
            IsSeconds = true,
            Shrinks = true,
        },
        new("slot", static world => world.upgradeSlotImage, static row => row.Slots) { When = static area => area.ShowOutput },
        new("time", static world => world.upgradeTimeCostImage, static row => row.TimeLast)
        {
            IsSeconds = true,
            When = static area => area.ShowTimeLast,
        },
        new("count", static world => world.upgradeCountImage, static row => row.ToolCount),
        new("love", static world => world.upgradeLoveImage, static row => row.LoveBonus) { When = static area => area.ShowLove },
    ];

    /// <summary>The qualities that a facility of the prepared map has, or will have.</summary>
    public static IEnumerable<UpgradeGain> Of(HotelUpgradeModel model, int id)
    {
        if (
            HotelUtils.GetWorldCfg(ClientMgr.Instance.CurWorldId) is not { } world
            || model.GetUpgradeLstByID(id) is not { } levels
            || model.GetConfigByID(id) is not { } now
            || model.GetNextConfigByID(id) is not { } next
        )
            return [];
        var areas = HotelConfigManager.Instance.ToolsAreaConfigs.Where(area => area.Id == id);
        var first = levels.MinBy(static row => row.Level)!;
        var last = model.GetMaxConfig(id)!;
        return Qualities
            .SelectMany(quality => Enumerable.Repeat(quality, Rows(quality)))
            .Select(quality => new UpgradeGain(
                $"UI_attribute_{quality.Name}",
                quality.Icon(world),
                quality.Shrinks,
                quality.At(now, first, last),
                quality.At(next, first, last)
            ));

        int Rows(Quality quality)
        {
            if (quality.Value(now) == 0 && quality.Value(next) == 0)
                return 0;
            var count = quality.When is null ? 1 : areas.Count(quality.When);
            return quality.IsForEachArea ? count : Math.Min(count, 1);
        }
    }

    private sealed record Quality(string Name, Func<HotelWorldConfig, string> Icon, Func<HotelUpgradeConfig, float> Value)
    {
        public bool IsSeconds { get; init; }

        public bool Shrinks { get; init; }

        public Func<ToolsAreaConfig, bool>? When { get; init; }

        /// <summary>It stands there once for each area that it holds for.</summary>
        public bool IsForEachArea { get; init; }

        /// <summary>The value at a level, and how full its bar is. At the last level it is full.</summary>
        public (string Text, float Share) At(HotelUpgradeConfig row, HotelUpgradeConfig first, HotelUpgradeConfig last)
        {
            var value = Value(row);
            var unit = IsSeconds ? Label.Translate("UI_common_time_second") : "";
            var whole = Shrinks ? Value(first) : Value(last);
            // The bar of a value that shrinks lacks what the value has still to lose.
            var stillToLose = value - Value(last);
            var part = Shrinks ? whole - stillToLose : value;
            return (value.ToString(CultureInfo.InvariantCulture) + unit, whole > 0 ? part / whole : 1);
        }
    }
}
