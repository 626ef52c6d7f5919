/*
 * Checks how a table class is matched to its JSON file and columns, and how a test folder takes
 * precedence over the normal location. Each test gets its own resources and manager from the
 * constructor, and Dispose gives the resources back.
 */
using Engine.Tests;
using Sdk.Core;

namespace Sdk.Tests.Core;

public sealed class TableManagerTests : IDisposable
{
    private readonly OwnResources resources = new();
    private readonly TableManager tables = new();

    public TableManagerTests()
    {
        // TableRoom_Level finds this file through its name without "Table", in lower case. The
        // column "xp" must not overwrite the field Xp, so the second row keeps 30. Both rows share
        // the id 2, and the look-up by id returns the first.
        resources.Write("configs/home/room_level.json", """{"v":[{"id":2,"Xp":20,"more":1},{"id":2,"Xp":30,"xp":5}]}""");
        tables.InitLocation("configs/home");
        tables.TestFolder = resources.Folder;
    }

    public void Dispose() => resources.Dispose();

    [Fact]
    public void AClassFindsItsRowsByNameAndExactColumns()
    {
        Assert.Equal([20, 30], tables.GetTable<TableRoom_Level>().Select(row => row.Xp));
        Assert.Equal(20, tables.GetTableByID<TableRoom_Level>(2)?.Xp);
        Assert.Null(tables.GetTableByID<TableRoom_Level>(3));
        Assert.Empty(tables.GetTable<TableSound>());
    }

    [Fact]
    public void ATableInTheTestFolderReplacesOnlyItselfAndANamedFolderIsReadWhereItLies()
    {
        // This file lies directly in the test folder and is a bare array, while the room table
        // sits inside an object; both forms are read.
        resources.Write("sound.json", """[{"id":1}]""");
        Assert.Single(tables.GetTable<TableSound>());
        Assert.Equal(2, tables.GetTable<TableRoom_Level>().Count);

        // Naming a folder switches off the replacement: configs/home holds no sound table, so the
        // result is empty.
        Assert.Empty(tables.GetTable<TableSound>("configs/home"));
        Assert.Single(tables.GetTable<TableSound>(resources.Folder));
        // The same folder path gives rows only while it is set as the test folder.
        tables.TestFolder = null;
        Assert.Empty(tables.GetTable<TableSound>(resources.Folder));
    }

    private sealed class TableRoom_Level : TableBase
    {
        public int id = 0;
        public int Xp = 0;

        public override int GetID() => id;
    }

    private sealed class TableSound : TableBase
    {
        public int id = 0;

        public override int GetID() => id;
    }
}
