using Sdk.Assets;

namespace Game.Rooms;

/// <summary>The rooms of the resource server, and while that cannot be asked, those that are here.</summary>
public sealed class BundledRooms : IRoomSource
{
    private readonly ShippedRooms drawable = new();

    // A room that the player may be standing in is not taken from her when the server is heard of again.
    private readonly HashSet<int> ready = [];
    private readonly Dictionary<int, BundleUpdate> updates = [];

    public bool IsReachable => !VersionManager.Instance.OfflineMode;

    public bool Has(int roomId)
    {
        if (ready.Contains(roomId))
            return true;
        // Its files are recorded a moment before they are in use.
        if (updates.GetValueOrDefault(roomId) is { IsOver: false })
            return false;
        return LevelResVisiter.Instance.GetRoomNeedDownloadRes(roomId) is [] && drawable.Has(roomId) && ready.Add(roomId);
    }

    public IEnumerable<float> Fetch(int roomId)
    {
        bool? isListed = null;
        VersionManager.Instance.LoadVersionFile(success => isListed = success);
        while (isListed is null)
            yield return 0;
        if (updates.GetValueOrDefault(roomId) is not { IsOver: false } update)
            update = updates[roomId] = DownloadUtils.Start(LevelResVisiter.Instance.GetRoomNeedDownloadRes(roomId));
        while (!update.IsOver)
            yield return update.Progress;
    }
}
