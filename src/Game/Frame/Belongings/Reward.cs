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

    /// <summary>
    /// Whether an entry has both numbers, but names no item or none of it: a slip that would cost the player her reward.
    /// </summary>
    public static bool IsUnpayable(string entry) =>
        Numbers(entry) is (var id, var count) && (count < 1 || QZ7Utils.GetItem(id) is null);

    /// <summary>The card game's coins among them.</summary>
    public static int CoinsOf(IEnumerable<Reward> rewards) =>
        rewards.Where(static each => each.Item.Id == ResourceId.Gold).Sum(static each => each.Count);

    private static Reward? Read(string entry) =>
        Numbers(entry) is (var id, var count) && QZ7Utils.GetItem(id) is { } item ? new Reward(item, count) : null;

    private static (int Id, int Count)? Numbers(string entry) =>
        entry.Split('|') is [var id, var count]
        && int.TryParse(id, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
        && int.TryParse(count, NumberStyles.Integer, CultureInfo.InvariantCulture, out var amount)
            ? (number, amount)
            : null;
}
