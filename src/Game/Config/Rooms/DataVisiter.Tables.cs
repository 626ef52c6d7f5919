using System.Collections;
using System.Text.Json;
using Engine;
using Sdk.Core;
using Sdk.Network;

namespace Game.Config.Rooms;

// The tables that are found by their class. Each is read when it is first needed; a table that the game does not ship has no
// rows.
public sealed partial class DataVisiter
{
    private readonly Dictionary<Type, IList> tables = [];

    public string GetGlobalStringConfig(string key) =>
        Settings<TableGlobal_Config_String>().Find(row => row.key == key)?.value ?? "";

    /// <summary>The first row with that id: for features whose row classes are not known here.</summary>
    public T? Row<T>(int id)
        where T : TableBase, new() => Rows<T>().Find(row => row.GetID() == id);

    // A setting may be asked for before its table is there: one without rows is read again each time.
    private List<T> Settings<T>()
        where T : TableBase, new()
    {
        var rows = Rows<T>();
        if (rows.Count == 0)
            tables.Remove(typeof(T));
        return rows;
    }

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
            // These texts name the folders of downloads, so the statistics hear of it.
            if (typeof(T) == typeof(TableGlobal_Config_String))
                BIManager.Instance.SendException(error);
        }
        tables[typeof(T)] = rows;
        return rows;
    }
}
