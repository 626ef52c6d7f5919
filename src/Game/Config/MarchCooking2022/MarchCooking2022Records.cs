// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.MarchCooking2022;

/// <summary>Only the first row counts.</summary>
public sealed class Base
{
    public int Id { get; set; }
    public List<int> OpenType { get; set; } = [];
    public List<int> OpenTypeParam { get; set; } = [];
    public string ResPath { get; set; } = "";
    public string Atlas { get; set; } = "";
    public int AliveTime { get; set; }
    public List<string> LevelIcon { get; set; } = [];
    public List<int> UpgradeGoals { get; set; } = [];
    public int LastRewardGoals { get; set; }
    public int FoodOutPut { get; set; }
    public int FoodBagOutput { get; set; }
    public int EntranceTips { get; set; }
}

/// <summary>What is reported for a kind of change.</summary>
public sealed class BI
{
    public string Id { get; set; } = "";
    public string Reason { get; set; } = "";
    public string Bi { get; set; } = "";
}

/// <summary>The guide that a step starts.</summary>
public sealed class Tutorial
{
    public string Id { get; set; } = "";
    public int TutorialId { get; set; }
}

/// <summary>A recipe.</summary>
public sealed class CookBook
{
    public int Id { get; set; }
    public int Group { get; set; }
    public string Note { get; set; } = "";
    public string Name { get; set; } = "";
    public int Points { get; set; }
    public int UnlockLevel { get; set; }
    public string Icon { get; set; } = "";
    public string LockTip { get; set; } = "";
    public List<int> FoodMaterialIds { get; set; } = [];
    public List<int> FoodMaterialCount { get; set; } = [];
}

/// <summary>An ingredient.</summary>
public sealed class FoodMaterial
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public string Icon { get; set; } = "";
    public int Rate { get; set; }
    public string Describe { get; set; } = "";
}
