/*
 * Checks how ConfigHubManager chooses between a module's own configuration, the one from the
 * server and the one kept in the preferences. The constructor signs in and registers a small
 * module named "offers", whose Json shows which text it was last given. Serve plays a server
 * answer through the hub, and Reopened restarts the game with a new module that reads what was
 * kept. Pins, which hold a player in one group for a time, are set through the module's GetConfig.
 */
using System.Text.Json;
using Engine.Data;
using Protocol;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Tests.Network;

public sealed class ConfigHubTests : NetworkFixture
{
    private Module module = new(least: 3);

    public ConfigHubTests()
    {
        SignIn();
        module.Init();
    }

    private static ConfigHubManager Hub => ConfigHubManager.Instance;

    [Fact]
    public void OnlyAVersionThatIsNotOlderIsTakenAndKeptOverRuns()
    {
        // The module needs version 3, so 2 leaves it with its own text. Version 4 is refused
        // because 5 is in use, a second 5 replaces the first, and an empty text is ignored even
        // with a higher version.
        foreach (
            var (version, json, expected) in new[]
            {
                (2u, "a", "own"),
                (3u, "b", "b"),
                (5u, "c", "c"),
                (4u, "d", "c"),
                (5u, "e", "e"),
                (6u, "", "e"),
            }
        )
        {
            Serve(7, version, json);
            Assert.Equal(expected, module.Json);
        }
        Assert.Equal((7u, 9, "7"), (Common.RemoteGroupIdDatas["offers"], Common.CampaignTypeCode, Hub.GetStatusInfo()["offers"]));
        // The kept version is 5. A module that needs 5 can still use it; one that needs 6 falls
        // back to its own text, and the copy is deleted.
        Assert.Equal("e", Reopened(5));
        Assert.Equal("own", Reopened(6));
        Assert.False(Preferences.HasKey("ConfigHub_offers"));
    }

    [Fact]
    public void APinnedGroupHoldsForItsTimeAndIsFetchedWhereItIsMissing()
    {
        Serve(1, 3, "one");
        // A duration of zero pins nothing, so there is no cached group and the answer is -1.
        module.GetConfig<int>(CacheOperate.UseCache, 0);
        Assert.Equal(-1, module.GetCacheGroupId());
        module.GetConfig<int>(CacheOperate.UseCache, 60_000);
        // No frame runs between the pin and this line, so this is the exact moment from which its
        // 60 seconds count.
        var pinned = Now;
        Serve(2, 3, "two");
        // The pin keeps the text of group 1 in use, while the module still reports that the server
        // has moved the player to another group.
        Assert.Equal(("one", true), (module.Json, module.IsGroupIdChanged()));

        // Takes away the downloaded texts but leaves the pin, so the hub knows the group and lacks
        // its configuration.
        Hub.DebugCacheL1ClearAll();
        var asked = new List<string>();
        Tamper = (request, pass) =>
        {
            // Joins the name and group pairs of a request; an empty map gives an empty text.
            asked.Add(string.Concat(Codec.Decode(new CGetSegmentationConfig(), BytesOf(request.Content!), false).ConfigGroupId));
            return Task.FromResult(pass());
        };
        Hub.Init();
        Run(1);
        // The first request names no group and gets the player's current one. The second asks for
        // the pinned group 1.
        Assert.Equal(["", "[offers, 1]"], asked);

        // The pin includes its last millisecond: at 60,000 it holds, at 60,001 it is gone.
        Now = pinned.AddMilliseconds(60_000);
        Assert.Equal(1, module.GetCacheGroupId());
        Now = Now.AddMilliseconds(1);
        Assert.Equal(-1, module.GetCacheGroupId());
    }

    [Fact]
    public void UpdatingThePinChangesToTheServersGroup()
    {
        Serve(1, 3, "one");
        // A duration of -1 makes a pin without end, shown below as "permanent".
        module.GetConfig<int>(CacheOperate.UseCache, -1);
        Serve(2, 3, "two");
        module.GetConfig<int>(CacheOperate.UpdateCache, -1);
        Assert.Equal(
            ("two", "cache:[offers - version<i(0)/a(3)> group<current(2)/remote(2)/cache(2)> left<permanent>]"),
            (module.Json, Hub.DebugCacheL2Get(0))
        );
    }

