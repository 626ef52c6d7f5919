/*
 * Checks how a save is mended or filled in: the places of a room, the version of the tables, the
 * room that fits the levels won, and the highest hotel level. Each test writes a state straight
 * into the storage or the models, runs the mending call and reads the same state back. They work
 * on shared singletons, so what is set up last before the call counts.
 */
using Engine;
using Game.Config.Rooms;
using Game.Frame;
using Game.Home;
using Game.Hotel;
using Game.Rooms;
using Game.Rooms.Model;
using Sdk.Storage;

namespace Game.Tests.Rooms;

public sealed class RoomSaveTests : Scene
{
    public RoomSaveTests() => Host.Frame(1 / 60f);

    private static StorageHome Home => StorageManager.Instance.GetStorage<StorageHome>();

    // A letter for each place of the lobby: "o" is furnished with its second design, "-" is owned but has no design yet, "+" was
    // given by the repair. The place with the number "free" costs nothing any more when the repair runs.
    [Theory]
    [InlineData("............", 0, false, "............")]
    [InlineData("ooo.........", 3, false, "ooo.........")]
    [InlineData("oo-.........", 3, false, "oo-.........")]
    [InlineData("ooo.........", 3, true, "ooo.........")]
    [InlineData("oooooooooooo", 12, true, "oooooooooooo")]
    [InlineData("ooo.........", 2, false, "oo..........")]
    [InlineData("ooo.........", 5, false, "ooo++.......")]
    [InlineData("oo..o.......", 3, false, "oo+.........")]
    [InlineData("...o........", 0, false, "............")]
    [InlineData("oo..........", 3, true, "oo++++++++++")]
    [InlineData("ooo.........", 2, false, "ooo.........", 2)] // She got it for nothing.
    [InlineData("ooo.........", 3, false, "ooo.........", 2)] // She paid for it while it had a price.
    [InlineData("o.oo........", 3, false, "o.oo........", 2)] // It is new in the tables.
    [InlineData("oo.o........", 2, false, "oo+.........", 2)]
    public void TheRepairLaysOutAsManyPlacesAsWerePaidForAndKeepsWhatWasChosen(
        string before,
        int paid,
        bool isNextOpen,
        string after,
        int free = 0
    )
    {
        var room = RoomManager.Instance.GetRoom(1)!.Data;
        var places = room.GetAllNode().Keys.ToList();
        // The letters are matched to the places by the order of the table's keys. Both "o" and "-"
        // are owned, but only "o" gets a design.
        foreach (var (index, id) in places.Index().Where(place => before[place.Index] != '.'))
        {
            room.BuyNodeSuccess(id);
            if (before[index] == 'o')
                room.BuyItem(id, $"{id}_2");
        }
        room.Open();
        // Set after the purchases, so that the repair sees the row's number whatever the buying
        // has counted.
        Home.Rooms[1].PurchasedNodeCount = paid;
        room.IsAlreadyReward = true;
        if (isNextOpen)
            RoomManager.Instance.UnLockRoom(2);
        if (free > 0)
        {
            // The number counts from 1, and 0 means that no place is free. A free place that she
            // does not own loses its stored node too.
            var place = places[free - 1];
            room.GetAllNode()[place].Unlock_Cost = "";
            if (before[free - 1] == '.')
                Home.Rooms[1].Nodes.Remove(place);
        }

        // The result tells whether anything was changed. With three paid, "oo..o" becomes "oo+":
        // the gap is filled with a given design and the place beyond the count is taken back. If
        // the next room is open, all the missing places are given.
        Assert.Equal(before != after, StorageHomeFixer.TryFixByRoomId(1));
        Assert.Equal(
            after,
            string.Concat(
                places.Select(id =>
                    !room.IsNodeOwned(id) ? '.'
                    : !room.IsNodeInstalled(id) ? '-'
                    : room.GetNodeSelectedItemId(id) == $"{id}_2" ? 'o'
                    : '+'
                )
            )
        );
        Assert.Equal((true, isNextOpen && before != after), (room.IsAlreadyReward, room.IsShowComplete));
        room.Open();
        // A second run must find nothing left to do, or the repair would change the save again and
        // again.
        Assert.False(StorageHomeFixer.TryFixByRoomId(1));
    }

    [Theory]
    [InlineData(300101, 2)]
    [InlineData(77, 1)] // Only the older tables have it.
    [InlineData(300201, 0)] // It belongs to the second room.
    public void ASaveGetsTheNewestTablesThatKnowItsPlaces(int placeInTheLobby, int version)
    {
        var older = QZ7CfgHomeConfigManager.Instance.TableRoomNodeList;
        older.Add(new TableRoom_Node { Id = 77, Nod_Room_ID = 1 });
        Home.Rooms[1].Nodes[placeInTheLobby] = new StorageNode { Id = placeInTheLobby };
        // No table knows this room's place, so the room must be gone afterwards in each of the
        // three cases.
        Home.Rooms[5] = new StorageRoom { Id = 5, Nodes = { [9] = new StorageNode { Id = 9 } } };
        Home.HomeConfigVersion = 0;
        HomeConfigModel.Instance.Init();
        // Compares the list itself and not its rows, which shows that the older tables are really
        // the ones in use.
        var isServed = HomeConfigModel.Instance.GetRoomNodeList() == older;
        // Taken out before the assertion, so that a failure does not leave place 77 in the shared
        // table.
        older.RemoveAt(older.Count - 1);
        Assert.Equal((version, version == 1, false), (Home.HomeConfigVersion, isServed, Home.Rooms.ContainsKey(5)));
    }

    [Theory]
    [InlineData(12, 2)]
    [InlineData(30, 3)]
    [InlineData(420, 9)]
    public void TheStarsOfTheLevelsCarryHerThroughTheRoomsAtAnEvenPace(int won, int room)
    {
        // Near the end of the road the border between two rooms may lie some levels earlier.
        var sooner = room == 9 ? won - 60 : won - 2;
        // Tries both sides of the border: with 10 levels won she is still in room 1, with 13 in
        // room 2. For the last row it is 360 and 421.
        foreach (var (level, expected) in new[] { (sooner, room - 1), (won + 1, room) })
        {
            // The second pass must not build on the rooms that the first one has made.
            Home.Rooms.Clear();
            RoomManager.Instance.Init();
            RoomsPast.Make(new ReadyPlayer("", level + 1, Days: 0));
            Assert.Equal(expected, Home.CurrentRoom);
        }
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(11007, 11007)]
    [InlineData(99003, 12001)]
    public void TheHighestHotelLevelComesBackFromAMapThatIsNoneOfHers(int saved, int mended)
    {
        HotelMapModel.Instance.UnlockMap(11);
        RoomManager.UnlockMap(11);
        ClientMgr.Instance.MaxLevel = saved;
        // With map 11 open, 0 and 11007 stay as they are, while 99003 is replaced by 12001.
        SceneFsmHome.TryFixErrorMaxLevel();
        Assert.Equal(mended, ClientMgr.Instance.MaxLevel);
    }
}
