namespace Game.Tests.Hotel;

/// <summary>The maps of the four hotels. Their levels are numbered from 11001, 12001 and so on.</summary>
public static class Hotels
{
    public const int Seaside = 11;
    public const int Lodge = 12;
    public const int Palace = 13;
    public const int Lagoon = 14;
}

/// <summary>The items of the hotel's boosters.</summary>
public static class Boosters
{
    public const int FastWaiter = 601;
    public const int ShortWork = 602;
    public const int DoubleCoins = 603;
    public const int FreshPatience = 604;
    public const int FinishNow = 605;

    /// <summary>These two work for a time, in any number of levels.</summary>
    public const int TimedShortWork = 612;
    public const int TimedDoubleCoins = 613;
}
