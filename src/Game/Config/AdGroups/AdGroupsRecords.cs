// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.AdGroups;

/// <summary>The row of a predicted group; other sheets name it by its id.</summary>
public sealed class Common
{
    public int Id;
    public int UserGroup;
}

/// <summary>The terms of a place for videos. The game fills them from the sheet "usergroupadreward", not from this file's.</summary>
public sealed class AdReward
{
    public int Id;
    public int PlaceId; // unread
    public string Enumdesc = ""; // unread
    public int UserGroup; // unread

    /// <summary>The factor on what the place is about: a reward grows by it, an entry price shrinks.</summary>
    public float RewardPro;

    /// <summary>Seconds between two videos.</summary>
    public int ShowInterval;
    public int LimitPerDay;

    /// <summary>Level that opens the place.</summary>
    public int OpenCardPassId;

    /// <summary>How many videos a level allows; in the store and at the harvest, coins that come on top.</summary>
    public int PlayCount;
}

/// <summary>The same for adverts between levels, from the sheet "usergroupadinterstitial".</summary>
public sealed class AdInterstitial
{
    public int Id;
    public int PlaceId;
    public string Enumdesc = ""; // unread
    public int UserGroup; // unread

    /// <summary>Seconds between two advertisements.</summary>
    public int ShowInterval;
    public int LimitPerDay;
    public int AdOpenCardPassId;

    /// <summary>Seconds after the start without an advertisement.</summary>
    public int EnterGamePlayDelay;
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

public sealed class BalloonReward
{
    public int Id;
    public int Type;
    public int UserGroup;
    public string Icon = "";
    public float RewardPro;
    public string Name = ""; // unread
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
