/*
 * Gives the rooms, nodes, items or item types of one configuration version. The version is looked
 * up without a check, so it must be present in VersionConfigManagers. Each call copies the whole
 * list, so keep the result instead of asking again in a loop.
 */
using Sdk.Core;

namespace Game.Config.Rooms;

// The rows are copies, which may be changed.
public sealed partial class HomeConfigModel
{
    public List<TableRoom> GetRoomListFromVersion(int version) => RowReader.Copy(VersionConfigManagers[version].TableRoomList);

    public List<TableRoom_Node> GetRoomNodeListFromVersion(int version) =>
        RowReader.Copy(VersionConfigManagers[version].TableRoomNodeList);

    public List<TableRoom_Item> GetRoomItemListFromVersion(int version) =>
        RowReader.Copy(VersionConfigManagers[version].TableRoomItemList);

    public List<TableRoom_ItemType> GetRoomItemTypeListFromVersion(int version) =>
        RowReader.Copy(VersionConfigManagers[version].TableRoomItemTypeList);
}
