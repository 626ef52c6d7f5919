using Game.Config;
using Game.Config.Hotel;
using Game.Hotel;
using static Hotel.Catalogue;

namespace Hotel;

/// <summary>One level being written. Its goal and its time are not written but measured: see <see cref="Career"/>.</summary>
internal sealed class Plan
{
    // More seconds than any level lasts.
    private const int WholeLevel = 300;

    public Plan(string idea, int guests, int orders, params int[] goods)
    {
        Idea = idea;
        var kinds = (goods.Length > 0 ? goods : [Drink, Food, Towel]).CountBy(id => id).ToList();
        Row = new HotelLevelConfig
        {
            GuestCount = guests,
            GuestGroupFirst = 2,
            RoomType = [Shell, Star],
            RoomTypeWeight = [1, 1],
            RoomStayTime = [6, 9],
            RoomServiceItems = kinds.ConvertAll(kind => kind.Key),
            RoomServiceWeight = kinds.ConvertAll(kind => kind.Value),
            // Spread evenly over the guests.
            RoomOrderCount = [.. Enumerable.Range(0, guests).Select(guest => (orders + guest) / guests)],
            RoomServiceTotal = orders,
        };
        Of(Easy).Every(7).Batches(2);
    }

    public string Idea { get; }

    public HotelLevelConfig Row { get; }

    public List<SpecialGuestConfig> Visitors { get; } = [];

    /// <summary>The gift of this level, beside the rewards that its number brings.</summary>
    public string? Gift { get; private set; }

    /// <summary>The clock runs out before most players are through.</summary>
    public bool IsRace { get; private set; }

    public Plan Hard() => Set(() => Row.LevelType = true);

    public Plan Race() => Set(() => IsRace = true);

    // The table counts the kinds from 0.
    public Plan Goal(eConditionType kind) => Set(() => Row.ObjectiveType = (int)kind - 1);

    public Plan Never(params eFaildConditionType[] mishaps) =>
        Set(() => Row.FailType = [.. mishaps.Select(mishap => (int)mishap)]);

    public Plan Of(params int[] groups) =>
        Set(() =>
        {
            Row.GuestTypeGroup = [.. groups];
            Row.GuestTypeGroupWeight = [.. groups.Select(_ => 1)];
        });

    /// <summary>Guests come this many seconds apart, alone or in parties.</summary>
    public Plan Every(float seconds, int party = 1) =>
        Set(() =>
        {
            Row.GuestTimeline = [.. Enumerable.Range(0, Row.GuestCount).Select(Gap)];

            // The second guest comes soon, so that each level begins with something to do.
            float Gap(int guest) =>
                guest == 0 ? 0.5f
                : guest % party > 0 ? 1.2f
                : guest == 1 ? Math.Min(seconds, 3)
                : seconds;
        });

    /// <summary>Each room orders as soon as it can, to keep a fast waiter busy.</summary>
    public Plan Busy() =>
        Batches(1)
            .Set(() =>
            {
                Row.GeneratorCondition = Row.GeneratorCondition.ConvertAll(_ => 1);
                Row.RoomServiceLimit = 4;
            });

    /// <summary>The number of rooms that order at once.</summary>
    public Plan Batches(int size) =>
        Set(() =>
        {
            List<int> batches = [.. Enumerable.Range(0, Row.RoomServiceTotal).Chunk(size).Select(batch => batch.Length)];
            Row.GeneratorCount = batches;
            // Seconds until the next batch, and seconds for finding the guests of this one.
            Row.GeneratorCondition = batches.ConvertAll(_ => 3 * size);
            Row.GeneratorTimeLimit = batches.ConvertAll(_ => 1.5f * size);
            Row.RoomServiceLimit = size + 1;
        });

    public Plan Rooms(int shell, int star) => Set(() => Row.RoomTypeWeight = [shell, star]);

    public Plan Asking(int service, float share) =>
        Set(() =>
        {
            Row.SpecialServiceRatio = share;
            Row.SpecialServiceArea = [service];
            Row.SpecialServiceWeight = [1];
        });

    public Plan Souvenirs(float share) =>
        Set(() =>
        {
            Row.VendingTools = Vending;
            Row.VendingRatio = share;
        });

    /// <summary>This many of the level's guests play, spread evenly over it.</summary>
    public Plan Gamblers(int players, int games) =>
        Set(() =>
            Row.SlotCount = [
                .. Enumerable.Range(0, Row.GuestCount).Select(guest => guest * players % Row.GuestCount < players ? games : 0),
            ]
        );

    public Plan Cars(int count) =>
        Set(() =>
        {
            Row.GuestDriveLimit = count;
            Row.GuestDriveInterval = [5, 9];
        });

    public Plan Marked(int gold = 0, int rush = 0, int presents = 0, int petals = 0) =>
        Set(() =>
        {
            Row.GoldOrderCount = gold;
            Row.LevelRushOrderCount = rush;
            Row.EasterEggOrderCount = presents;
            Row.SakuraOrderCount = petals;
        });

    public Plan With(eBoosterType booster) => Set(() => Row.FreeBooster = (int)booster);

    /// <summary>Two of a booster are the reward.</summary>
    public Plan Gives(int booster) => Set(() => Gift = $"{booster},2");

    /// <summary>Somebody sits on the bench until the end, and orders again this many seconds after each order.</summary>
    public Plan Bench(int pause) =>
        Set(() =>
            Visitors.Add(
                new SpecialGuestConfig
                {
                    Spawn = 4,
                    Destination = RestZone,
                    GuestType = HotelFloor.SofaGuestType,
                    WaitTime = [2, 3],
                    OrderInterval = [pause - 1, pause + 2],
                    OrderCount = WholeLevel / pause,
                    OrderItems = [Drink, Food],
                    ItemsWeight = [1, 1],
                    GuestGroup = Easy,
                    GuestAction = "sit",
                }
            )
        );

    /// <summary>
    /// Each of the two asks for goods and for these services until the end, always this many seconds after the last wish. Love
    /// pays in the level's goal, and the heart is full after about this many wishes of each.
    /// </summary>
    public Plan Lovers(int wishes, int pause, params int[] services) =>
        Set(() =>
        {
            var worth = Row.ObjectiveType == 0 ? 15 : 1;
            var ones = Enumerable.Repeat(1, services.Length);
            Row.LoveProcessValue = [6 * wishes, 6 * wishes, 7 * wishes];
            Row.LoveProcessReward = [worth, 2 * worth, 3 * worth];
            Visitors.AddRange(
                Enumerable
                    .Range(0, 2)
                    .Select(partner => new SpecialGuestConfig
                    {
                        Spawn = 3 + partner,
                        Destination = Catalogue.Lovers,
                        GuestType = HotelFloor.LoverGuestType,
                        WaitTime = [2 + 8 * partner, 4 + 8 * partner],
                        OrderInterval = [pause - 2, pause + 2],
                        OrderCount = WholeLevel / pause,
                        OrderItems = [partner == 0 ? Drink : Food],
                        OrderService = [.. services],
                        // The second one's weights are also for the orders of the first.
                        ItemsWeight = partner == 0 ? [1, .. ones] : [0, 1, .. new int[services.Length], .. ones],
                        GuestGroup = Couple,
                        GuestAction = "sit",
                    })
            );
        });

    private Plan Set(Action change)
    {
        change();
        return this;
    }
}
