using System.Collections;
using Engine;

namespace Game.Hotel;

public sealed partial class WorldMapController
{
    public int chapterId => worldId;

    /// <summary>Holds the map.</summary>
    public GameObject rootTrans => GetItem("Root");

    /// <summary>A routine that fills a new map a moment later.</summary>
    public static IEnumerator InitMap(WorldMapChapter map, int cid, int chooseMapId, bool showArrive)
    {
        yield return Wait.Seconds(0.1f);
        map.OnOpenWindow(cid, chooseMapId, showArrive);
    }
}
