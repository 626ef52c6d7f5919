/*
 * Takes each world and map as present, so a fetch has nothing to load: it waits one frame, then
 * tells its listener it finished.
 */
using System.Collections;
using Game.Rooms;

namespace Game.Hotel;

/// <summary>What the world map asks of the downloads.</summary>
internal static class WorldFiles
{
    public static bool IsOffline => !Engine.Host.Device.IsOnline;

    public static bool HasWorld(int worldId) => true;

    public static bool HasMap(int mapId, bool checkHash) => true;

    public static IEnumerator Fetch(DownloadingListener listener, int id)
    {
        yield return null;
        listener.OnDownloadFinished();
    }
}
