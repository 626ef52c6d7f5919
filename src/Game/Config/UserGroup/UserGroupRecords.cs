// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.UserGroup;

/// <summary>The row of a predicted group; other sheets name it by its id.</summary>
public sealed class Common
{
    public int Id { get; set; }
    public int UserGroup { get; set; }
}

public sealed class AdReward
{
    public int Id { get; set; }
    public int PlaceId { get; set; }
    public string Enumdesc { get; set; } = "";
    public int UserGroup { get; set; }
    /// <summary>Coins: the play count and this factor times the base amount, in full hundreds.</summary>
    public float RewardPro { get; set; }
    /// <summary>Seconds between two videos.</summary>
    public int ShowInterval { get; set; }
    public int LimitPerDay { get; set; }
    /// <summary>Level that opens the place.</summary>
    public int OpenCardPassId { get; set; }
    public int PlayCount { get; set; }
}

public sealed class AdInterstitial
{
    public int Id { get; set; }
    public int PlaceId { get; set; }
    public string Enumdesc { get; set; } = "";
    public int UserGroup { get; set; }
    /// <summary>Seconds between two.</summary>
    public int ShowInterval { get; set; }
    public int LimitPerDay { get; set; }
    public int AdOpenCardPassId { get; set; }
    /// <summary>Quiet seconds after the start.</summary>
    public int EnterGamePlayDelay { get; set; }
}

public sealed class CardPassUserGroup
{
    public int Id { get; set; }
    public int UserGroup { get; set; }
    public float SceneCardCheat { get; set; }
    public float Recheat { get; set; }
    public float Recheat2 { get; set; }
    public int CheatBaseCount { get; set; }
}

public sealed class BalloonReward
{
    public int Id { get; set; }
    public int Type { get; set; }
    public int UserGroup { get; set; }
    public string Icon { get; set; } = "";
    public float RewardPro { get; set; }
    public string Name { get; set; } = "";
    public string Describe { get; set; } = "";
}

public sealed class CountryGroup
{
    public int Id { get; set; }
    public int GroupId { get; set; }
    public string Code { get; set; } = "";
}

/// <summary>A country whose players stay in their first group.</summary>
public sealed class Country
{
    public int Id { get; set; }
    public string Code { get; set; } = "";
}

public sealed class Game
{
    public int Id { get; set; }
    public int UserGroup { get; set; }
    public int ReviveType { get; set; }
}

/// <summary>Days before a new player can change groups. Only the first row counts.</summary>
public sealed class RegistrationTime
{
    public int Id { get; set; }
    public int RegistrationDay { get; set; }
}
