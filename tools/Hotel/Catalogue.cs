/*
 * Holds the fixed tables of the hotel: what a kind of facility pays, costs and needs at its three
 * levels, and the ids by which facilities, goods and guests are named. Kinds is looked up by the
 * stem of a picture's name, the same stem that Checks reads from a map's facilities, while Levels
 * and Lessons refer to a facility by the id inside. Guests is the one part worked out per map,
 * because the cars come from that map's vehicles. The rest is static and shared by all maps,
 * arrays included, so a reader must not write into them.
 */
using Game.Config.Hotel;
using Game.Hotel;

namespace Hotel;

/// <summary>A kind of facility: its tool id, its words, and what it is worth at each of its three levels.</summary>
internal sealed record Kind(int Id, string Name, string Desc)
{
    /// <summary>A guest's payment here, or for the goods.</summary>
    public int[]? Pay { get; init; }
    /// <summary>
    /// Set for the two kinds of room alone, together with CheckOut. At the first level a stay
    /// brings 10 + 15 = 25, at the third 14 + 21 = 35.
    /// </summary>
    public int[]? CheckIn { get; init; }
    public int[]? CheckOut { get; init; }
    /// <summary>
    /// A smaller number is a faster facility, so the values fall as the level rises: the bar goes
    /// from 4 to 2.5. It is null for kinds without timed work of their own, such as rooms and the
    /// lounge.
    /// </summary>
    public float[]? Work { get; init; }
    /// <summary>
    /// Set for the trolley alone, which has no Work: its upgrades shorten the cleaning of a room
    /// from 2.5 to 1.3.
    /// </summary>
    public float[]? Clean { get; init; }
    /// <summary>
    /// Here the larger number is the better one, unlike Work. The slot machines stay at 4 on each
    /// level, because their upgrades go into Machines, Pay and Work instead.
    /// </summary>
    public float[]? Lasts { get; init; }
    /// <summary>
    /// Starts at 0 where only an upgrade is to bring longer waiting. The car park and the table for
    /// two start at 2, so they help from the first level on.
    /// </summary>
    public int[]? Patience { get; init; }
    /// <summary>
    /// An upgrade may leave this unchanged: the bar gets its third slot at level 2, the kitchen not
    /// before level 3.
    /// </summary>
    public int[]? Slots { get; init; }
    public int[]? Machines { get; init; }
    /// <summary>
    /// Set for the table for two, the photo spot and the bandstand. The last two are also the
    /// facilities that the Lovers calls in Levels name.
    /// </summary>
    public int[]? Love { get; init; }

    /// <summary>Coins for its two upgrades; a kind without them is not offered.</summary>
    public int[]? Price { get; init; }
    /// <summary>
    /// The id of the good that comes from here, or 0 for a kind that makes none; no good may
    /// therefore have the id 0.
    /// </summary>
    public int Makes { get; init; }
    /// <summary>
    /// Empty rather than null when nothing is needed, so it can be looped over without a check.
    /// Rooms name the broom, the souvenir machine its crate.
    /// </summary>
    public int[] Needs { get; init; } = [];
    public SpecialServiceType Service { get; init; }
    /// <summary>
    /// The moment of the stay at which a guest asks: after check-in for a show, before check-out
    /// for a picture, after check-out for a taxi. Slot machines, car park and bandstand have a
    /// Service but leave this at the enum's zero value.
    /// </summary>
    public ServiceTriggerType Asked { get; init; }
}

/// <summary>The facilities, goods and guests of all maps. Ids are the same on each.</summary>
internal static class Catalogue
{
    // Facilities. A reception does the work of desk and till, under the number of the desk.
    public const int Shell = 101;
    public const int Star = 102;
    public const int Bar = 201;
    public const int Kitchen = 202;
    public const int Laundry = 203;
    public const int Trolley = 204;
    public const int Bin = 205;
    /// <summary>
    /// Two entries of Kinds carry this id, "check-in" and "reception". The id alone does not tell
    /// which of them is meant; the stem does.
    /// </summary>
    public const int Desk = 301;
    public const int Till = 302;
    public const int RestZone = 401;
    public const int Taxi = 402;
    public const int HotSpring = 403;
    public const int Vending = 404;
    public const int Store = 405;
    public const int Stage = 406;
    public const int SlotMachines = 407;
    public const int Parking = 408;
    public const int Photo = 409;
    public const int Fountain = 410;
    public const int Lovers = 411;
    public const int Musician = 412;

    // Goods.
    public const int Drink = 501;
    public const int Food = 502;
    public const int Towel = 503;
    public const int Broom = 504;
    public const int Crate = 510;
    public const int Souvenir = 511;

