/*
 * Checks the rules by which a room's record turns into the status of its places and designs,
 * without any screen. Open builds a RoomData from the small table in Places and from the shared
 * record. Calling it again on the same record therefore acts as closing and reopening the game.
 * The tests buy places and designs, or write a contradictory record first, and compare what the
 * next reading makes of it.
 */
using Game.Config.Rooms;
using Game.Frame;
using Game.Rooms.Model;
using Sdk.Storage;

namespace Game.Tests.Rooms;

public sealed class RoomDataTests : Scene
{
    // Place 1 opens place 2, which is free. Place 2 opens place 3 and the special place 4. Place 5 does not count. Each has the
    // designs 1 and 2.
    private static readonly TableRoom_Node[] Places =
    [
        new()
        {
            Id = 1,
            Unlock_Cost = $"{ResourceId.Star},1",
            Node_Next = [2],
        },
        new() { Id = 2, Node_Next = [3, 4] },
        new() { Id = 3, Unlock_Cost = $"{ResourceId.Star},2" },
        new()
        {
            Id = 4,
            Unlock_Cost = $"{ResourceId.Star},9",
            Is_Specail = 1,
        },
        new()
        {
            Id = 5,
            Unlock_Cost = $"{ResourceId.Star},1",
            Node_Count = true, // In spite of its name: it does not count.
        },
    ];

    /// <summary>
    /// The one thing that outlives an Open. What a RoomData does not write here is lost at the next
    /// step.
    /// </summary>
    private readonly StorageRoom record = new();

    // The first text has the steps: "3" buys place 3, and "3_1" chooses its design 1. After each step the game is closed and the
    // room is read again. The second text has a digit for each place: 0 locked, 1 open, 2 bought, 3 with one of its designs, 4
    // with both.
    [Theory]
    [InlineData("", "10000", 0, false, false)]
    [InlineData("1", "20000", 1, false, true)]
    [InlineData("1 1", "20000", 1, false, true)]
    [InlineData("1 1_1", "32000", 2, false, true)]
    [InlineData("1 1_1 1_2 2_2", "43110", 2, false, false)]
    [InlineData("1 1_1 2_1 2_2 1", "34110", 2, false, false)]
    [InlineData("1 1_1 2_1 4 4_1 5", "33132", 3, false, false)]
    [InlineData("1 1_1 2_1 3", "33210", 3, true, true)]
    [InlineData("1 1_1 2_1 3 3_2", "33310", 3, true, false)]
    public void PlacesOpenOneAfterAnotherAndNeverFallBack(
        string steps,
        string statuses,
        int owned,
        bool isComplete,
        bool isChoiceOpen
    )
    {
        var room = Open();
        foreach (var step in steps.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (step.Contains('_'))
                room.BuyItem(DataUtils.NodeOf(step), step);
            else
                room.BuyNodeSuccess(DataUtils.NodeOf(step));
            // For "1 1_1": buying place 1 gives 20000. Its first design makes that a 3 and opens
            // place 2, which is free and so bought at once: 32000. Places 3 and 4 stay locked
            // until place 2 has a design.
            room = Open();
        }
        Assert.Equal(
            (statuses, owned, isComplete, isChoiceOpen),
            (
                string.Concat(Places.Select(place => (int)room.GetNodeStatus(place.Id))),
                room.CurrentOwnNodeCount,
                room.HasAllPlaces,
                room.IsChoiceOpen
            )
        );
        // This count follows another rule: it leaves out the free place 2 but includes place 5. In
        // 33132 it is also 3, from places 1, 4 and 5.
        Assert.Equal(Places.Count(place => place.Id != 2 && room.IsNodeOwned(place.Id)), record.PurchasedNodeCount);
        Assert.False(room.IsRoomComplete);
        // Set by hand, because the free place 2 is not counted and purchases alone would stop at 4
        // of 5.
        record.PurchasedNodeCount = Places.Length;
        Assert.True(room.IsRoomComplete);
    }

    [Theory]
    [InlineData(3, "", "1_2", 3, "1_2")]
    [InlineData(4, "", "", 2, "")]
    [InlineData(2, "1_2", "", 3, "1_2")]
    [InlineData(0, "1_2", "1_1", 4, "1_2")]
    [InlineData(3, "1_9", "1_9", 3, "1_9")]
    public void APlaceWhoseRecordContradictsItselfCanBeFinishedAndKeepsItsChoice(
        int status,
        string chosen,
        string paidFor,
        int mended,
        string shown
    )
    {
        // The designs decide over the status. A 3 without a choice takes the paid design, a 4
        // without any design falls back to 2, and a 0 with two different designs becomes 4. A
        // design missing from the table, 1_9, is kept.
        record.Nodes[1] = new StorageNode
        {
            Id = 1,
            Status = status,
            SelectedItemId = chosen,
        };
        if (paidFor.Length > 0)
            record.Nodes[1].Items.Add(new StorageItem { Id = paidFor, Status = (int)RoomItem.Status.Received });
        var room = Open();
        Assert.Equal((mended, shown), ((int)room.GetNodeStatus(1), room.GetNodeSelectedItemId(1)));
    }

    [Fact]
    public void ADesignIsBoughtOnceAndALockedOneSaysSo()
    {
        var room = Open();
        Assert.True(room.BuyItem(1, "1_1"));
        Assert.True(room.BuyItem(1, "1_2"));
        // The repeated purchase is refused and does not change the choice, which stays with the
        // design bought last.
        Assert.False(room.BuyItem(1, "1_1"));
        Assert.Equal("1_2", room.GetNodeSelectedItemId(1));
        Assert.Equal(RoomItem.Status.Lock, room.GetItemStatus(5, "5_2"));
        // Of the two designs of place 5, the record holds just the locked one.
        Assert.True(Assert.Single(record.Nodes[5].Items).Locked);
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("151,5;50006,200", "151x5 50006x200")]
    [InlineData("50006,300;151,1;50006,300", "50006x600 151x1")]
    public void APriceNamesEachResourceOnce(string text, string price) =>
        Assert.Equal(
            price,
            string.Join(' ', RoomData.PriceOf(new TableRoom_Item { Item_Price = text }).Select(cost => $"{cost.id}x{cost.count}"))
        );

    private RoomData Open() =>
        new(
            new TableRoom { Start_Node = 1 },
            Places,
            [
                .. from place in Places
                from design in Enumerable.Range(1, 2)
                select new TableRoom_Item { ItemId = $"{place.Id}_{design}", Unlock_lv = (place.Id, design) == (5, 2) ? 3 : 0 },
            ],
            record
        );
}
