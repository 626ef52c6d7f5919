using System.Globalization;
using Engine;

namespace Game.Frame;

/// <summary>
/// An amount of one resource: a price, a reward, a gift. Tables write it as "id,count", and those of the slot machine as
/// "id|count". Other lists of "id|count" are read by <see cref="Reward"/>.
/// </summary>
public sealed class ItemData(int id, int count)
{
    /// <summary>One of <see cref="ResourceId"/>, or another item; 0 for nothing.</summary>
    public int id { get; set; } = id;

    public int count { get; set; } = count;

    /// <summary>Reads "id,count". What is no number counts as 0; an empty text or "0" is nothing.</summary>
    public static ItemData Parse(string? cfg, char separator = ',')
    {
        if (cfg is null or "" or "0")
            return new ItemData(0, 0);
        if (cfg.Split(separator) is [var id, var count, ..])
            return new ItemData(Number(id), Number(count));
        Log.Warning($"'{cfg}' is no item and number");
        return new ItemData(0, 0);
    }

    /// <summary>Reads "id,count;id,count".</summary>
    public static List<ItemData> ParseList(string cfg, char listSeparator = ';', char itemSeparator = ',') =>
        [.. cfg.Split(listSeparator).Select(item => Parse(item, itemSeparator))];

    /// <summary>
    /// One record for each id, with all its counts added up. The first record of the id is changed and used for it.
    /// </summary>
    public static List<ItemData> MergeList(IEnumerable<ItemData> list)
    {
        var merged = new List<ItemData>();
        foreach (var item in list)
        {
            if (merged.Find(first => first.id == item.id) is { } same)
                same.count += item.count;
            else
                merged.Add(item);
        }
        return merged;
    }

    /// <summary>
    /// How the cells of <c>UIItemData</c> write an amount, and only they: "1,250"; endless energy counts in days, hours or minutes.
    /// Every other count in the game has plain digits.
    /// </summary>
    public static string GetValueTextFormat(ItemData data) =>
        data.id == ResourceId.infinity_energy
            ? TimeUtils.GetTimeString(data.count, shortStr: true)
            : data.count.ToString("N0", CultureInfo.InvariantCulture);

    private static int Number(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