    // The kinds of guest, which have numbers of their own.
    public const int Easy = 1;
    public const int Brisk = 2;
    public const int Hurried = 3;
    public const int Hot = 4;
    public const int Couple = 5;

    // No level names this one.
    public const int Gamblers = HotelFloor.SlotPlayersGroup;

    // A reward; the others are boosters.
    public const int Diamonds = 101;

    /// <summary>
    /// The first map must keep the lowest number, because Levels finds the gentle opening levels by
    /// comparing level ids with it. Each map here needs an entry in Dearness and in Levels.Plans as
    /// well. On map 11, for example, 150 per cent makes the first upgrade of a shell room, 250
    /// below, cost 375.
    /// </summary>
    public static readonly int[] Maps = [11, 12, 13, 14];

    /// <summary>The prices of upgrades on each map, in per cent of the prices below.</summary>
    public static readonly Dictionary<int, int> Dearness = new()
    {
        [11] = 150,
        [12] = 170,
        [13] = 190,
        [14] = 230,
    };

    /// <summary>The kinds, by the beginning of their pictures' names.</summary>
    public static readonly Dictionary<string, Kind> Kinds = new()
    {
        ["room-shell"] = new(Shell, "Shell rooms", "Finer rooms earn more at check-in and check-out.")
        {
            CheckIn = [10, 12, 14],
            CheckOut = [15, 18, 21],
            Patience = [0, 1, 2],
            Price = [250, 560],
            Needs = [Broom],
        },
        ["room-star"] = new(Star, "Star rooms", "Finer rooms earn more at check-in and check-out.")
        {
            CheckIn = [10, 12, 14],
            CheckOut = [15, 18, 21],
            Patience = [0, 1, 2],
            Price = [300, 620],
            Needs = [Broom],
        },
        ["drinks"] = new(Bar, "Drinks bar", "Pours faster, and guests pay more for a drink.")
        {
            Makes = Drink,
            Pay = [6, 8, 10],
            Work = [4, 3.2f, 2.5f],
            Slots = [2, 3, 3],
            Price = [120, 340],
        },
        ["food"] = new(Kitchen, "Kitchen", "Cooks faster, and guests pay more for a dish.")
        {
            Makes = Food,
            Pay = [9, 11, 13],
            Work = [6, 5, 4],
            Slots = [2, 2, 3],
            Price = [200, 460],
        },
        ["towels"] = new(Laundry, "Laundry", "Works faster, and guests pay more for what it sends up.")
        {
            Makes = Towel,
            Pay = [7, 9, 11],
            Work = [5, 4, 3],
            Slots = [2, 2, 3],
            Price = [180, 400],
        },
        ["cleaning"] = new(Trolley, "Cleaning trolley", "Rooms are ready again sooner.")
        {
            Makes = Broom,
            Clean = [2.5f, 1.9f, 1.3f],
            Price = [150, 370],
        },
        ["bin"] = new(Bin, "Bin", "Frees a hand of what nobody wants.") { Work = [0.3f, 0.3f, 0.3f] },
        ["check-in"] = new(Desk, "Check-in desk", "Guests get their key sooner.")
        {
            Work = [0.9f, 0.7f, 0.5f],
            Price = [160, 370],
        },
        ["check-out"] = new(Till, "Check-out desk", "Guests get their bill sooner.")
        {
            Work = [0.9f, 0.7f, 0.5f],
            Price = [160, 370],
        },
        ["reception"] = new(Desk, "Reception", "Guests are served sooner, and mind the wait less.")
        {
            Work = [0.9f, 0.7f, 0.5f],
            Patience = [0, 2, 4],
            Price = [220, 500],
        },
        ["rest-zone"] = new(RestZone, "Lounge", "On a softer sofa guests wait longer for their order.")
        {
            Patience = [0, 2, 4],
            Price = [200, 430],
        },
        ["taxi-stand"] = new(Taxi, "Taxi stand", "A taxi is called sooner, for a larger tip.")
        {
            Pay = [10, 12, 14],
            Work = [1.5f, 1.1f, 0.8f],
            Price = [240, 500],
            Service = SpecialServiceType.Taxi,
            Asked = ServiceTriggerType.AfterCheckOut,
        },
        ["hot-spring"] = new(HotSpring, "Hot spring", "In warmer water bathers wait longer.")
        {
            Patience = [0, 2, 4],
            Price = [260, 560],
        },
        ["vending-machine"] = new(Vending, "Souvenir machine", "Holds more souvenirs, and they sell for more.")
        {
            Pay = [12, 14, 16],
            Work = [1, 0.8f, 0.6f],
            Slots = [2, 3, 4],
            Price = [260, 560],
            Needs = [Crate],
            Asked = ServiceTriggerType.AfterCheckOut,
        },
        ["supply-machine"] = new(Store, "Souvenir store", "Refills the souvenir machine faster.")
        {
            Work = [2, 1.5f, 1],
            Price = [180, 370],
        },
        ["stage"] = new(Stage, "Stage", "Shows last longer, and guests pay more to see them.")
        {
            Pay = [12, 14, 16],
            Work = [1.5f, 1.2f, 0.9f],
            Lasts = [10, 13, 16],
            Price = [320, 680],
            Service = SpecialServiceType.WatchShow,
            Asked = ServiceTriggerType.AfterCheckIn,
        },
        ["slot-machine"] = new(SlotMachines, "Slot machines", "One more machine, and more bells for each game.")
        {
            Pay = [10, 12, 14],
            Work = [0.8f, 0.7f, 0.6f],
            Lasts = [4, 4, 4],
            Machines = [1, 2, 3],
            Price = [300, 620],
            Service = SpecialServiceType.Jetton,
        },
        ["parking"] = new(Parking, "Car park", "Cars are taken over sooner, for a larger tip.")
        {
            Pay = [14, 17, 20],
            Work = [1, 0.8f, 0.6f],
            Patience = [2, 3, 4],
            Price = [260, 560],
            Service = SpecialServiceType.Parking,
        },
        ["photo"] = new(Photo, "Photo spot", "Pictures are taken faster, and sell for more.")
        {
            Pay = [12, 14, 16],
            Work = [1.5f, 1.2f, 0.9f],
            Love = [10, 13, 16],
            Price = [240, 530],
            Service = SpecialServiceType.Photograph,
            Asked = ServiceTriggerType.BeforeCheckOut,
        },
        ["fountain"] = new(Fountain, "Fountain", "Starts sooner, and cools hot guests for longer.")
        {
            Work = [1.2f, 1, 0.7f],
            Lasts = [10, 13, 16],
            Price = [240, 530],
        },
        ["lovers-table"] = new(Lovers, "Table for two", "Couples wait longer here, and fall in love faster.")
        {
            Patience = [2, 4, 6],
            Love = [5, 8, 12],
            Price = [300, 620],
        },
        ["musician-stage"] = new(Musician, "Bandstand", "The violinist plays longer, and earns more.")
        {
            Pay = [14, 17, 20],
            Work = [1.2f, 1, 0.7f],
            Lasts = [8, 10, 12],
            Love = [10, 13, 16],
            Price = [280, 590],
            Service = SpecialServiceType.MusicalShow,
        },
    };

