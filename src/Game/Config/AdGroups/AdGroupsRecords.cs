// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

using Game.Config.PlayerGroups;

namespace Game.Config.AdGroups;

/// <summary>The row of a predicted group; other sheets name it by its id.</summary>
public sealed class Common
{
    public int Id;
    public int UserGroup;
}

/// <summary>The terms of a place for videos, as partners know them. The game reads the sheet "usergroupadreward" instead.</summary>
public sealed class AdReward : VideoTerms
{
    public int UserGroup; // unread
}

/// <summary>The same for adverts between levels, instead of "usergroupadinterstitial".</summary>
public sealed class AdInterstitial : AdvertTerms
{
    public string Enumdesc = ""; // unread
    public int UserGroup; // unread
}

public sealed class CardPassUserGroup // unread
{
    public int Id;
    public int UserGroup;
    public float SceneCardCheat;
    public float Recheat;
    public float Recheat2;
    public int CheatBaseCount;
}

/// <summary>The same for the video balloon, instead of "usergroupballoonreward".</summary>
public sealed class BalloonReward : BalloonGift
{
    public int UserGroup;
    public string Describe = ""; // unread
}

public sealed class CountryGroup
{
    public int Id;
    public int GroupId;
    public string Code = "";
}

/// <summary>A country whose players stay in their first group.</summary>
public sealed class Country
{
    public int Id;
    public string Code = "";
}

public sealed class Game
{
    public int Id;
    public int UserGroup;
    public int ReviveType;
}

/// <summary>Days before a new player can change groups. Only the first row counts.</summary>
public sealed class RegistrationTime
{
    public int Id;
    public int RegistrationDay;
}
