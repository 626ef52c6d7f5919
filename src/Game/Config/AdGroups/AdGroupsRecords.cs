// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.AdGroups;

/// <summary>The row of a predicted group; other sheets name it by its id.</summary>
public sealed class Common
{
    public int Id;
    public int UserGroup;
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
