// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.ControlCenter;

/// <summary>When a feature opens: kinds of condition and their parameters.</summary>
public sealed class MainControl
{
    public string Id { get; set; } = "";
    public List<int> UnlockType { get; set; } = [];
    public List<int> UnlockParam { get; set; } = [];
}

public sealed class MainUI
{
    public string Id { get; set; } = "";
    public int Show { get; set; }
}

public sealed class MainUIEntrance
{
    public string Id { get; set; } = "";
    public int Area { get; set; }
    public int Order { get; set; }
}

/// <summary>A scheduled feature; larger orders stand first.</summary>
public sealed class Schedule
{
    public string Id { get; set; } = "";
    public int Order { get; set; }
}
