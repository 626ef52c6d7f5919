/*
 * Checks the offers that run for a limited time: the starter pack, the pack for lost levels, the
 * promotion and the hotel offers. A test sets the card level and the clock, reports wins and
 * losses as events, and then asks an offer to pop up or grants its row with Model.GetIPAReward, as
 * if it had been paid. Queued events and a changed group take effect only when the game runs, so
 * End and HasBought finish with a short run. The offers are singletons whose state lies in the
 * saved storage, which is how it outlives the Kill in the test of the grant.
 */
using Engine;
using Game.Cards;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using Game.Store;
using Game.UI;
using Sdk.Core;
using static Game.Store.eSpecialOfferOpenType;

namespace Game.Tests.Store;

public sealed class OfferTests : StoreFixture
{
    // A kind of hotel offer, and the rows of the shop that are sold as offers.
    private const int Helping = 2;
    private const int StarterRow = 5;
    private const int FailPackRow = 6;
    private const int PromotionRow = 13;

    private static StoreStarterBundleModel Starter => StoreStarterBundleModel.Instance;

    private static StoreCardPassFailBundleModel FailPack => StoreCardPassFailBundleModel.Instance;

    private static SpecialPromotionModel Promotion => SpecialPromotionModel.Instance;

    private static HotelSpecialOfferModel HotelOffers => HotelSpecialOfferModel.Instance;

    private static int Diamonds => HotelDiamondModel.Instance.DiamondNumber();

    [Fact]
    public void TheStarterPackWaitsForItsLevelAndComesBackOnlyAfterEnoughWins()
    {
        // The argument is the number of wins that bring the offer back. Below, two wins and two
        // losses are not enough, and one more win makes three.
        ShopConfigModel.Instance.GetExtensionConfigByShopItemId(StarterRow)!.ExtraArgs = [3];
        CardsPast.SetLevel(15);
        // Level 15 is one short of the level at which the starter pack opens.
        Assert.False(Starter.TryPopup(null) || FailPack.TryPopInGame(false, null));
        CardsPast.SetLevel(16);
        Assert.True(Starter.TryPopup(null));
        // The offer is already running, so it does not pop up a second time.
        Assert.False(Starter.TryPopup(null));
        // Wins count only after the offer has run out.
        End(3, won: true);
        Clock.Skip(days: 2);
        End(2, won: true);
        End(2, won: false);
        Assert.False(Starter.Available || Starter.IsDue);
        // The third win brings the offer back.
        End(1, won: true);
        Assert.True(Starter.TryPopup(null));
        // Once it is bought, only a new version of the game offers it again.
        Model.GetIPAReward(Starter.Row!, "paid");
        Clock.Skip(days: 9);
        End(5, won: true);
        Assert.False(Starter.IsDue);
        // A saved version that is one behind looks to the model as if the game had been updated
        // since the purchase.
        Saved.Bundles[(int)eStoreProductType.StaterPack].Version--;
        Assert.True(Starter.IsDue);
    }

    [Fact]
    public void TheFailPackAsksOnceWhileItRunsAndNeverWithoutItsRow()
    {
        CardsPast.SetLevel(30);
        // The pack is not offered after a lost level to a player who has never bought anything.
        Assert.False(FailPack.TryPopInGame(false, null));
        // From here on she counts as a player who has paid, which the pack requires.
        HasBought();
        End(1, won: true);
        // The pack goes by how the last level ended, so a win must not bring it up and the loss
        // after it must.
        Assert.False(FailPack.TryPopup(null));
        End(1, won: false);
        Assert.True(FailPack.TryPopup(null));
        Assert.False(FailPack.TryPopInGame(false, null));
        // Three days are enough for the running pack to end, so the refusals that follow do not
        // come from an offer that is still open.
        Clock.Skip(days: 3);
        ShopConfigModel.Instance.GetExtensionConfigByShopItemId(FailPackRow)!.ExtraArgs = [1];
        Assert.False(FailPack.TryPopup(null));
        Assert.False(FailPack.TryPopInGame(false, null));
        Assert.True(FailPack.TryPopInGame(true, null));
        Clock.Skip(days: 3);
        // Empty lists take every row out of the shop. An offer without its row must then answer
        // false and must not throw.
        HotelConfigManager.Instance.RefreshShopConfig([], []);
        Assert.False(FailPack.TryPopInGame(true, null) || Starter.TryPopup(null) || Promotion.PopWindow());
    }

