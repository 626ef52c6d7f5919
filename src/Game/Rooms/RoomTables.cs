/*
 * Validates the room, node, item and item type tables and hands what is wrong to a ConfigCheck.
 * Check runs Home once for each of the two config files. Home gathers the ids, then goes through
 * the tables row by row for texts, prices, sprites and references. For a room with a start node it
 * also calls Whole, which follows the links between places to see that the room can be completed
 * and opened.
 */
using Game.Config;
using Game.Config.Hotel;
using Game.Config.Rooms;
using Game.Rooms.Model;

namespace Game.Rooms;

/// <summary>Checks the tables of the rooms, in both files that a save can keep to.</summary>
internal static class RoomTables
{
    public static void Check(ConfigCheck check)
    {
        Home(check, QZ7CfgHomeConfigManager.Instance);
        Home(check, QZ7CfgHomeConfigManager.V2);
    }

    private static void Home(ConfigCheck check, QZ7CfgHomeConfigManager file)
    {
        // Ids come from this file alone, so a reference that only the other file could satisfy is
        // reported as unknown.
        var rooms = file.TableRoomList.Select(row => row.Id).ToHashSet();
        var nodes = file.TableRoomNodeList.Select(row => row.Id).ToHashSet();
        var kinds = file.TableRoomItemTypeList.Select(row => row.Id).ToHashSet();
        check.Each(file, "tableroom", file.TableRoomList, row =>
        {
            check.Text(row.Room_Name);
            check.Text(row.RoomTips);
            check.Entries(row.CompleteRewards);
            check.Price(row.UnlockCost);
            if (row.Start_Node > 0)
                Whole(check, file, row);
        });
        check.Each(file, "tableroom_node", file.TableRoomNodeList, row =>
        {
            check.Known("room", rooms, row.Nod_Room_ID);
            check.Known("kind of node", kinds, row.Nod_Type_ItemType);
            check.Text(row.Node_Name);
            // A comma-separated text, unlike the two lists beside it. Blank parts are dropped, so
            // an empty text adds nothing.
            var added = row
                .Addition_nodes.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
                .Select(id => (int)DataUtils.NodeOf(id));
            foreach (var id in row.Node_Next.Concat(row.Node_Hide).Concat(added))
                check.Known("node", nodes, id);
            // A design belongs to the place that NodeOf derives from its ItemId. One must have no
            // price, no video and unlock level 0; a place without designs fails too.
            var designs = file.TableRoomItemList.FindAll(item => DataUtils.NodeOf(item.ItemId) == row.Id);
            if (!designs.Exists(static item => item is { Item_Price: "", Watch_Vedio: false, Unlock_lv: 0 }))
                check.Fault("has no free design");
            check.Price(row.Unlock_Cost);
        });
        check.Each(file, "tableroom_item", file.TableRoomItemList, row =>
        {
            check.Sprite($"Icon{row.RoomRes_id}/{row.Beijzhu6}");
            check.Text(row.Beijzhu5);
            check.Price(row.Item_Price);
            check.Known("node", nodes, (int)DataUtils.NodeOf(row.ItemId));
        });
        check.Each(file, "tableroom_itemtype", file.TableRoomItemTypeList, row =>
            check.Sprite($"UIDecorationMainAtlas/{row.Item_RoomRes}")
        );
    }

    /// <summary>Checks that the room can be finished, and opened from the one before it.</summary>
    private static void Whole(ConfigCheck check, QZ7CfgHomeConfigManager file, TableRoom room)
    {
        var places = file.TableRoomNodeList.FindAll(node => node.Nod_Room_ID == room.Id);
        // Except leaves out places already reached, so links that form a circle still end. If 1
        // opens 2 and 3, and 2 opens 3 and 1, the list stays 1, 2, 3. A link into another room is
        // listed but not followed, as places holds only this room's.
        var reached = new List<int> { room.Start_Node };
        // The list grows on the way, by the places that each one opens.
        for (var i = 0; i < reached.Count; i++)
            reached.AddRange([.. places.Find(node => node.Id == reached[i])?.Node_Next.Except(reached) ?? []]);
        foreach (var node in places.Where(node => RoomData.IsNeeded(node) && !reached.Contains(node.Id)))
            check.Fault($"never opens its place {node.Id}");
        // SumNodeCount must match exactly, counting just the places that RoomData.Counts accepts.
        if (places.Count(RoomData.Counts) != room.SumNodeCount)
            check.Fault($"has not {room.SumNodeCount} places");
        var before = file.TableRoomList.Find(row => row.Id == room.Id - 1);
        // The room before is the one with the id one lower. If that is missing, the comparison
        // with null is false and the fault is reported; room 1 needs none before it.
        var opens = room.Id <= 1 || before?.SumNodeCount >= room.UnlockNodeCount;
        if (!opens)
            check.Fault("never opens");
        check.Known("hotel map", [.. HotelConfigManager.Instance.MapConfigDic.Keys], room.MapId);
        check.Sprite($"RoomRes/Textures/Blueprint/Room{room.RoomRes_id}/Room{room.RoomRes_id}_Complete");
    }
}
