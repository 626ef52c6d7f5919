// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.ControlCenter;

/// <summary>When a feature opens: kinds of condition and their parameters.</summary>
public sealed class MainControl
{
    public string Id = "";
    public List<int> UnlockType = [];
    public List<int> UnlockParam = [];
}

public sealed class MainUI
{
    public string Id = "";
    public int Show;
}

public sealed class MainUIEntrance
{
    public string Id = "";
    public int Area;
    public int Order;
}

/// <summary>A scheduled feature; larger orders stand first.</summary>
public sealed class Schedule
{
    public string Id = "";
    public int Order;
}
