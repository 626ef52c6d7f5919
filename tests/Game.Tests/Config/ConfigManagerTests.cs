/*
 * Checks how the config managers read their sheets from JSON, either from a text handed in or from
 * a shipped file, and what stays in place when one of them is damaged. The constructor writes a
 * small valid global file into a ResourceFolder, and tests overwrite it or add others. The folder
 * also collects the logged lines, by which the tests see that a failure names its file. The last
 * tests cover the sums and joins of QZ7Utils, which need no files.
 */
using Game.Config;
using Game.Config.Global;
using Game.Config.Hotel;
using Game.Config.Levels;
using Game.Config.PlayerGroups;
using Game.Config.Slot;

namespace Game.Tests.Config;

public sealed class ConfigManagerTests : IDisposable
{
    /// <summary>
    /// Holds all three sheets the global manager asks for, since a text without one of them is
    /// refused as a whole. The value in consts tells which source was read.
    /// </summary>
    private const string Shipped = """
        { "consts": [{ "Id": 1, "Value": "shipped" }], "cardglobalconfig": [], "spriteatlasusename": [] }
        """;

    private readonly ResourceFolder resources = new();

    public ConfigManagerTests() => resources.Write("Configs/QZ7/gameglobal.json", Shipped);

    /// <summary>
    /// xUnit calls this after each test, so no file written by one test is seen by the next.
    /// </summary>
    public void Dispose() => resources.Dispose();

    /// <summary>
    /// Each text fails for another reason: absent, no sheets, not an object, not JSON, a sheet
    /// missing, a sheet name in the wrong case, a cell of the wrong type, or a sheet that is no
    /// list. In all cases the whole text is dropped, including its readable sheets.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("{}")]
    [InlineData("null")]
    [InlineData("[1, 2]")]
    [InlineData("no table at all")]
    [InlineData("""{ "consts": [], "cardglobalconfig": [] }""")]
    [InlineData("""{ "Consts": [], "cardglobalconfig": [], "spriteatlasusename": [] }""")]
    [InlineData("""{ "consts": [{ "Id": "x" }], "cardglobalconfig": [], "spriteatlasusename": [] }""")]
    [InlineData("""{ "consts": 5, "cardglobalconfig": [], "spriteatlasusename": [] }""")]
    public void ATextThatCannotServeGivesWayToTheShippedFile(string? text)
    {
        var file = new QZ7CfgGlobalConfigManager();
        file.InitConfig(text);
        Assert.Equal("shipped", Assert.Single(file.ConstsList).Value);
        Assert.False(file.ConfigFromRemote);
    }

    /// <summary>
    /// Sheet names must match in case, but the members of a row need not: id and useName are found.
    /// A null sheet counts as present and empty, a null text becomes an empty one, and numbers and
    /// texts are turned into each other. The time of 86,400,000,000 does not fit into an int.
    /// </summary>
    [Fact]
    public void ACompleteTextWinsAndForgivesCaseExtraMembersNullsAndNumbersAsTexts()
    {
        var file = new QZ7CfgGlobalConfigManager();
        file.InitConfig(
            """
            {
              "consts": null, "more": 1, "spriteatlasusename": [{ "id": "7", "useName": null, "SpriteName": 101, "Unknown": [3] }],
              "cardglobalconfig": [{ "PassBetProArr": [1, 3], "GrowUpHarvestSpanTime": 86400000000 }]
            }
            """
        );
        Assert.True(file.ConfigFromRemote);
        Assert.Empty(file.ConstsList);
        var name = Assert.Single(file.SpriteAtlasUseNameList);
        Assert.Equal((7, "", "101"), (name.Id, name.UseName, name.SpriteName));
        var global = Assert.Single(file.CardGlobalConfigList);
        Assert.Equal([1, 3], global.PassBetProArr);
        Assert.Equal(86_400_000_000, global.GrowUpHarvestSpanTime);
        // Unknown members are skipped without a word in the log.
        Assert.Empty(resources.Lines);
    }

    [Fact]
    public void ADamagedFileNamesItsRowAndLeavesEveryListAsItWas()
    {
        var file = new QZ7CfgGlobalConfigManager();
        file.InitConfig();
        resources.Write(
            "Configs/QZ7/gameglobal.json",
            """{ "consts": [], "cardglobalconfig": [{ "Id": 1 }, { "StarRewardPro": "much" }], "spriteatlasusename": [] }"""
        );
        file.InitConfig();
        // The new file has an empty consts sheet that reads well, yet the old row is still there:
        // lists are replaced only after all sheets were read.
        Assert.Equal("shipped", Assert.Single(file.ConstsList).Value);
        Assert.Contains(resources.Lines, line =>
            line.Contains("gameglobal", StringComparison.Ordinal)
            && line.Contains("sheet cardglobalconfig: row 2, StarRewardPro", StringComparison.Ordinal)
        );
        Assert.Contains("Load Configs/QZ7/gameglobal error!", resources.Lines);
    }

    /// <summary>
    /// The earlier text has the value sent, so the result tells it apart from the shipped file: a
    /// text without any table neither clears the lists nor brings the shipped values back.
    /// </summary>
    [Theory, InlineData("no table at all"), InlineData("[1, 2]")]
    public void ADamagedTextDoesNotUndoAnEarlierOne(string damaged)
    {
        var file = new QZ7CfgGlobalConfigManager();
        file.InitConfig(Shipped.Replace("shipped", "sent", StringComparison.Ordinal));
        file.InitConfig(damaged);
        Assert.Equal("sent", Assert.Single(file.ConstsList).Value);
    }

