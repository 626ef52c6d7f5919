using System.Collections;
using System.Text.Json;
using Engine;
using Game.Config.Hotel;
using Sdk.Core;

namespace Game.Config.Rooms;

// The tables that are found by their class. Each is read when it is first needed; a table that the game does not ship has no
// rows.
public sealed partial class DataVisiter
{
    private readonly Dictionary<Type, IList> tables = [];

    public string GetSoundName(int soundId) => Row<TableSound>(soundId)?.sound_name ?? "";

    public int GetGlobalNumberConfig(string key) => Rows<TableGlobal_Config_Number>().Find(row => row.key == key)?.value ?? 0;

    public string GetGlobalStringConfig(string key) => Rows<TableGlobal_Config_String>().Find(row => row.key == key)?.value ?? "";

    public TableStory? GetTableStory(int id) => Row<TableStory>(id);

    public TableStory_Role? GetTableRole(int id) => Row<TableStory_Role>(id);

    public List<TableGlobal_Item> GetItemConfigs() => Rows<TableGlobal_Item>();

    public List<TableCooking_Room> GetCookingRoomConfigs() => Rows<TableCooking_Room>();

    /// <summary>The price after so many spins; the last row is used for all later ones.</summary>
    public TableWheel_Expend? GetSpinCostConfig(int count)
    {
        var rows = Rows<TableWheel_Expend>();
        return rows.Count == 0 ? null : rows[Math.Clamp(count, 0, rows.Count - 1)];
    }

    public TableRoom_Level? GetTableRoomLevel(int roomId, int level) =>
        GetTableRoomLevels(roomId).Find(row => row.Level == level);

    public List<TableRoom_Level> GetTableRoomLevels(int roomId) => Rows<TableRoom_Level>().FindAll(row => row.Room_id == roomId);

    public HotelWorldConfig? GetChapterConfig(int chapter) =>
        HotelConfigManager.Instance.WorldConfigDic.GetValueOrDefault(chapter);

    /// <summary>Forgets these tables, so that they are read again when they are next needed.</summary>
    public void ClearCatch() => tables.Clear();

    /// <summary>The first row with that id: for features whose row classes are not known here.</summary>
    public T? Row<T>(int id)
        where T : TableBase, new() => Rows<T>().Find(row => row.GetID() == id);

    private List<T> Rows<T>()
        where T : TableBase, new()
    {
        if (tables.TryGetValue(typeof(T), out var known))
            return (List<T>)known;
        List<T> rows = [];
        try
        {
            rows = TableManager.Instance.GetTable<T>();
        }
        catch (JsonException error)
        {
            Log.Error($"The table {TableManager.NameOf(typeof(T))}: {error.Message}");
        }
        tables[typeof(T)] = rows;
        return rows;
    }
}
