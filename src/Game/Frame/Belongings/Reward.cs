using System.Globalization;
using Engine;
using Game.Config;
using Game.Config.General;

namespace Game.Frame;

/// <summary>One entry of a reward list: a known item and how many of it.</summary>
public readonly record struct Reward(HotelItemConfig Item, int Count)
{
    /// <summary>Reads "id|count" entries. What names no item or no number is logged and left out.</summary>
    public static List<Reward> Parse(IEnumerable<string> entries)
    {
        var rewards = new List<Reward>();
        foreach (var entry in entries)
            if (Read(entry) is { } reward)
                rewards.Add(reward);
            else
                Log.Warning($"'{entry}' is no reward");
        return rewards;
    }

    /// <summary>Whether an "id|count" entry names an item, and at least one of it.</summary>
    public static bool IsPayable(string entry) => Read(entry) is { Count: > 0 };

    private static Reward? Read(string entry) =>
        entry.Split('|') is [var id, var count]
        && int.TryParse(id, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
        && int.TryParse(count, NumberStyles.Integer, CultureInfo.InvariantCulture, out var amount)
        && QZ7Utils.GetItem(number) is { } item
            ? new Reward(item, amount)
            : null;
}
