using Sdk.Core;

namespace Game.Frame;

/// <summary>The price of skipping a waiting time of so many minutes.</summary>
public sealed class TableTransport : TableBase
{
    public int id;

    /// <summary>The row holds from this many minutes on.</summary>
    public int minTime;

    /// <summary>The first minute for which it no longer holds.</summary>
    public int maxTime;
    public int resourceId;

    /// <summary>For each minute above the least.</summary>
    public float price;
    public float basePrice;

    public override int GetID() => id;
}