    /// <summary>
    /// Builds the six groups afresh for one map. Speeds, patience and looks are the same on each
    /// map; only the list of cars differs, and it is empty where the map has no vehicle of the kind
    /// "Car".
    /// </summary>
    public static List<GuestGroupConfig> Guests(MapLayout map)
    {
        // A car is named by its back picture without the ending, so "red-car-back" would give
        // "red-car". The back picture's name must therefore contain "-back", or the whole name is
        // taken as the car's.
        List<string> cars =
        [
            .. map
                .Vehicles.Where(vehicle => vehicle.Kind == "Car")
                .Select(vehicle => vehicle.Back.Replace("-back", "", StringComparison.Ordinal)),
        ];
        // The speed in map units a second, the patience in green, and how long a hot guest cools at the fountain before check-in.
        GuestGroupConfig Group(int id, float speed, float green, string[] looks, float hot = 0) =>
            new()
            {
                Id = id,
                MoveSpeed = speed,
                HotDuration = hot,
                WatchDuration = [4, 6],
                Patience = [green, green * 0.75f, green * 0.75f],
                AvatarGroup = [.. looks],
                Viechles = cars,
            };
        // A common guest comes in three colourings, so that a full house has no twins.
        static string[] Looks(params string[] kinds) => [.. kinds.SelectMany(kind => (string[])[kind, kind + "-2", kind + "-3"])];
        // Patience is 14 for the easy guest, and three quarters of it, 10.5, in the second and
        // third place. Five kinds of look make fifteen skins, and Checks wants a torso picture for
        // each. The couple goes round Looks, because it consists of exactly one boy and one girl.
        return
        [
            Group(Easy, 130, 14, Looks("tourist", "lady", "backpacker", "gentleman", "businessman")),
            Group(Brisk, 140, 11, Looks("tourist", "lady", "backpacker", "gentleman", "businessman")),
            Group(Hurried, 160, 8, Looks("businessman", "gentleman")),
            Group(Hot, 120, 12, Looks("tourist", "backpacker", "lady"), hot: 4),
            Group(Couple, 120, 14, ["lover-boy", "lover-girl"]),
            Group(Gamblers, 130, 12, Looks("gentleman", "lady", "businessman")),
        ];
    }
}
