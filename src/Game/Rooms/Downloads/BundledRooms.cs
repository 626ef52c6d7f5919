using Sdk.Assets;

namespace Game.Rooms;

/// <summary>The rooms of the resource server. While it cannot be reached, the rooms that are on this computer.</summary>
public sealed class BundledRooms : IRoomSource
{
    private readonly ShippedRooms drawable = new();

    // Rooms found complete in this run. They stay so when the server reports a newer version, because the player may be in one.
    private readonly HashSet<int> ready = [];
    private readonly Dictionary<int, BundleUpdate> updates = [];

    public bool IsReachable => !VersionManager.Instance.OfflineMode;

    public bool Has(int roomId)
    {
        if (ready.Contains(roomId))
            return true;
        // While an update runs, its files are recorded already but not yet in use.
        if (updates.GetValueOrDefault(roomId) is { IsOver: false })
            return false;
        if (LevelResVisiter.Instance.GetRoomNeedDownloadRes(roomId) is not [] || !drawable.Has(roomId))
            return false;
        ready.Add(roomId);
        return true;
    }

    public void LoadList(Action<bool> onLoaded)
    {
        if (IsReachable)
            VersionManager.Instance.LoadVersionFile(onLoaded);
        else
            onLoaded(false);
    }

    public IEnumerable<float> Fetch(int roomId)
    {
        if (updates.GetValueOrDefault(roomId) is not { IsOver: false } update)
        {
            update = DownloadUtils.Start(LevelResVisiter.Instance.GetRoomNeedDownloadRes(roomId));
            updates[roomId] = update;
        }
        while (!update.IsOver)
            yield return update.Progress;
    }
}
