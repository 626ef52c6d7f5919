namespace Game.Tests.Hotel;

/// <summary>The maps of the four hotels. Their levels are numbered from 11001, 12001 and so on.</summary>
public static class Hotels
{
    public const int Seaside = 11;
    public const int Lodge = 12;
    public const int Palace = 13;
    public const int Lagoon = 14;
}

/// <summary>Boosters that work for a time, in any number of levels. The others are <see cref="Game.Hotel.BoosterItems"/>.</summary>
public static class Boosters
{
    public const int TimedShortWork = 612;
    public const int TimedDoubleCoins = 613;
}
