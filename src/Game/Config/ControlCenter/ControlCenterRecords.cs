// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.ControlCenter;

/// <summary>When a feature opens: kinds of condition and their parameters.</summary>
public sealed class MainControl
{
    public string Id = "";
    public List<int> UnlockType = [];
    public List<int> UnlockParam = [];
}

public sealed class MainUI // unread
{
    public string Id = "";
    public int Show;
}

public sealed class MainUIEntrance // unread
{
    public string Id = "";
    public int Area;
    public int Order;
}

/// <summary>A scheduled feature; larger orders come first.</summary>
public sealed class Schedule
{
    public string Id = "";
    public int Order;
}