    [Fact]
    public void AnyFileGivesItsSheetsByName()
    {
        Assert.Equal(
            "shipped",
            HotelConfigManager
                .Instance.GetTableInfo("Configs/QZ7/gameglobal", "any")["consts"][0]
                .GetProperty("Value")
                .GetString()
        );
        // A missing file gives an empty table instead of null or an exception, and the log line
        // carries both path and key.
        Assert.Empty(HotelConfigManager.Instance.GetTableInfo("Configs/none", "none"));
        Assert.Contains("Load config error: ta=null configPath=Configs/none,key=none", resources.Lines);
    }

    [Fact]
    public void AHotelFileThatIsMissingOrEmptyIsNamedWithItsKey()
    {
        // The folder has no such file at first and then an empty one. The two cases are logged
        // differently, and neither may throw.
        new HotelConfigManager().InitConfig();
        resources.Write("Configs/CommonConfig/game.json", "");
        new HotelConfigManager().InitConfig();
        Assert.Equal(
            [
                "Load config error: ta=null configPath=Configs/CommonConfig/game,key=game",
                "Load config error: ta.text IsNullOrEmpty configPath=Configs/CommonConfig/game,key=game",
            ],
            resources.Lines.Where(static line => line.StartsWith("Load config", StringComparison.Ordinal))
        );
    }

    [Fact]
    public void AHotelFileWithoutItsSheetsLeavesTheTablesAsTheyWere()
    {
        var tables = new HotelConfigManager();
        resources.Write("Configs/WorldConfig/world.json", """{ "worlds": [{ "WorldId": 1 }], "maps": [{ "MapId": 11 }] }""");
        tables.InitWorldConfigs();
        resources.Write("Configs/WorldConfig/world.json", "{}");
        tables.InitWorldConfigs();
        // The second file is valid JSON but lacks both sheets, so the rows of the first one stay.
        Assert.Equal((1, 11), (Assert.Single(tables.WorldConfigDic).Key, Assert.Single(tables.MapConfigDic).Key));
    }

    [Fact]
    public void TheRaceComesOnlyWithTheEventsOwnText()
    {
        var race =
            """{ "rankbase": [{ "RefreshTime": 5 }], "rankreward": [], "aidata": [], "aiglobal": [], "aiput": [], "airandomname": [] }""";
        resources.Write("Configs/Events/Slot/eventslot.json", "{}");
        var slot = new SlotConfigManager();
        slot.InitConfig(race);
        Assert.Equal(5, slot.RankConfig.RankBaseList[0].RefreshTime);
        // Here an earlier text does not survive: loading again without one empties the race and
        // logs an error, unlike the global lists, which keep their rows.
        slot.InitConfig();
        Assert.Empty(slot.RankConfig.RankBaseList);
        Assert.Contains("Load Rank error!", resources.Lines);
    }

    /// <summary>
    /// A level joins a group when a parameter row has its id, so 20003 appears nowhere. For the
    /// same id and group the first row wins, which drops the one named late.
    /// </summary>
    [Fact]
    public void LevelsJoinTheFirstParametersOfEachGroupInOrderOfId()
    {
        List<CardPassConfig> levels =
        [
            new() { Id = 20002, PassName = "b" },
            new() { Id = 20001, PassName = "a" },
            new() { Id = 20003 },
        ];
        List<CardPassParam> parameters =
        [
            new()
            {
                Id = 20002,
                UseType = 200,
                Name = "x",
            },
            new()
            {
                Id = 20001,
                UseType = 100,
                Name = "1",
            },
            new()
            {
                Id = 20002,
                UseType = 100,
                Name = "2",
            },
            new()
            {
                Id = 20002,
                UseType = 100,
                Name = "late",
            },
        ];
        var groups = QZ7Utils.JoinLevels(levels, parameters);
        // Groups come in the order in which the parameters first name them, not by number, while
        // the levels inside a group are sorted by id.
        Assert.Equal([200, 100], groups.Keys);
        Assert.Equal([(20002, "b", "x")], groups[200].Select(level => (level.id, level.passName, level.name)));
        Assert.Equal([(20001, "a", "1"), (20002, "b", "2")], groups[100].Select(level => (level.id, level.passName, level.name)));
    }

    /// <summary>
    /// The result is the extra part alone: (2.5 - 1) * 1000 = 1500. As a float 1.3 is slightly too
    /// small, so plain cutting of 0.3 * 1000 could end at 299; the case pins 300.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 1000, 1500)]
    [InlineData(1.3f, 1000, 300)]
    [InlineData(1f, 1000, 0)]
    public void AVideoAddsItsShareToAReward(float factor, int reward, int added) =>
        Assert.Equal(added, QZ7Utils.GetCardPassAdReward(reward, new UserGroupAdReward { RewardPro = factor }));

    [Fact]
    public void TheShopsVideoPaysFullHundreds()
    {
        // 1230 doubled is 2460, but the payout is the full hundred 2500. Without a reward entry
        // for the player's group it is 0.
        Assert.Equal(2500, QZ7Utils.GetCurRVReward(1230, new UserGroupAdReward { PlayCount = 50, RewardPro = 2 }));
        Assert.Equal(0, QZ7Utils.GetCurRVReward(1230, null));
    }
}
