/*
 * Loads the shipped configuration for each test and lets the game's own table check search it for
 * faults. The constructor first hooks up the log and the unknown columns, so that complaints made
 * while loading are caught. Tests of the check spoil a row in the live tables through FaultsAfter,
 * which returns only the faults that the change has added. One more test compares sheets that
 * stand in two files.
 */
using System.Text.Json.Nodes;
using Engine;
using Game.App;
using Game.Config;
using Game.Config.Activity;
using Game.Config.AdGroups;
using Game.Config.BranchMap;
using Game.Config.ControlCenter;
using Game.Config.General;
using Game.Config.Lessons;
using Game.Config.PiggyBank;
using Game.Config.PlayerGroups;
using Game.Config.Season;
using Game.Store;
using Sdk.Core;

namespace Game.Tests.Config;

public sealed class ShippedConfigTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor's body, so the watch already listens when the
    /// files are loaded.
    /// </summary>
    private readonly LogWatch log = new(LogLevel.Info);
    private readonly List<string> unknownColumns = [];

    public ShippedConfigTests()
    {
        // Has to be set before the load. The hook is static, so Dispose clears it; otherwise later
        // tests would go on writing into this list.
        RowReader.UnknownColumn = unknownColumns.Add;
        ConfigFiles.Load();
        LocaleConfigManager.Instance.LoadBakLocale();
        LocaleConfigManager.Instance.InitConfigs();
    }

    public void Dispose()
    {
        log.Dispose();
        RowReader.UnknownColumn = null;
    }

    [Fact]
    public void EverythingTheStartReadsIsThereAndComplete()
    {
        ConfigManager[] later =
        [
            new UserGroupConfigManager(),
            new ControlCenterConfigManager(),
            new ActivityConfigManager(),
            new QZ7CfgMapEtcConfigManager(),
            new QZ7CfgSeassonMapConfigManager(),
            new QZ7CfgGameGuideConfigManager(),
            new QZ7CfgPigBankConfigManager(),
        ];
        // These managers are not left to the start: the test initializes them itself, so that
        // their messages are among the complaints gathered next.
        Array.ForEach(later, file => file.InitConfig());
        List<string> complaints = [.. log.Take(), .. unknownColumns];
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
        // A file marked as remote would mean that something other than the shipped table had been
        // tested.
        Assert.All(ConfigFiles.AtStart.Concat(later), file => Assert.False(file.ConfigFromRemote));
        Assert.NotEmpty(QZ7Utils.GetCardPassConfigList(abtest: false)[100]);
        var faults = Check();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void TheCheckNamesFileSheetAndRowOfAFault()
    {
        // The first text names an item that does not exist, the second has no "|" and count. The
        // row with index 1 is reported as row 2, since the message counts from one.
        var faults = FaultsAfter(static () =>
            QZ7CfgGameConfigManager.Instance.DailySignList[1].Rewards.AddRange(["77|1", "50006"])
        );
        Assert.True(faults.Count == 2, string.Join('\n', faults));
        Assert.Equal("Configs/QZ7/gameconfig, sheet dailysign, row 2 names the item 77, which does not exist.", faults[0]);
        Assert.Contains("\"50006\"", faults[1], StringComparison.Ordinal);
    }

    /// <summary>
    /// Each case spoils one row. The first two give it a type that does not fit, the last two a
    /// price that clashes with another row or with the row's own OriginalPrice. The fault is
    /// compared without its beginning, which names the place.
    /// </summary>
    [Theory]
    [InlineData("daily_1", eStoreProductType.FirstCharge, 0.99f, "has a bundle, which rows of its type do not sell")]
    [InlineData("daily_1", eStoreProductType.FirstPack, 0.99f, "is on sale, but the store has no card for its type")]
    [InlineData(
        "coins_4",
        eStoreProductType.Gold,
        1.99f,
        "with the id 4 costs no more than the id 3, which sells less of the same"
    )]
    [InlineData("starter", eStoreProductType.StaterPack, 19.9f, "costs more than its OriginalPrice")]
    public void APackThatNobodySellsOrWithASlipInItsPriceIsFound(
        string product,
        eStoreProductType type,
        float price,
        string fault
    )
    {
        var faults = FaultsAfter(() =>
        {
            var row = ClientUserGroupConfigManager.Instance.UserShopList.Find(row => row.Product_id == product)!;
            row.ProductType = (int)type;
            row.Price = price;
        });
        Assert.EndsWith($" {fault}.", Assert.Single(faults), StringComparison.Ordinal);
    }

    [Fact]
    public void ASeasonMayNotUseADailyTask()
    {
        List<int> tasks = [];
        var faults = FaultsAfter(() =>
        {
            // The list is fetched inside the change, after the first check has reloaded the
            // tables, so that the task goes into the list that the second check reads.
            tasks = QZ7CfgSeassonMapConfigManager.Instance.SeasonMapConfigList[0].SeasonTaskIdList;
            tasks.Add(QZ7CfgGameConfigManager.Instance.DailyTaskConfigList[0].TaskId);
        });
        // Taken out before the assertion, so the live table is restored even if that fails. The
        // added task is the last in the list.
        tasks.RemoveAt(tasks.Count - 1);
        Assert.Contains("also a daily task", Assert.Single(faults), StringComparison.Ordinal);
    }

    /// <summary>Two files hold these sheets, for readers of their own: a change must reach both.</summary>
    [Theory]
    [InlineData("userportrait")]
    [InlineData("pushnotification")]
    public void ASheetThatStandsInTwoFilesIsTheSameInBoth(string sheet)
    {
        var game = Rows("QZ7/gameconfig");
        var hotel = Rows("CommonConfig/game");
        // Except works one way only, so both directions are joined. It compares sets: a different
        // order of rows or a row that stands twice goes unnoticed, while a different order of
        // columns within a row counts as a difference.
        var differing = game.Except(hotel).Concat(hotel.Except(game)).ToList();
        Assert.True(
            differing.Count == 0,
            $"The sheet {sheet} of CommonConfig/game.json and QZ7/gameconfig.json differs in:\n{string.Join('\n', differing)}"
        );

        List<string> Rows(string file) =>
            [
                .. JsonNode.Parse(Resources.Load<string>("Configs/" + file)!)![sheet]!
                    .AsArray()
                    .Select(static row => row!.ToJsonString()),
            ];
    }

    // What a change of the tables makes wrong, besides what is wrong already.
    private static List<string> FaultsAfter(Action change)
    {
        // Also reads the files that features bring, whichever test ran before.
        var before = Check();
        change();
        // The tables must not be reloaded here, or the change would be gone before the check sees
        // it. Faults that were there before are subtracted, so a test of one rule does not fail
        // over another.
        return [.. Check(reload: false).Except(before)];
    }

    /// <summary>
    /// A sprite counts as present when its .svg is found, a text when it exists in English; other
    /// languages are not looked at.
    /// </summary>
    private static IReadOnlyList<string> Check(bool reload = true) =>
        Features.CheckTables(
            sprite => Resources.FindFile("sprites/" + sprite, ".svg") != null,
            text => LocaleConfigManager.Instance.Has(text, "en"),
            reload
        );
}
