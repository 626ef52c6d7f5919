using Game.Config;
using Game.Config.Rooms;

namespace Game.Rooms;

/// <summary>Proof-reads both layouts of the rooms.</summary>
internal static class RoomTables
{
    public static void Check(ConfigCheck check)
    {
        Home(check, QZ7CfgHomeConfigManager.Instance);
        Home(check, QZ7CfgHomeConfigManager.V2);
    }

    private static void Home(ConfigCheck check, QZ7CfgHomeConfigManager file)
    {
        var rooms = file.TableRoomList.Select(row => row.Id).ToHashSet();
        var nodes = file.TableRoomNodeList.Select(row => row.Id).ToHashSet();
        var kinds = file.TableRoomItemTypeList.Select(row => row.Id).ToHashSet();
        check.Each(file, "tableroom", file.TableRoomList, row => row.Id, row =>
        {
            check.Text(row.Room_Name);
            check.Text(row.RoomTips);
            check.Entries(row.CompleteRewards);
            check.Price(row.UnlockCost);
            if (row.Start_Node > 0)
                check.Known("node", nodes, row.Start_Node);
        });
        check.Each(file, "tableroom_node", file.TableRoomNodeList, row => row.Id, row =>
        {
            check.Known("room", rooms, row.Nod_Room_ID);
            check.Known("kind of node", kinds, row.Nod_Type_ItemType);
            row.Node_Next.ForEach(id => check.Known("node", nodes, id));
            check.Price(row.Unlock_Cost);
        });
        check.Each(file, "tableroom_item", file.TableRoomItemList, row => row.Id, row =>
        {
            check.Sprite($"Icon{row.RoomRes_id}/{row.Beijzhu6}");
            check.Text(row.Beijzhu5);
            check.Price(row.Item_Price);
            check.Known("node", nodes, int.TryParse(row.ItemId.Split('_')[0], out var node) ? node : 0);
        });
    }
}
