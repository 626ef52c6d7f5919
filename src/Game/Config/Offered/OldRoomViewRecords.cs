/*
 * Plain data holders for room views, without any logic. A CutOffsetCfg lists keyed positions, an
 * RV3RoomNodeCfg lists items that each carry offsets by text key, and RoomCfg keeps a camera
 * position and rotation.
 */
namespace Game.Config.RoomViews;

// Earlier forms of the view files, which no room of this game uses.

public sealed class CutOffsetCfg
{
    public List<CutOffsetItemCfg> items = [];
}

public sealed class CutOffsetItemCfg
{
    public string key = "";
    public Vector2 pos;
}

public class RoomNodeBaseCfg;

public sealed class RV3RoomNodeCfg : RoomNodeBaseCfg
{
    public long id;
    public List<Item> items = [];
    public int renderQueue;
    public string beizhu = "";

    public sealed class Item : ViewItemCfg
    {
        public bool isOld;
        /// <summary>
        /// Starts empty, and indexing an absent key throws, so TryGetValue suits optional keys.
        /// </summary>
        public Dictionary<string, Offset> offsets = [];

        public sealed class Offset
        {
            public int offsetX;
            public int offsetY;
        }
    }
}

public sealed class RoomCfg
{
    public const string PATH = "Export/Scene/Levels";

    public long id;
    public string name = "";
    public Vector3 cameraPosition;
    public Vector3 cameraRotation;
}
