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

/// <summary>The numbers of the tables for kinds of room and for facilities, alike in all hotels. The rooms themselves are 1 to 4.</summary>
public static class Facilities
{
    public const int FirstSlot = 11;
    public const int ShellRoom = 101;
    public const int StarRoom = 102;
    public const int Drinks = 201;
    public const int Kitchen = 202;
    public const int Laundry = 203;
    public const int Cleaning = 204;
    public const int Bin = 205;
    public const int CheckInDesk = 301;
    public const int CheckOutDesk = 302;
    public const int Sofa = 401;
    public const int TaxiStand = 402;
    public const int Spring = 403;
    public const int Vending = 404;
    public const int SouvenirShop = 405;
    public const int Stage = 406;
    public const int Slots = 407;
    public const int PhotoSpot = 409;
    public const int Fountain = 410;
    public const int LoverTable = 411;
    public const int Bandstand = 412;
}

/// <summary>What guests order and the waiter carries.</summary>
public static class Goods
{
    public const int Lemonade = 501;
    public const int Burger = 502;
    public const int Towel = 503;
    public const int Broom = 504;
}
