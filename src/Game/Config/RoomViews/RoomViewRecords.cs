// The records of a room's view files. Each member is the key of the same name.

namespace Game.Config.RoomViews;

/// <summary>A view file: its places.</summary>
public class ViewCfg<TNode>
{
    public List<TNode> nodes = [];
}

/// <summary>The part of a view file for one place.</summary>
public class ViewNodeCfg<TItem>
    where TItem : ViewItemCfg
{
    public long id;
    public List<TItem> items = [];
}

/// <summary>The part of a view file for one design.</summary>
public class ViewItemCfg
{
    public string id = "";
}

/// <summary>The places and designs of a room.</summary>
public sealed class BaseCfg : ViewCfg<BaseNodeCfg>;

public sealed class BaseNodeCfg : ViewNodeCfg<BaseItemCfg>
{
    /// <summary>Higher is further in front.</summary>
    public int renderQueue;
    public bool renderQueueDisable; // unread
}

public sealed class BaseItemCfg : ViewItemCfg
{
    public List<int> renderQueue = [];
}

/// <summary>The positions of designs.</summary>
public sealed class OffsetCfg : ViewCfg<OffsetNodeCfg>;

public sealed class OffsetNodeCfg : ViewNodeCfg<OffsetItemCfg>;

public sealed class OffsetItemCfg : ViewItemCfg
{
    public List<OffsetInfoCfg> pos = [];
}

public sealed class OffsetInfoCfg
{
    /// <summary>The design of another place with which this position is used; empty for always.</summary>
    public string key = "";

    /// <summary>Room pixels from the middle, y up.</summary>
    public Vector2 value;
}

/// <summary>The old pieces of furniture.</summary>
public sealed class OldFurCfg : ViewCfg<OldFurNodeCfg>;

public sealed class OldFurNodeCfg : ViewNodeCfg<OldFurItemCfg>;

public sealed class OldFurItemCfg : ViewItemCfg
{
    public bool isOld;
}

/// <summary>The animations of designs.</summary>
public sealed class AnimCfg : ViewCfg<AnimNodeCfg>;

public sealed class AnimNodeCfg : ViewNodeCfg<AnimItemCfg>;

public sealed class AnimItemCfg : ViewItemCfg
{
    /// <summary>A file of clips below RoomRes/Animations.</summary>
    public string controller = "";
    public List<AnimItemEffect> effects = [];
}

/// <summary>The data of all four files for one place.</summary>
public sealed class RoomNodeCfg
{
    public long id;
    public BaseNodeCfg baseNodeCfg = new();
    public OffsetNodeCfg offsetNodeCfg = new();
    public OldFurNodeCfg oldFurNodeCfg = new();
    public AnimNodeCfg animNodeCfg = new();
    public List<RoomItemCfg> ItemCfgs = [];
}

/// <summary>The data of all four files for one design.</summary>
public sealed class RoomItemCfg
{
    public string id = "";
    public BaseItemCfg baseItemCfg = new();
    public OffsetItemCfg offsetItemCfg = new();
    public OldFurItemCfg oldFurItemCfg = new();
    public AnimItemCfg animItemCfg = new();
}

// Earlier forms of these files, which are no longer used by any room.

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
    public string beizhu = ""; // unread

    public sealed class Item : ViewItemCfg
    {
        public bool isOld;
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
    public Vector3 cameraPosition; // unread
    public Vector3 cameraRotation; // unread
}
