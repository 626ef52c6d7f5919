// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.Cooking;

/// <summary>Only the first row counts.</summary>
public sealed class Base : Race.RacedEventBase
{
    public int AliveTime; // unread
    public List<string> LevelIcon = [];
    public List<int> UpgradeGoals = [];
    public int LastRewardGoals; // unread
    public int FoodOutPut;
    public int FoodBagOutput; // unread
    public int EntranceTips;
}

/// <summary>The event that is reported for a kind of change.</summary>
public sealed class BI
{
    public string Id = "";
    public string Reason = ""; // unread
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
    public string Note = ""; // unread
    public string Name = "";
    public int Points;
    public int UnlockLevel;
    public string Icon = "";
    public string LockTip = "";

    /// <summary>The vessel in which the dish is made: one of the kitchen's trees.</summary>
    public string Vessel = "Pot";

    /// <summary>A part of the vessel that only this dish has, or the picture of the finished dish in it.</summary>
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
    public string Describe = ""; // unread
}
