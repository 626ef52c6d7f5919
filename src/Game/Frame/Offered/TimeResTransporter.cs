using Sdk.Core;

namespace Game.Frame;

/// <summary>Turns a waiting time into the price of skipping it.</summary>
public sealed class TimeResTransporter : Singletion<TimeResTransporter>
{
    private List<TableTransport> configList = [];

    /// <summary>The price for that many milliseconds; null when the table has none for them.</summary>
    public ItemData? ConvertTime(ulong time)
    {
        if (configList.Count == 0)
            configList = TableManager.Instance.GetTable<TableTransport>();
        var minutes = time / 1000f / 60;
        return configList.Find(row => row.minTime <= minutes && minutes < row.maxTime) is { } row
            ? new ItemData(row.resourceId, (int)MathF.Ceiling(row.basePrice + row.price * (minutes - row.minTime)))
            : null;
    }
}
