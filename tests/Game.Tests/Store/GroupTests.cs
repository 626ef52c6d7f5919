/*
 * Checks which player group someone falls into and which shop rows that group puts on sale. Each
 * test first moves the clock or edits the saved storage or the tables, then has Groups work out
 * the group or take in new tables, and reads the result through Groups or the shop in Model. Most
 * of them let the buyer run for a moment in between, so that a change can reach the shop. The
 * tables are singletons edited in place, and the base fixture loads the config files again when it
 * is disposed.
 */
using Engine;
using Game.App;
using Game.Config;
using Game.Store;
using static Game.Store.CommercialUserType;

namespace Game.Tests.Store;

public sealed class GroupTests : StoreFixture
{
    /// <summary>
    /// The hours lie just beside the borders: 23.9 and 24.1 around one day, 119.9 and 120.1 around
    /// five. Until then a player who has not paid stays JustEntered, and afterwards she is
    /// NotPaidWithinRanges.
    /// </summary>
    [Theory]
    [InlineData(23.9, JustEntered, FirstPayWithinRange0)]
    [InlineData(24.1, JustEntered, FirstPayBetweenRange0_1)]
    [InlineData(48.1, JustEntered, FirstPayBetweenRange1_2)]
    [InlineData(119.9, JustEntered, FirstPayBetweenRange2_3)]
    [InlineData(120.1, NotPaidWithinRanges, FirstPayOverRanges)]
    public void HerFirstPurchaseChoosesHerGroupAndItsRows(double hours, CommercialUserType before, CommercialUserType after)
    {
        const int DealBeforeAnyPurchase = 16;
        // The fixture has already used up some time since the install, so only the difference is
        // skipped.
        Clock.Skip(TimeSpan.FromHours(hours) - Groups.TimeAfterInstall);
        Groups.Init();
        Buyer.Run(0.2f);
        Assert.Equal((int)before, Groups.CurUserType);
        Assert.NotNull(Model.GetShopConfigById(DealBeforeAnyPurchase));
        Groups.RecordPurchaseSuccess("coins_1");
        Buyer.Run(0.3f);
        // A second purchase nine days later must not move her: with 23.9 hours she stays in
        // FirstPayWithinRange0.
        Clock.Skip(days: 9);
        Groups.RecordPurchaseSuccess("coins_1");
        Groups.Init();
        Buyer.Run(0.3f);
        Assert.Equal((int)after, Groups.CurUserType);
        Assert.Null(Model.GetShopConfigById(DealBeforeAnyPurchase));
        var useType = Groups.GetUserGroupCardPassConfig()!.CardPassParamUseType;
        Assert.Equal(useType, QZ7Utils.GetCardPassConfigList()[0].Param.UseType);
    }

    // 200 and 700 are groups of countries. 900 is for players who came from another game or a campaign.
    [Theory]
    [InlineData("US", "", "", false, 200)]
    [InlineData("FR", "", "", false, 700)]
    [InlineData("US", "CrossPromotion", "", false, 900)]
    [InlineData("US", "", "a summer walk", false, 900)]
    [InlineData("US", "", "lost summer", false, 200)]
    [InlineData("US", "CrossPromotion", "summer", true, 200)]
    public void CountryAndCampaignChooseThePlatformGroupOfWhoHasNotPaid(
        string country,
        string network,
        string campaign,
        bool hasPaid,
        int group
    )
    {
        Common.Country = country;
        Common.Marketing.Network = network;
        Common.Marketing.Campaign = campaign;
        // The fixture has already started the game once, so a group saved then must not decide
        // this result.
        Saved.ClientUserGroupData.PlatformGroup = 0;
        Common.InstalledAt = 1_800_000_000_000;
        if (hasPaid)
            Groups.RecordPurchaseSuccess("coins_1");
        Groups.Init();
        // A word within the campaign's name is enough, so "a summer walk" gives 900. "lost summer"
        // also holds "lost", whose value is 1, and leaves her at 200.
        Groups.ApplyCampaigns("""{"lost": 1, "summer": 900}""");
        Assert.Equal(group, Groups.GetCurPlatformGroup());
    }

    [Fact]
    public void OlderTablesOfTheServerChangeNothingThatSheGets()
    {
        var shipped = Resources.Load<string>(Tables.ResourcePath!)!;
        Groups.AnalyticsServerConfig(Version(3, "9000"));
        Groups.AnalyticsServerConfig(Version(2, "1"));
        // The older version does reach Tables, where row 1 now has 1, but the shop that the player
        // sees keeps the 9000 of version 3.
        Assert.Equal(1, Tables.UserShopList.Find(static row => row.Id == 1)!.Amount);
        Groups.AnalyticsServerConfig("{}");
        Buyer.Run(0.2f);
        Assert.Equal(9000, Model.GetShopConfigById(1)!.Amount);

        // Both replacements look for literal text. If the shipped table were spaced differently,
        // Replace would change nothing and the test would compare the wrong amounts.
        string Version(int version, string coins) =>
            shipped.Replace("\"Version\": 1", $"\"Version\": {version}").Replace("\"Amount\": 8000", $"\"Amount\": {coins}");
    }

    [Fact]
    public void AnUnknownGroupFallsBackAndABrokenOrNewerRowIsNotSold()
    {
        // Row 9 has a number less than it has items, row 10 no bundle, and row 14 is for a later version of the game.
        Tables.UserHotelBundleConfigList.Find(static bundle => bundle.ShopItemId == 9)!.BundleItemCountList.RemoveAt(0);
        Tables.UserHotelBundleConfigList.RemoveAll(static bundle => bundle.ShopItemId == 10);
        var newer = Tables.UserShopList.Find(static row => row.Id == 14)!;
        newer.AndroidCode = int.MaxValue;
        newer.DebugCode = int.MaxValue;
        // No group has the number 555, so the rows must come from a fallback.
        Groups.Debug_SetUserType(555);
        Groups.ReloadData();
        Buyer.Run(0.2f);
        // Unknown groups get the rows for players who have never paid, so 16 and not 17.
        Assert.Equal([15, 16], ((int[])[9, 10, 14, 15, 16, 17]).Where(static id => Model.GetShopConfigById(id) is not null));
        Assert.Contains(Buyer.Errors, static error => error.Contains("Row 9 "));
        // With reload false the check sees the rows that were damaged above.
        var faults = Features.CheckTables(static _ => true, static _ => true, reload: false);
        Assert.Contains(faults, static fault => fault.Contains("usershop") && fault.Contains("has no bundle"));
        Assert.Contains(faults, static fault => fault.Contains("usershop") && fault.Contains("differ in length"));
    }
}
