using System.Text.Json.Nodes;
using Engine;
using Engine.Drawing;
using Game.Config.Hotel;
using Game.Config.Levels;
using Game.Frame;
using Game.Hotel;
using Sdk.Storage;

namespace Game.Tests.Hotel;

/// <summary>
/// Which hotels are open, and how far each is played. Map 11 has 30 levels and the others have 10, so a player at level 11031 has
/// won the first hotel.
/// </summary>
public sealed class HotelMapTests : HotelScene
{
    private const int RemoteEnergy = 77;

    private static HotelMapModel Maps => HotelMapModel.Instance;

    [Fact]
    public void TicketsLeadFromTheFirstMapToTheLast()
    {
        Assert.Equal([11], Maps.GetAllUnlockMap().Select(map => map.MapId));
        Maps.StorageLevelId(11, 11031);
        Maps.StorageLevelId(13, 13005);
        Maps.SavePlayTicket(13);
        Assert.Single(Saved.Maps);
        Assert.Equal((true, false), (HotelUtils.IsPassLevel(11030), HotelUtils.IsPassLevel(11031)));
        Assert.Equal(
            (true, false, true),
            (HotelUtils.CanPlayLevel(11030), HotelUtils.CanPlayLevel(11031), HotelUtils.CanPlayLevel(14011))
        );

        Maps.SavePlayTicket(11);
        Assert.True(HotelUtils.CanPlayLevel(11031));
        Assert.False(Maps.IsUnlock(14));
        Assert.Equal(12001, Maps.GetLatestLevelId());
        Assert.Equal([14, 12, 11], Saved.Maps.Select(map => map.MapId));

        Maps.SavePlayTicket(14);
        Assert.Equal((true, true, false), (Maps.IsPlayTicket(14), Tables.IsTheLastMap(14), Tables.IsTheLastMap(13)));
        Assert.Empty(Lines);
        Assert.False(Maps.IsUnlock(15));
        Assert.Single(Lines);
    }

    [Fact]
    public void TheHubKnowsTheHighestLevelAndRunsWhatIsAddedMeanwhileInTheSameFrame()
    {
        var hub = ClientMgr.Instance;
        var frames = 0;
        var ticks = 0;
        hub.MaxLevel = 12005;
        hub.ReadStorage();
        Assert.Equal((12005, 1), (hub.CurLevelId, hub.MaxWorldID));
        Saved.Maps.Clear();
        Assert.Equal((0, 0), (hub.MaxWorldID, Saved.Maps.Count));

        hub.AddTick(First);
        Host.Step(0.1f);
        hub.RemoveTick(First);
        hub.RemoveTick(Second);
        Assert.Equal(frames, ticks);

        void First(float dt)
        {
            frames++;
            if (frames == 1)
                hub.AddTick(Second);
        }
        void Second(float dt) => ticks++;
    }

    [Fact]
    public void ASaveThatWentPastItsMapsWithoutTicketsIsMended()
    {
        foreach (var level in new[] { 11030, 12011, 13011 })
            Maps.GetStorageByMapID(level / 1000)!.LevelId = level;
        Maps.FixOldData();
        Assert.Equal([14, 13, 11], Maps.GetAllUnlockMap().Select(map => map.MapId));
        Assert.Equal(
            (false, true, false, true),
            (Maps.IsPlayTicket(11), Maps.IsPlayTicket(12), Maps.IsPlayTicket(13), Maps.MarkShowTicket)
        );
    }

    [Fact]
    public void AnEventsWorldSpendsTheCoinsOfTheFurthestOrdinaryOne()
    {
        AddWorlds();
        Maps.UnlockMap(91);
        Maps.UnlockMap(21);
        ClientMgr.Instance.CurLevelId = 91001;
        var home = HotelCoinModel.Instance.CoinNumberByWorldId(1);
        HotelCoinModel.Instance.AddCoin(40, null);
        // Item 200 stands for the coins of the furthest ordinary world, and the other item for those of the first world.
        HotelItemModel.Instance.AddItem(200, 2, null);
        HotelItemModel.Instance.AddItem(ResourceId.Coin, 7, null);
        Assert.Equal([(1, home + 7), (2, 42)], Saved.CoinData.Select(purse => (purse.Key, purse.Value.GetValue())));
    }

