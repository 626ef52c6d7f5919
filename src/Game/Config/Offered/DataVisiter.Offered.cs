/*
 * Looks up rows of the room tables, singly or as lists and dictionaries. Most answers come from
 * Row, Rows and Settings, but chapters come from HotelConfigManager and item types from
 * HomeConfigModel. A single row that is not found gives null, while a sound's name falls back to
 * "" and a global number to 0.
 */
using Game.Config.Hotel;

namespace Game.Config.Rooms;

public sealed partial class DataVisiter
{
    /// <summary>
    /// ToDictionary throws on a repeated key, so room ids must be unique. The dictionary is built
    /// at each call.
    /// </summary>
    public Dictionary<int, TableRoom> GetRooms() => Rooms.ToDictionary(static room => room.Id);

    public string GetSoundName(int soundId) => Row<TableSound>(soundId)?.sound_name ?? "";

    /// <summary>
    /// A missing key and a stored 0 look the same to the caller.
    /// </summary>
    public int GetGlobalNumberConfig(string key) => Settings<TableGlobal_Config_Number>().Find(row => row.key == key)?.value ?? 0;

    public TableStory? GetTableStory(int id) => Row<TableStory>(id);

    public TableStory_Role? GetTableRole(int id) => Row<TableStory_Role>(id);

    public List<TableGlobal_Item> GetItemConfigs() => Rows<TableGlobal_Item>();

    public List<TableCooking_Room> GetCookingRoomConfigs() => Rows<TableCooking_Room>();

    /// <summary>The price after so many spins; the last row is used for all later ones.</summary>
    public TableWheel_Expend? GetSpinCostConfig(int count)
    {
        // The count is an index into the rows, so their order matters. With three rows, 0 gives
        // the first, 2 and 7 both give the last, and a negative count gives the first.
        var rows = Rows<TableWheel_Expend>();
        return rows.Count == 0 ? null : rows[Math.Clamp(count, 0, rows.Count - 1)];
    }

    public TableRoom_Level? GetTableRoomLevel(int roomId, int level) =>
        GetTableRoomLevels(roomId).Find(row => row.Level == level);

    public List<TableRoom_Level> GetTableRoomLevels(int roomId) => Rows<TableRoom_Level>().FindAll(row => row.Room_id == roomId);

    public HotelWorldConfig? GetChapterConfig(int chapter) =>
        HotelConfigManager.Instance.WorldConfigDic.GetValueOrDefault(chapter);

    /// <summary>Does nothing: these tables stay the same while the game runs.</summary>
    public void ClearCatch() { }

    public TableRoom? GetRoomCfgByResId(int roomResId) => Rooms.FirstOrDefault(room => room.RoomRes_id == roomResId);

    public Dictionary<int, TableRoom_ItemType> GetAllTableItemType() =>
        HomeConfigModel.Instance.GetRoomItemTypeList().ToDictionary(static kind => kind.Id);
}
