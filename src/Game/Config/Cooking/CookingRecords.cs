// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.Cooking;

/// <summary>Only the first row counts.</summary>
public sealed class Base : Race.RacedEventBase
{
    public int AliveTime;
    public List<string> LevelIcon = [];
    public List<int> UpgradeGoals = [];
    public int LastRewardGoals; // unread
    public int FoodOutPut;
    public int FoodBagOutput; // unread
    public int EntranceTips;
}

/// <summary>What is reported for a kind of change.</summary>
public sealed class BI
{
    public string Id = "";
    public string Reason = "";
    public string Bi = "";
}

/// <summary>The guide that a step starts.</summary>
public sealed class Tutorial
{
    public string Id = "";
    public int TutorialId;
}

/// <summary>A recipe.</summary>
public sealed class CookBook
{
    public int Id;
    public int Group;
    public string Note = "";
    public string Name = "";
    public int Points;
    public int UnlockLevel;
    public string Icon = "";
    public string LockTip = "";

    /// <summary>What it is made in: one of the kitchen's trees.</summary>
    public string Vessel = "Pot";

    /// <summary>A part of the vessel that belongs to this dish alone, or the picture of what lies in it at the end.</summary>
    public string Filling = "";
    public List<int> FoodMaterialIds = [];
    public List<int> FoodMaterialCount = [];
}

/// <summary>An ingredient.</summary>
public sealed class FoodMaterial
{
    public int Id;
    public string Name = "";
    public string Icon = "";
    public int Rate;
    public string Describe = "";
}
