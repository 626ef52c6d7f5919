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
    public List<int> renderQueue = []; // unread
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
    public OffsetNodeCfg offsetNodeCfg = new(); // unread
    public OldFurNodeCfg oldFurNodeCfg = new(); // unread
    public AnimNodeCfg animNodeCfg = new(); // unread
    public List<RoomItemCfg> ItemCfgs = [];
}

/// <summary>The data of all four files for one design.</summary>
public sealed class RoomItemCfg
{
    public string id = "";
    public BaseItemCfg baseItemCfg = new(); // unread
    public OffsetItemCfg offsetItemCfg = new();
    public OldFurItemCfg oldFurItemCfg = new();
    public AnimItemCfg animItemCfg = new();
}