    [Fact]
    public void ABoughtFailPackIsForgottenAndCanBeOfferedAgain()
    {
        CardsPast.SetLevel(30);
        HasBought();
        Assert.True(FailPack.TryPopInGame(false, null));
        Model.GetIPAReward(FailPack.Row!, "paid");
        var record = Saved.Bundles[(int)eStoreProductType.FailPack];
        // Right after the purchase the record still says Purchased, and the offer is no longer
        // available. Only Init clears the record.
        Assert.Equal((false, true), (FailPack.Available, record.Purchased));
        FailPack.Init();
        // The record is fetched anew, because Init may have put another object in its place and
        // the old reference would then show old values.
        record = Saved.Bundles[(int)eStoreProductType.FailPack];
        Assert.Equal((0, 0, false), (record.ShopItemId, record.ExpirationTime, record.Purchased));
        Assert.True(FailPack.TryPopInGame(false, null) && FailPack.Available);
    }

    [Theory]
    [InlineData(eStoreProductType.LimitBundle)]
    [InlineData(eStoreProductType.SlotPack)]
    public void ThePromotionHearsOnceOfItsPurchaseWhateverKindOfBundleItIs(eStoreProductType type)
    {
        var row = Promotion.GetConfig()!;
        // The row is given each product type in turn, since a purchase may be handled by type and
        // the promotion must hear of it either way.
        row.ProductType = (int)type;
        row.LmtNum = 9;
        Promotion.PopWindow();
        Assert.True(Promotion.Available);
        // This step lets the event of the opening go by before the listener is added, so that only
        // the purchase is counted.
        Host.Step(0.1f);
        var changes = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.OffersChanged, _ => changes++);
        Model.GetIPAReward(row, "paid");
        Host.Step(0.1f);
        Assert.Equal((false, 1), (Promotion.Available, changes));
        // Three days are 259,200 seconds. One second before that the promotion still rests after
        // its purchase, and with the next second it may come again.
        Clock.Skip(seconds: 259_199);
        Assert.False(Promotion.PopWindow() || Promotion.Available);
        Clock.Skip(seconds: 1);
        Promotion.PopWindow();
        Assert.True(Promotion.Available);
    }

    /// <summary>
    /// By these cases, two days after the install no wins are needed, but the promotion must not
    /// have been shown on the same day. After three days four wins are too few and five are enough.
    /// After seven days a showing two days ago is too recent and one three days ago is not. A
    /// purchase two days ago holds it back, and one ten days ago does not.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 1, 0, true)]
    [InlineData(2, 0, 0, 0, false)]
    [InlineData(3, 4, 1, 0, false)]
    [InlineData(3, 5, 1, 0, true)]
    [InlineData(7, 5, 2, 0, false)]
    [InlineData(7, 5, 3, 0, true)]
    [InlineData(2, 5, 9, 2, false)]
    [InlineData(20, 5, 3, 10, true)]
    public void ThePromotionGrowsRarer(int daysInstalled, int wins, int daysSinceShow, int daysSinceBought, bool isDue)
    {
        CardsPast.SetLevel(30);
        End(wins, won: true);
        // It is noon tomorrow, so that two hours more or less are still the same day.
        Clock.Skip(Utils.Now.Date.AddHours(36) - Utils.Now);
        // The install time is kept in milliseconds, while the times of the promotion below are in
        // seconds.
        Common.InstalledAt = (ulong)Ago(daysInstalled) * 1000;
        // The two hours less put the showing at ten in the morning of its day. With one day that
        // is 26 hours ago, and with zero it is still today.
        Promotion.GetStorage().LastPopTime = Ago(daysSinceShow) - 7200;
        // Zero in the storage means that she has never bought the promotion.
        Promotion.GetStorage().LastBuyTime = daysSinceBought > 0 ? Ago(daysSinceBought) : 0;
        Assert.Equal(isDue, Promotion.CheckShouldPop());

        static long Ago(int days) => Utils.GetTimeStampSeconds() - days * 86_400L;
    }

    /// <summary>
    /// Rows 5, 6 and 13 belong to the offers of the shop, and the others to the hotel offers, which
    /// pay in diamonds.
    /// </summary>
    [Theory]
    [InlineData(StarterRow, ResourceId.Gold, 15_000)]
    [InlineData(FailPackRow, ResourceId.Gold, 12_000)]
    [InlineData(PromotionRow, ResourceId.Gold, 32_000)]
    [InlineData(61, ResourceId.Diamond, 25)]
    [InlineData(62, ResourceId.Diamond, 50)]
    [InlineData(71, ResourceId.Diamond, 40)]
    public void AKillAtTheGrantLeavesTheGoodsOnceAndTheOfferOver(int row, int item, int count)
    {
        CardsPast.SetLevel(30);
        HasBought();
        // Several offers run at once, so that the test also notices if the grant ends one that was
        // not bought.
        Starter.StartBundle();
        FailPack.TryStart();
        Promotion.GetStorage().LastPopTime = Utils.GetTimeStampSeconds();
        foreach (var type in (int[])[1, Helping])
            HotelOffers.GetSpecialOfferByType(type)!.Begin();
        var before = UserData.Instance.GetRes(item);
        // The query is lazy, so ToList is needed to keep the offers as they are before the
        // purchase.
        var others = Running().Where(each => each != row).ToList();
        Buyer.Moment = () =>
        {
            // The first moment at which the goods are there ends the game. The exception leaves
            // Buy at that point, so nothing that would follow the grant is carried out.
            if (UserData.Instance.GetRes(item) > before)
                throw new OperationCanceledException();
        };
        Assert.Throws<OperationCanceledException>(() => Buyer.Buy(row));
        Kill();
        // The run is longer than a minute, so that a payment left open would be tried again and
        // goods given twice would show in the count.
        Buyer.Run(65);
        Assert.Equal(before + count, UserData.Instance.GetRes(item));
        // Exactly the bought offer is missing, and the others have outlived the kill in the same
        // order.
        Assert.Equal(others, Running());

        static IEnumerable<int> Running() =>
            from offer in (ITimedOffer[])[Starter, FailPack, Promotion, .. HotelOffers.Running]
            where offer.Available
            select offer.Row!.Id;
    }

    [Fact]
    public void ALatePaymentBringsTheTierThatWasBoughtAndTheLadderEnds()
    {
        CardsPast.SetLevel(30);
        var offer = HotelOffers.GetSpecialOfferByType(Helping)!;
        // The offer's three rows, and the tier that is offered after each purchase.
        (int Row, int Diamonds, int? Next)[] purchases = [(62, 50, 2), (62, 50, 2), (63, 80, 3), (64, 140, null), (63, 80, null)];
        // The second payment for row 62 arrives when tier 2 is already on offer. It still brings
        // its 50 diamonds and leaves the ladder at 2. The last payment, for row 63, comes after
        // the end, brings 80 and does not open the ladder again.
        foreach (var (row, diamonds, next) in purchases)
        {
            var before = Diamonds;
            Model.GetIPAReward(Model.GetShopConfigById(row)!, "paid");
            // Cfg is null once there is no tier left, which the last two purchases expect as null.
            Assert.Equal((before + diamonds, next), (Diamonds, offer.Cfg?.Level));
        }
        Assert.Equal((true, false), (offer.IsBuyALL, offer.CheckCanBegin()));
    }

    // ContinuousLevel opens the offer at the first win on a map and then at every third level. None opens it only at level 11007,
    // and rules behind None do not count. The player's card level, 30 or 10, makes no difference.
    [Theory]
    [InlineData(30, new[] { ContinuousLevel }, new[] { 11005, 11008, 12001 })]
    [InlineData(30, new[] { None, ContinuousLevel }, new[] { 11007 })]
    [InlineData(30, new[] { ContinuousLevel, None }, new[] { 11005, 11007, 11008, 12001 })]
    [InlineData(10, new[] { ContinuousLevel }, new[] { 11005, 11008, 12001 })]
    public void WinsOpenAHotelOfferByItsRules(int cardLevel, eSpecialOfferOpenType[] rules, int[] opensAt)
    {
        CardsPast.SetLevel(cardLevel);
        var offer = HotelOffers.GetSpecialOfferByType(Helping)!;
        offer.Cfg!.OpenType = [.. rules.Select(static rule => (int)rule)];
        // The 3 is the distance for ContinuousLevel: after 11005 the next to open is 11008, and
        // 12001 opens as the first win on another map.
        offer.Cfg.OpenTypeParam = [.. rules.Select(static _ => 3)];
        offer.Cfg.OpenLevel = 11007;
        var opened = new List<int>();
        foreach (var level in (int[])[11005, 11006, 11007, 11008, 11009, 12001])
        {
            offer.OnLevelPass(level);
            // Remove answers whether the offer was waiting and also clears it, so that each level
            // is judged by itself.
            if (HotelOffers.WillOpenList.Remove(Helping))
                opened.Add(level);
        }
        Assert.Equal(opensAt, opened);
    }

    [Fact]
    public void OnlyLostHotelLevelsOpenTheHelpAndItsClockRunsOnce()
    {
        CardsPast.SetLevel(200);
        var offer = HotelOffers.GetSpecialOfferByType(Helping)!;
        // The parameter is a chance. The test needs 99 to open the offer at the first lost hotel
        // level, whereas 0 further down opens it only rarely.
        offer.Cfg!.OpenTypeParam = [99];
        // Card levels, won or lost, must leave the offer alone, and twenty of each would give a
        // wrong rule enough chances.
        End(20, won: true);
        End(20, won: false);
        Assert.Empty(HotelOffers.Running);
        EventDispatcher.Queue(EventEnum.HOTEL_LEVEL_FAILD);
        Buyer.Run(0.1f);
        var began = offer.BeginTime;
        // After 23 hours the offer is still running. Another loss must neither move its begin,
        // which would prolong it, nor list it twice.
        Clock.Skip(hours: 23);
        offer.OnLevelFaild();
        Assert.Equal((true, began, 1), (offer.Available, offer.BeginTime, HotelOffers.WillOpenList.Count));
        // That makes 25 hours since the begin, so the offer is over and must also leave the list
        // of those waiting to open.
        Clock.Skip(hours: 2);
        Buyer.Run(0.1f);
        Assert.False(offer.IsWorking || HotelOffers.PopUI() || HotelOffers.WillOpenList.Count > 0);

        // One loss in a hundred.
        offer.Cfg.OpenTypeParam = [0];
        var opened = 0;
        for (var i = 0; i < 1000; i++)
        {
            offer.OnLevelFaild();
            if (HotelOffers.WillOpenList.Remove(Helping))
                opened++;
        }
        // About ten of a thousand losses should open the offer. The wide range leaves room for
        // chance: no opening at all happens in about one run of 23,000.
        Assert.InRange(opened, 1, 30);
    }

    [Fact]
    public void AHotelButtonShowsOnlyWhileItsOwnOfferRuns()
    {
        var buttons = HotelOffers.MakeButtons(UIRoot.Instance.EffectRoot);
        var offer = HotelOffers.GetSpecialOfferByType(Helping)!;
        offer.Begin();
        Buyer.Run(0.5f);
        // Single fails if a second button is active as well, so a button that shows for another
        // type's offer is noticed.
        Assert.Equal("2_HotelSpecialOfferButton", Assert.Single(buttons, static button => button.Active).Name);
        Assert.Equal("$1.99", offer.GetCurrentPrice());
        // The clock goes back to before the offer's begin. An offer that has not begun is not
        // running, so its button has to go.
        Clock.Skip(minutes: -1);
        Buyer.Run(0.5f);
        Assert.DoesNotContain(buttons, static button => button.Active);
    }

    /// <summary>
    /// The starter window is opened without an argument and must know its type by itself, while the
    /// other window is told which type to show.
    /// </summary>
    [Theory]
    [InlineData(UINameConst.StarterOfferUI, HotelSpecialOfferModel.StarterPack, false)]
    [InlineData(UINameConst.SpecialOfferUI, Helping, true)]
    public void PartnersOpenAHotelOffersWindowByItsType(string path, int type, bool isNamed)
    {
        HotelOffers.GetSpecialOfferByType(type)!.Begin();
        var window = UIManager.Instance.OpenWindow(path, UIWindowType.PopupTip, isNamed ? [type] : [])!;
        Buyer.Run(0.5f);
        Assert.True(window.mIsOpen);
    }

    [Theory]
    [InlineData(1, "happy idle happy")]
    [InlineData(Helping, "happy happy happy")]
    public void OnlyAHostRestsFromCheering(int type, string clips)
    {
        OfferCommands.ShowHotelOffer(type);
        var figure = UIManager.Instance.Stack[^1].Node.GetBelow<Engine.Animation.Character>().Single();
        var seen = new List<string>();
        // The steps add up, so the figure is looked at after 2, 5 and 8 seconds. For type 1 it is
        // idle at 5 and cheers again at 8.
        foreach (var seconds in (float[])[2, 3, 3])
        {
            Host.Step(seconds);
            seen.Add(figure.Current());
        }
        Assert.Equal(clips, string.Join(' ', seen));
    }

    /// <summary>
    /// Puts her straight into a group of paying players. No purchase is made, so no offer is used
    /// up and no goods are added. The short step lets the change reach the offers.
    /// </summary>
    private static void HasBought()
    {
        ClientUserGroupModel.Instance.Debug_SetUserType((int)CommercialUserType.FirstPayOverRanges);
        Host.Step(0.1f);
    }

    /// <summary>Ends so many card levels in this way.</summary>
    private void End(int levels, bool won)
    {
        // The events only wait in the queue here. The run after the loop delivers them, so a
        // caller can check the offers right away.
        for (var i = 0; i < levels; i++)
            EventDispatcher.Queue(EventEnum.OnCardPassQuit, won, false);
        Buyer.Run(0.1f);
    }
}
