/*
 * Follows the statistics events of the card game and the hotel from the call that tells them to
 * the message that goes out. One test plays a level with a Player and reads what reached the
 * server's database. The others need no played level: they take lists from Told.Of first, tell
 * events, and then look at what the lists have gathered. The rest compare names in tables and
 * source code with the enums of the protocol, because a name that is not found there loses its
 * event or gives the reason 0.
 */
using System.Text.RegularExpressions;
using Engine;
using Game.Frame;
using Game.Hotel;
using Game.Rooms;
using Game.Wallet;
using Microsoft.Data.Sqlite;
using Protocol;
using Sdk.Storage;
using static Protocol.BiEventPennmark.Types;

namespace Game.Tests.Home;

public sealed partial class StatisticsTests : Scene
{
    [Fact]
    public void APlayedLevelArrivesInTheServersTable()
    {
        using var player = new Player();
        player.Enter();
        Assert.True(player.Play());
        player.Do("wait 6\ntap WinSettleTip/Root/ButtonGroup/ContinueButton\nwait 3");
        // Events that are still queued at the end of a run are sent in the next.
        SolitaireBIManager.Instance.SendGameEvent(GameEventType.GameEventSlots);
        // The restart ends the first run with the slots event told last. The 170 frames of 0.1 s
        // after it make 17 seconds, so one sending falls due in the second run.
        player.Restart();
        // Events are sent every 16 seconds.
        for (var frames = 0; frames < 170; frames++)
            Host.Frame(0.1f);
        // Quit disposes the server, so its database is read only after the server has finished
        // with it.
        player.Quit();

        var arrived = new List<BiEvent>();
        // Without pooling the connection lets go of the file at the end of this block, before the
        // player deletes her folder.
        using (var database = new SqliteConnection($"Data Source={player.PathOf("server.db")};Pooling=false"))
        {
            database.Open();
            // Each row is one serialized batch that can hold several events, so the batches are
            // flattened into one list.
            using var rows = new SqliteCommand("SELECT message FROM batches ORDER BY total", database).ExecuteReader();
            while (rows.Read())
                arrived.AddRange(CSendEvents.Parser.ParseFrom((byte[])rows[0]).BiEvents);
        }
        // An id that was never set reads as 0 in a protobuf message.
        Assert.All(arrived, static each => Assert.NotEqual(0ul, each.Common.PlayerId));
        // The payload is a message of its own, and PayloadType tells which parser fits it. Only
        // the card game's are unpacked here.
        var cards = arrived
            .Where(static each => each.PayloadType == "BiEventPennmark")
            .Select(static each => BiEventPennmark.Parser.ParseFrom(each.Payload))
            .ToList();
        // Both runs are in the list, so Single also shows that the restart did not send the level
        // again.
        var level = Assert.Single(cards, static each => each.LevelInfo is not null);
        Assert.True(level is { LevelInfo: { LevelResult: "pass", Coin: > 0 }, Common.CurrentCoin: > 0 }, $"{level}");
        Assert.Contains(cards, static each =>
            each.ItemChange is { Item: "ITEM_COIN", Amount: > 0, Reason: BiEventPennmark.Types.ItemChangeReason.PassLevel }
        );
        Assert.Contains(cards, static each =>
            each.Decoration is { Feature: "enter_room", RoomId: 1, RoomEnterTime: 1, RoomTaskCoin: > 0 }
        );
        // The event from the end of the first run must be neither lost nor sent twice.
        Assert.Single(cards, static each => each.GameEvent?.GameEventType == GameEventType.GameEventSlots);
        Assert.Contains(arrived, static each => each.PayloadType == "BiEventQuillane");
    }

    [Fact]
    public void BothGamesTellWhatHappensInARoomAndPassOverWhatTheyCannotRead()
    {
        Host.Step(0.1f);
        var cards = Told.Of<BiEventPennmark>();
        var hotel = Told.Of<BiEventQuillane>();
        // Only the first message has numbers for the room and the place.
        foreach (var (room, place) in ((object, object)[])[(1, "300101"), ("the lobby", 300101), (1, "the sofa")])
            EventDispatcher.Tell(EventEnum.ONNodeFirstPurchased, room, 2u, place, 77, DecorRoomItemChangeReason.ADS, 3);
        // Told without any values; neither list may gain an event from it, as the Single below
        // demands.
        EventDispatcher.Tell(EventEnum.OnCompleteRoom);

        // The values change their types on the way: the text "300101" becomes a number, the number
        // 77 a text, and the reason the name of its enum member.
        Assert.True(
            Assert.Single(cards).Decoration
                is { Feature: "purchase_style", RoomItemId: 300101, ItemStyleId: "77", ChangeReason: "ADS", CoinCost: 3 }
        );
        Assert.True(Assert.Single(hotel).Decoration is { Feature: "purchase_style", RoomEnterTime: 2, ChangeReason: "" });
        Assert.All(Lines, static line => Assert.Contains(EventEnum.ONNodeFirstPurchased, line));
    }

