using Server.Calls;

namespace Server.Services;

/// <summary>Keeps the latest batches of events.</summary>
internal static class Analytics
{
    private const int KeptBytes = 4 << 20;

    // Counted for each row, so that the limit also works for many tiny batches.
    private const int RowBytes = 64;

    public static SSendEvents Keep(Call call, CSendEvents batch)
    {
        if (batch.BiEvents.Count == 0)
            return new();
        // Device ids are removed: they open accounts, and this table is often copied and read by people.
        foreach (var common in batch.BiEvents.Select(each => each.Common).OfType<BiEvent.Types.Common>())
            common.DeviceId = "";
        var total = (call.Db.Number($"SELECT max(total) FROM batches") ?? 0) + batch.CalculateSize() + RowBytes;
        call.Db.Run($"INSERT INTO batches VALUES ({total}, {call.Now}, {batch})");
        call.Db.Run($"DELETE FROM batches WHERE total <= {total - KeptBytes}");
        return new();
    }
}
