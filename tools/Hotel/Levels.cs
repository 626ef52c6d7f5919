using Game.Config.Hotel;
using static Hotel.Catalogue;

namespace Hotel;

/// <summary>The levels of each map, and how they get harder when they repeat and easier when they were lost.</summary>
static class Levels
{
    public static void Add(MapCfgSet set)
    {
        var map = set.Map.MapId;
        if (map == 11)
        {
            Level(set, guests: 3, orders: 0, coins: 60, Easy, Drink);
            Level(set, guests: 4, orders: 4, coins: 100, Easy, Drink);
            Level(set, guests: 5, orders: 6, coins: 140, Easy, Drink, Food);
            Resting(set, Level(set, guests: 6, orders: 8, coins: 190, Easy, Drink, Food, Towel));
            Resting(set, Service(Level(set, guests: 8, orders: 11, coins: 270, Brisk, Drink, Food, Towel), Taxi));
        }
        else
        {
            Level(set, guests: 6, orders: 8, coins: 170, Easy, Drink, Food, Towel);
            var busy = Level(set, guests: 7, orders: 6, coins: 220, Easy, Drink, Food, Towel);
            busy.TimeOut += 70;
            if (map == 12) (busy.VendingTools, busy.VendingRatio) = (Vending, 0.6f);
            else if (map == 13) (Service(busy, Stage).SlotCount, busy.GuestDriveLimit, busy.GuestDriveInterval) = ([0, 2, 0, 1, 0, 1], 2, [8, 14]);
            else
            {
                (busy.GuestTypeGroup, busy.GuestTypeGroupWeight) = ([Easy, Hot], [1, 1]);
                InLove(set, Service(busy, Photo));
            }
        }
        set.HotelLoopLevelConfigs.AddRange(Enumerable.Range(1, 3).Select(round => new HotelLoopLevelConfig
        {
            Id = round, ObjectiveValue0 = 10 * round, RoomStayTime = [0, 0], Chapter = [5], Reward1 = $"101,{2 + round}",
        }));
        set.DynamicDifficultyConfigs.AddRange([Easier(1, 2, 3, 0.1f), Easier(2, 4, 999, 0.2f)]);
    }

    static HotelLevelConfig Level(MapCfgSet set, int guests, int orders, int coins, int group, params int[] goods)
    {
        var number = set.HotelLevelConfigs.Count + 1;
        List<int> batches = [.. Enumerable.Range(0, orders).Chunk(2).Select(batch => batch.Length)];
        var level = new HotelLevelConfig
        {
            LevelId = set.Map.MapId * HotelConfigManager.MapGrade + number,
            LevelNumber = number,
            Chapter = (number + 4) / 5,
            Reward = number % 5 == 0 ? "101,5" : "",
            GuestCount = guests,
            TimeOut = 40 + 10 * guests,
            GuestGroupFirst = 2,
            GuestTimeline = [.. Enumerable.Range(0, guests).Select(guest => guest switch { 0 => 0.5f, 1 => 3, _ => 7 })],
            ObjectiveValue = coins,
            RoomType = [Shell, Star],
            RoomTypeWeight = [1, 1],
            RoomStayTime = [6, 9],
            RoomServiceItems = [.. goods],
            RoomServiceWeight = [.. goods.Select(_ => 1)],
            RoomOrderCount = [.. Enumerable.Range(0, guests).Select(guest => (orders + guest) / guests)],
            RoomServiceTotal = orders,
            RoomServiceLimit = 3,
            GeneratorCount = batches,
            GeneratorCondition = [.. batches.Select(_ => 4)],
            GeneratorTimeLimit = [.. batches.Select(_ => 3f)],
            GuestTypeGroup = [group],
            GuestTypeGroupWeight = [1],
        };
        set.HotelLevelConfigs.Add(level);
        return level;
    }

    static HotelLevelConfig Service(HotelLevelConfig level, int tool)
    {
        (level.SpecialServiceRatio, level.SpecialServiceArea, level.SpecialServiceWeight) = (0.4f, [tool], [1]);
        return level;
    }

    static void Resting(MapCfgSet set, HotelLevelConfig level) => set.SpecialGuestConfigs.Add(new SpecialGuestConfig
    {
        LevelId = level.LevelId, Spawn = 8, Destination = RestZone, WaitTime = [2, 3], OrderInterval = [4, 6], OrderCount = 2,
        OrderItems = [Drink, Food], ItemsWeight = [1, 1], GuestGroup = Easy, GuestAction = "sit",
    });

    // A couple is two special guests.
    static void InLove(MapCfgSet set, HotelLevelConfig level)
    {
        (level.LoveProcessValue, level.LoveProcessReward) = ([25, 30, 35], [10, 20, 40]);
        set.SpecialGuestConfigs.AddRange(Enumerable.Range(0, 2).Select(partner => new SpecialGuestConfig
        {
            LevelId = level.LevelId, Spawn = 5 + partner, Destination = Lovers, GuestType = 1, WaitTime = [3 + 8 * partner, 5 + 8 * partner],
            OrderInterval = [10, 14], OrderCount = 3, OrderItems = [partner == 0 ? Drink : Food], OrderService = [Photo, Musician], ItemsWeight = [1, 1, 1],
            GuestGroup = Couple, GuestAction = "sit",
        }));
    }

    static DynamicDifficultyConfig Easier(int id, int fewest, int most, float by) => new()
    {
        Id = id, FailRange = [fewest, most], TimelineAdjust = 1 + by, CheckInLimit = 3, RoomServiceLimit = 3, GeneratorTimeLimitAdjust = 1,
        PatienceAdjust = 1 + by, TimeCostAdjust = 1 - by, TimeCleanAdjust = 1 - by, TimeRestAdjust = [1, 1],
    };
}