    /// <summary>
    /// Marks a and b are told while no save is loaded, and c after the reload. The card game sends
    /// c at once and then one waiting event a frame: "ca", then "cab". The hotel puts c behind the
    /// others and needs three frames: "a", "ab", "abc".
    /// </summary>
    [Fact]
    public void WhatIsToldBeforeTheSaveIsReadFollowsOneAFrameAndOnlyTheHotelKeepsTheOrder()
    {
        Host.Step(0.1f);
        var cards = Told.Of<BiEventPennmark>();
        var hotel = Told.Of<BiEventQuillane>();
        StorageManager.Instance.Release();
        Tell("a");
        Tell("b");
        StorageManager.Instance.Reload();
        StorageManager.Instance.GetStorage<StorageHotel>().MaxLevel = 11004;
        SceneFsm.mInstance.ClientInited = false;
        HotelCoinModel.Instance.SetCoin(70);
        Tell("c");
        foreach (var expected in new[] { ("ca", "a"), ("cab", "ab"), ("cab", "abc") })
        {
            // No time passes in these frames, so it is the frame and not a delay that lets the
            // next event out.
            Host.Frame(0);
            Assert.Equal(
                expected,
                (
                    string.Concat(cards.Select(static each => each.ItemChange.Data1)),
                    string.Concat(hotel.Select(static each => each.ItemChange.Data1))
                )
            );
        }
        Assert.Equal("ITEM_WILD", cards[0].ItemChange.Item);
        // Mark a was told before the save was there, yet it carries the 70 coins set later: the
        // common part is filled in on sending. Current keeps the 120 given by the caller. MaxLevel
        // 11004 yields the map 11.
        Assert.True(
            hotel[0]
                is {
                    ItemChange: { Item: "ITEM_COIN", Amount: -50, Current: 120 },
                    Common: { CurrentCoin: 70, MaxMapId: 11, Upgrade: "" }
                }
        );

        static void Tell(string mark)
        {
            SolitaireBIManager.Instance.SendItemChangeEvent("Wild", 1, 1, new(data1: mark));
            HotelBI.Instance.SendItemChangeEvent("Coin", -50, 120, new() { data1 = mark });
        }
    }

    [Theory]
    [InlineData("ITEM_CHANGE_REASON_COOKING_GET", 31)]
    [InlineData("COOKING_GET", 31)]
    [InlineData("NO_SUCH_REASON", 0)]
    public void TablesNameReasonsWithOrWithoutTheirFamily(string name, int number) =>
        Assert.Equal(number, (int)HotelBI.ParseItemChangeReason(name));

    /// <summary>
    /// Surplus underscores do no harm, but a wrong family does. "38" must fail although
    /// Enum.TryParse would take it as a number, and a failure leaves the type at 0.
    /// </summary>
    [Theory]
    [InlineData("GAME_EVENT_FTE_PASS_11", 38)]
    [InlineData("__GAME__EVENT_UPGRADE_", 130)]
    [InlineData("GAME_EVENT_TYPE_GAME_EVENT_UPGRADE", 0)]
    [InlineData("38", 0)]
    [InlineData("", 0)]
    public void TablesNameHotelEventsInCapitals(string name, int number)
    {
        Assert.Equal(number > 0, HotelBI.TryParseGameEventType(name, out var type));
        Assert.Equal(number, (int)type);
    }

    [Fact]
    public void EveryNameAndReasonOfTheCardGameIsOneThatTheServerKnows()
    {
        // The source is searched as text, so a misspelt event name is found without running the
        // code that sends it.
        var source = Directory.GetFiles(Path.Combine(Resources.Folder, "../src/Game"), "*.cs", SearchOption.AllDirectories);
        foreach (var name in source.SelectMany(static file => EventName().Matches(File.ReadAllText(file))))
            Assert.Contains(name.Groups[1].Value, Enum.GetNames<GameEventType>());
        // A name such as PassLevel becomes ITEM_CHANGE_REASON_Pass_Level, which must lead to the
        // same number as in the wallet's own enum.
        foreach (var reason in Enum.GetValues<Game.Wallet.ItemChangeReason>())
            Assert.Equal(
                (int)reason,
                (int)HotelBI.ParseItemChangeReason("ITEM_CHANGE_REASON" + Capital().Replace($"{reason}", "_$0"))
            );
    }

    [Fact]
    public void AFirstTimeIsToldOnce()
    {
        const GameEventType First = GameEventType.GameEventFteGuide2;
        var told = Told.Of<BiEventPennmark>();
        // What counts is the event type, not the text: the second call differs in its text and is
        // still dropped.
        SolitaireBIManager.Instance.SendOneTimeGameBI(First, "first");
        SolitaireBIManager.Instance.SendOneTimeGameBI(First, "second");
        Assert.Equal(
            ["first"],
            told.Where(static each => each.GameEvent?.GameEventType == First).Select(static each => each.GameEvent.Data1)
        );
    }

    [Fact]
    public void TheHotelTellsAnEventByItsNameUnlessThereIsNone()
    {
        var told = Told.Of<BiEventQuillane>();
        // An unknown name sends nothing at all, rather than an event without a type.
        HotelBI.Instance.SendBIGameEvent("GAME_EVENT_NOBODY_KNOWS", "lost");
        HotelBI.Instance.SendBIGameEvent("GAME_EVENT_LIKE_US_POP", "told");
        Assert.Equal(["told"], told.Select(static each => each.GameEvent.Data1));
    }

    /// <summary>
    /// The group leaves out the quotation marks, so that it can be compared with the enum's names.
    /// </summary>
    [GeneratedRegex("\"(GameEvent\\w+)\"")]
    private static partial Regex EventName();

    [GeneratedRegex("[A-Z]")]
    private static partial Regex Capital();
}
