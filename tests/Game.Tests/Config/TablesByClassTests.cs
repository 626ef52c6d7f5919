/*
 * Tests the classes that read single tables and shipped lists: look-ups by key and place, and what
 * they answer when a table is empty or damaged. Write puts a table into a temporary folder and
 * points the shared table manager at it, so it has to run before the look-up that is to see those
 * rows. Dispose deletes the folder after each test.
 */
using System.Text.Json;
using Engine;
using Game.Config;
using Game.Config.Rooms;
using Game.Frame;
using Protocol;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;

namespace Game.Tests.Config;

public sealed class TablesByClassTests : Scene, IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void ABoxOpensIntoPiecesByTheTableAndStaysABoxWithoutOne()
    {
        const int Piece = ResourceId.fragment_combo_helper;
        var pieces = ItemFragmentSubSystem.Instance;
        var box = new ItemData(ResourceId.fragment_box, 3);
        // A hundred draws have to bring out all four contents, each with the box's own count of 3.
        // They are sorted, as the order of the draws does not matter.
        var opened = Enumerable.Range(0, 100).Select(_ => pieces.Random(box)).Select(static item => (item.id, item.count));
        Assert.Equal([(1001, 3), (1002, 3), (1003, 3), (Piece, 3)], opened.Distinct().Order());
        // Seven pieces are too few and give null; the eighth completes the item.
        Assert.Equal((null, ResourceId.combo_helper), (pieces.Fragment2Item(Piece, 7)?.id, pieces.Fragment2Item(Piece, 8)?.id));

        Write("fragment", "[]");
        // The subsystem takes up the emptied table only when told to. Without rows the same box
        // comes back unopened, and the cost falls back to 1.
        pieces.ReLoadConfig();
        Assert.Same(box, pieces.Random(box));
        Assert.Equal(1, pieces.GetFragment2ItemCost(Piece));
    }

    [Fact]
    public void RowsAreFoundByKeyAndPlaceAndADamagedTableHasNone()
    {
        Write("wheel_expend", """[{"id": 1, "Expend_Item_num": 10}, {"id": 2, "Expend_Item_num": 20}]""");
        Write("room_level", """[{"id": 1, "Room_id": 1, "Level": 2}, {"id": 2, "Room_id": 2, "Level": 2}]""");
        Write("global_config_number", "[{");
        var tables = DataVisiter.Instance;

        // Places outside the table are drawn to its ends: -3 gives the first row and 1000 the
        // last.
        Assert.Equal((10, 20), (tables.GetSpinCostConfig(-3)!.Expend_Item_num, tables.GetSpinCostConfig(1000)!.Expend_Item_num));
        // Both rows have level 2, so a look-up that ignored the room would return the row with id
        // 1.
        Assert.Equal(2, tables.GetTableRoomLevel(2, 2)!.GetID());
        // A damaged table and an unknown key both give the empty value of their type; just one
        // line is logged for the two.
        Assert.Equal((0, ""), (tables.GetGlobalNumberConfig("any"), tables.GetGlobalStringConfig("none")));
        Assert.Single(Lines);
        Write("global_config_number", """[{"id": 1, "key": "any", "value": 7}]""");
        // The failed read is not remembered: the repaired table is read as soon as it is there.
        Assert.Equal(7, tables.GetGlobalNumberConfig("any"));
    }

    [Fact]
    public void DamagedTextsAreReportedAndADamagedRoomHasNoView()
    {
        var reports = new List<string?>();
        // Subscribed before the damaged read, which queues the report. A message of another kind
        // would add a null and fail the comparison below.
        BIManager.Instance.Queued += message => reports.Add((message as BiEventCommon)?.ErrorEvent?.LogType);
        Write("global_config_string", "[{");
        Assert.Equal("", DataVisiter.Instance.GetGlobalStringConfig("room_path"));
        Assert.Equal(["Exception"], reports);

        using var files = new ResourceFolder();
        files.Write("RoomRes/Configs/Room/Room77/Base.json", """{"nodes": null}""");
        Assert.Null(DataVisiter.Instance.GetRoomNodeViewConfig(77));
    }

    [Fact]
    public void ShippedListsAreRead()
    {
        Host.Step(0.1f);
        Assert.False(MaskWord.Check("BullShitter"));
        // Only the last part of the path is matched, and its case counts: "icons" is found,
        // "Icons" is not.
        Assert.Equal("icons", AtlasConfigController.Instance.GetAtlasPath("any/where/icons")!.SdPath);
        Assert.Null(AtlasConfigController.Instance.GetAtlasPath("Icons"));
    }

    [Fact]
    public void TheServerMayReplaceTablesAndTextsUnderTheirKeys()
    {
        Host.Step(0.1f);
        // The game's own texts are read once a process, perhaps in an earlier test.
        new LocaleConfigManager().InitConfigs(ChangeableConfig.Instance.AddChangeableConfig);
        // locale_en is known through the callback handed to InitConfigs above.
        Assert.All(["game", "world", "locale_en"], static key =>
            Assert.NotNull(ChangeableConfig.Instance.GetRemoteStringValue(key))
        );
    }

    [Fact]
    public void PlayersGetTheReleaseSettingsAndNoSecretOfTheBuild()
    {
        var shipped = Resources.Load<string>(ConfigurationController.ConfigurationControllerPath)!;
        var settings = JsonSerializer.Deserialize<ConfigurationController>(shipped)!;

        Assert.Equal(0, settings.version);
        // Searches the raw text, so even an empty setting whose name contains "pass" may not be in
        // the file. The two properties below must therefore get their empty texts from the class.
        Assert.DoesNotMatch("(?i)keystore|pass", shipped);
        Assert.Equal(("", ""), (settings.AndroidKeyStorePass, settings.AndroidKeyStoreAliasPass));
    }

    /// <summary>
    /// Writing the same table again overwrites it, which lets a test go from damaged to good rows.
    /// </summary>
    private void Write(string table, string rows)
    {
        TableManager.Instance.TestFolder = folder.FullName;
        File.WriteAllText(Path.Combine(folder.FullName, table + ".json"), rows);
    }
}