    [Theory]
    [InlineData(5, 150, 20006)]
    [InlineData(4000, 150, 20150)]
    [InlineData(500, 960, 20501)]
    [InlineData(40, 10, 20010)]
    [InlineData(40, 0, -1)]
    public void TheCardLevelThatWasReachedIsNeverPastTheTable(int index, int rows, int reached)
    {
        var levels = QZ7CfgCardPassConfigManager.Instance.CardPassConfigList;
        levels.RemoveRange(rows, levels.Count - rows);
        StorageManager.Instance.GetStorage<StorageSolitaire>().CurrentSolitaireLevel = index;
        Assert.Equal((rows > 0, false), (HotelUtils.IsArrivedLevel(reached), HotelUtils.IsArrivedLevel(reached + 1)));
    }

    [Fact]
    public void ARemoteTableCountsOnlyWhenItIsWhole()
    {
        var shipped = Tables.HotelGlobalConfig.MaxUserEnergy;
        Read(file => With(file, "pushnotification", rows: null));
        Assert.Equal(RemoteEnergy, Tables.HotelGlobalConfig.MaxUserEnergy);
        Assert.NotEmpty(Tables.NotificationConfigs);

        Func<JsonObject, string>[] faults =
        [
            static file => file.ToJsonString()[..^9],
            static file => With(file, "hotelreputation", rows: null),
            static file => With(file, "adhotelconfig", "[]"),
            static file => With(file, "userportrait", """[{"Id": "one"}]"""),
        ];
        foreach (var fault in faults)
        {
            Read(fault);
            Assert.Equal(shipped, Tables.HotelGlobalConfig.MaxUserEnergy);
        }
    }

    [Fact]
    public void OfACountrysRowsTheFirstCountsAndOfThoseForAllCountriesTheLast()
    {
        Read(file =>
            With(
                file,
                "countryrfm",
                """[{"Id": 1, "CountryCode": "us"}, {"Id": 2, "CountryCode": "ALL"}, {"Id": 3, "CountryCode": "all"}]"""
            )
        );
        Assert.Equal((1, 2, 3), (Tables.CountryRfmMap["US"].Id, Tables.CountryRfmMap["ALL"].Id, Tables.DefaultRFMConfig.Id));

        // Countries can be taken from another file, without its settings.
        Tables.InitOsk3Config(Tables.GetTableInfo(Tables.ResourcePath!, "none"));
        Assert.Equal((false, RemoteEnergy), (Tables.DefaultRFMConfig.Id == 3, Tables.HotelGlobalConfig.MaxUserEnergy));
    }

    [Fact]
    public void OfARewardThatADayNamesTwiceTheLastNumberCounts()
    {
        Read(file => With(file, "dailybonus", """[{"RewardIds": [1, 2, 1], "RewardNums": [10, 20, 30]}]"""));
        Assert.Equal(new() { [1] = 30, [2] = 20 }, Tables.HotelDailyBonusConfigs[0].RewardInfo);
    }

    [Fact]
    public void PicturesAreFoundByTheNamesOfTheTables()
    {
        Assert.All(Enum.GetValues<eConditionType>(), goal => Assert.NotNull(HotelUtils.GetMainObjectiveSprite(goal)));
        Assert.Same(Resources.Load<Sprite>("hotel/icons/booster-work"), HotelUtils.GetMapSprite("booster-work"));
        Assert.Same(HotelItemModel.Instance.GetItemSprite(ResourceId.Diamond), HotelDiamondModel.Instance.GetDiamondSprite());
        Assert.Null(HotelUtils.GetWorldCoinSprite(5));
        Assert.Empty(Lines);
        Assert.Null(HotelUtils.GetMapSprite("nothing"));
        Assert.Contains("hotel/map-11/nothing", Assert.Single(Lines), StringComparison.Ordinal);
    }

    /// <summary>The server sends the shipped table with another limit of energy and this change.</summary>
    private static void Read(Func<JsonObject, string> change)
    {
        var file = JsonNode.Parse(Resources.Load<string>(Tables.ResourcePath!)!)!.AsObject();
        file["global"]![0]!["MaxUserEnergy"] = RemoteEnergy;
        HotelFile.Remote = (key, text) => key == "game" ? change(file) : text;
        Tables.InitGameConfigs();
    }

    /// <summary>The table with these rows in one of its sheets, or without that sheet.</summary>
    private static string With(JsonObject file, string sheet, string? rows)
    {
        if (rows is null)
            file.Remove(sheet);
        else
            file[sheet] = JsonNode.Parse(rows);
        return file.ToJsonString();
    }
}
