// For the developer menu and tools that want a table's text rather than its rows.
using Engine;

namespace Sdk.Core;

public sealed partial class TableManager
{
    /// <summary>Whether the folder of test tables exists.</summary>
    public bool CheckDebugConfigDirExists() => Directory.Exists(TestFolder);

    /// <summary>The text of a record class's table; null when it is missing.</summary>
    public string? GetTextAsset(Type type) => Text(type, location, TestFolder);

    public string? GetTextAsset(Type type, string tableLocation) => Text(type, tableLocation, OnDisk(tableLocation));

    /// <summary>The first row with that id. Reads the whole table each time.</summary>
    public T? GetTableByID<T>(int index)
        where T : TableBase, new() => GetTable<T>().Find(row => row.GetID() == index);

    private static string? Text(Type type, string tableLocation, string? testFolder) =>
        TestText(testFolder, NameOf(type)) ?? Resources.Load<string>($"{tableLocation}/{NameOf(type)}");

    /// <summary>What a table's file holds, for tools that write one.</summary>
    public sealed class WrapperList<T>
    {
        public List<T> v = [];
    }
}