    [Theory]
    [InlineData("not base64", false)]
    [InlineData("{", true)]
    [InlineData("""{"Groups": {"0": null}}""", true)]
    public void ADamagedCacheIsDeleted(string kept, bool isEncrypted)
    {
        // Encrypted, the damaged text passes decryption and fails later, as broken JSON or as a
        // group that is null. The plain text already fails before that.
        if (isEncrypted)
            Utils.SaveToLocal("ConfigHub_offers", kept);
        else
            Preferences.SetString("ConfigHub_offers", kept);
        // The tuple is evaluated from left to right, so the key is looked for after the new run
        // has read and deleted it.
        Assert.Equal(("own", false), (Reopened(3), Preferences.HasKey("ConfigHub_offers")));
    }

    [Fact]
    public void ATestSettingIsDecryptedOrEmpty()
    {
        Utils.SaveToLocal("ABTEST_price", "low");
        // The manager puts "ABTEST_" before the name; a name without a stored value gives an empty
        // text instead of an error.
        Assert.Equal(["low", "", ""], new[] { "price", "other", "" }.Select(ABTestManager.Instance.GetConfig));
    }

    /// <summary>
    /// Index 0 is the place of "offers" in the group list. 9 is beyond its end and stands for all
    /// modules.
    /// </summary>
    [Theory, InlineData(0), InlineData(9)]
    public void ADeveloperReadsAndClearsBothCachesOfOneModuleOrOfAll(int index)
    {
        Serve(1, 3, "one");
        module.GetConfig<int>(CacheOperate.UseCache, -1);
        // The times are equal because no frame has moved the clock since the pin was made.
        Assert.Equal((Utils.GetTimeStamp(), 1), (module.GetCacheCreateTime(), module.GetMetaDataCached()!.GroupId));
        Assert.Contains("group<current(1)/remote(1)/cache(1)>", module.getModuleString());
        Assert.DoesNotContain("null", Hub.DebugCacheL1Get(index));

        Hub.DebugCacheL1Clear(index);
        Hub.DebugCacheL2Clear(index);
        Assert.Contains("null", Hub.DebugCacheL1Get(index));
        Assert.Equal((-1, null), (module.GetCacheCreateTime(), module.GetMetaDataCached()));

        Assert.Contains("0 - [offers]", Hub.DebugGroupList());
        module.Release();
        Assert.DoesNotContain("offers", Hub.DebugGroupList());
    }

    /// <summary>The hub asks, and the server answers with this configuration.</summary>
    private void Serve(uint group, uint version, string json)
    {
        Reply(
            new SGetSegmentationConfig
            {
                ConfigData = { ["offers"] = json },
                GroupIdData = { ["offers"] = group },
                VersionCode = { ["offers"] = new() { AndroidVersion = version } },
                CampaignTypeCode = 9,
            }
        );
        Hub.Init();
        // Five frames, in which the request goes out and its answer reaches the module.
        Run(0.5f);
    }

    /// <summary>What the module uses in the next run, if it understands nothing older than this version.</summary>
    private string Reopened(int least)
    {
        // The order matters: the module of the old run is gone after Start, and the new one must
        // be registered before the hub can load its text.
        Start();
        module = new(least);
        module.Init();
        Hub.LoadConfig("offers");
        return module.Json;
    }

    /// <summary>A module that understands nothing older than this version.</summary>
    private sealed class Module(int least) : ConfigManagerBase
    {
        public string Json { get; private set; } = "";
        public override string Guid => "offers";
        /// <summary>
        /// Higher than any version served here, so a hub that looked at this limit would leave the
        /// module with its own text.
        /// </summary>
        public override int VersionMinIOS => 99;
        public override int VersionMinAndroid => least;
        public override List<string> SubModules => [];

        public override bool CheckTable(JsonElement table) => true;

        public override bool HasGroup(int groupId) => groupId == 0;

        /// <summary>
        /// Without a text from the hub the module falls back to "own", which is how the tests
        /// recognise that nothing was accepted.
        /// </summary>
        public override void InitConfig(MetaData? metaData, string? jsonData)
        {
            MetaData = metaData ?? GetMetaDataDefault();
            Json = jsonData ?? "own";
        }

        public override List<T> GetConfig<T>(CacheOperate cacheOp = CacheOperate.None, long cacheDuration = 0)
        {
            // The step that sets, renews or drops the pin. The rows are of no interest here, so
            // the list stays empty.
            processCache(cacheOp, cacheDuration);
            return [];
        }
    }
}
