/*
 * Turns the measured rooms into four sheets of rows, for rooms, places, designs and kinds, and
 * into the list of English texts. Write builds the list of kinds once and hands it to Node,
 * because a place refers to its kind by position. Rows find each other by number: a design's Id
 * grows out of its place's NodeId, and a room names its first place. Text keys are spelled out
 * both in the rows and in Names, so the two must change together.
 */
using Tools;

namespace Rooms;

/// <summary>The rows of the home, and the names in them.</summary>
internal static class Tables
{
    private const int Coins = 50006;
    private const int Star = 50007;

    // From the second room on, the dearest design of every sixth place can also be had for a video. It keeps its price, because
    // there is not always a video.
    private const int VideoEvery = 6;

    /// <summary>
    /// A kind's Id is its position here plus one. A new kind in the middle would shift the numbers
    /// of those after it.
    /// </summary>
    private static readonly string[] Kinds =
    [
        "floor",
        "wall",
        "seat",
        "table",
        "bed",
        "lamp",
        "plant",
        "picture",
        "curtain",
        "carpet",
        "shelf",
        "water",
        "decor",
    ];

    /// <summary>
    /// Union keeps the order of first appearance and drops repeats. Pins that are not in Kinds
    /// therefore follow after it, in the order of rooms and slots, and Node finds a number for
    /// every pin.
    /// </summary>
    private static string[] AllKinds(List<Drawing> rooms) =>
        [.. Kinds.Union(rooms.SelectMany(room => room.Slots.Select(room.PinOf)))];

    public static void Write(Output output, List<Drawing> rooms)
    {
        var kinds = AllKinds(rooms);
        (string Name, IEnumerable<object> Rows)[] sheets =
        [
            ("tableroom", rooms.Select((room, index) => Room(room, index > 0 ? rooms[index - 1].Slots.Length : 0))),
            ("tableroom_node", rooms.SelectMany(room => room.Slots.Select((_, place) => Node(room, place, kinds)))),
            (
                "tableroom_item",
                rooms.SelectMany(room =>
                    room.Slots.SelectMany((slot, place) => slot.Offered.Select(piece => Item(room, place, piece)))
                )
            ),
            (
                "tableroom_itemtype",
                kinds.Select(
                    (kind, index) =>
                        new
                        {
                            Id = index + 1,
                            Item_TypeName = kind,
                            Item_RoomRes = kind,
                        }
                )
            ),
        ];
        var file = Output.Sheets(sheets);
        // Each save keeps to one of these two files, and nobody's hotel may lack a room.
        output.Add("Configs/QZ7/home.json", file);
        output.Add("Configs/QZ7/homev2.json", file);
        output.Add(
            "Configs/LocaleConfig/locale_en/furniture.json",
            Output.Rows(rooms.SelectMany(Names).Select(text => new { text.Key, text.Value }))
        );
    }

    /// <summary>
    /// UnlockNodeCount gets the places of the room just before, not a running total; the first room
    /// gets 0.
    /// </summary>
    private static object Room(Drawing room, int placesBefore)
    {
        var (x, y) = Drawing.FromMiddle(room.Sweep[0], room.Sweep[1]);
        return new
        {
            room.Id,
            RoomRes_id = room.Id,
            Room_Name = $"UI_room_name_{room.Id}",
            RoomTips = $"UI_room_tips_{room.Id}",
            MapId = room.Plan.Map,
            UnlockNodeCount = placesBefore,
            SumNodeCount = room.Slots.Length,
            Start_Node = room.Slots[0].NodeId,
            NeedClean = true,
            PosOffset = new[] { (int)x, (int)y },
            UnlockCost = $"{Star},{room.Plan.Sweep}",
            Item_Exp = 1,
            Sound_Id = 1,
            HomeMusic = room.Plan.Music,
            CompleteRewards = new[] { $"{Coins}|{room.Plan.Chest}", room.Plan.Gift },
        };
    }

    /// <summary>
    /// Node_Next is an empty list for the last place. CompleteOrder counts the places whose Z is no
    /// higher, the place itself included, so equal depths share a number: Z values 10, 20, 20 and
    /// 30 give 1, 3, 3 and 4.
    /// </summary>
    private static object Node(Drawing room, int place, string[] kinds)
    {
        var slot = room.Slots[place];
        return new
        {
            Id = slot.NodeId,
            Nod_Room_ID = room.Id,
            Node_Name = $"UI_room_node_{slot.NodeId}",
            Nod_Type_ItemType = Array.IndexOf(kinds, room.PinOf(slot)) + 1,
            Node_Next = room.Slots.Skip(place + 1).Take(1).Select(next => next.NodeId),
            Unlock_Cost = $"{Star},{room.Plan.StarsOf(place, room.Slots.Length)}",
            ChangeType = slot.Motion == "surface" ? 1 : 0,
            // The show builds the room from the back to the front.
            CompleteOrder = room.Slots.Count(other => other.Z <= slot.Z),
        };
    }

    /// <summary>
    /// The Ids stay apart only while a place has fewer than ten designs, as the last digit is the
    /// design's number. The prices count on three designs: a fourth would cost the same as the
    /// first.
    /// </summary>
    private static object Item(Drawing room, int place, Piece piece)
    {
        // The three designs take turns at being free, from place to place. The free one is offered first.
        var freeNumber = (place + room.Id - 1) % 3 + 1;
        // Steps from the free design, round the circle of three; adding 3 keeps the remainder from
        // going negative. In room 1 at place 1, design 2 is free, design 3 costs one win and
        // design 1 costs two: with a win of 500, that is 500 and 1000.
        var priceInWins = (piece.Number - freeNumber + 3) % 3;
        // Places count from 0, so the video falls on places 3, 9, 15 and so on.
        var isVideo = priceInWins == 2 && room.Id > 1 && place % VideoEvery == VideoEvery / 2;
        return new
        {
            Id = room.Slots[place].NodeId * 10 + piece.Number,
            piece.ItemId,
            RoomRes_id = room.Id,
            SortOrder = priceInWins + 1,
            Beijzhu5 = $"UI_room_item_{piece.ItemId}",
            Beijzhu6 = piece.File,
            Item_UseorNot = true,
            Item_Exp = 8 + 2 * priceInWins,
            Item_Price = priceInWins == 0 ? "" : $"{Coins},{priceInWins * room.Plan.Win}",
            Watch_Vedio = isVideo,
        };
    }

    /// <summary>
    /// The old piece is not among the offered ones and gets no text.
    /// </summary>
    private static IEnumerable<(string Key, string Value)> Names(Drawing room) =>
        [
            ($"UI_room_name_{room.Id}", room.Name),
            ($"UI_room_tips_{room.Id}", room.Tip),
            .. room.Slots.SelectMany(slot =>
                slot.Offered.Select(piece => ($"UI_room_item_{piece.ItemId}", piece.Name))
                    .Prepend(($"UI_room_node_{slot.NodeId}", slot.Name))
            ),
        ];
}
