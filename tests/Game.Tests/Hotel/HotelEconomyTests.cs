using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.Hotel;
using Game.UI;

namespace Game.Tests.Hotel;

public sealed class HotelEconomyTests : HotelScene
{
    private const int Bar = 1;
    private const int Oven = 2;

    private static ClientMgr Hub => ClientMgr.Instance;

    private static HotelUpgradeModel Upgrades => Hub.UpgradeModel!;

    private static int Coins => HotelCoinModel.Instance.CoinNumber();

    [Fact]
    public void ARunOfWinsBeginsAndEndsWithItsGroup()
    {
        Prepare(coins: 0);
        Tables.KeepWinConfigs.AddRange(
            Enumerable.Range(11003, 4).Select(static id => new KeepWinConfig { LevelId = id, GroupId = id < 11006 ? 1 : 2 })
        );
        var levels = Enumerable.Range(11002, 5).ToArray();
        Assert.Equal([11003, 11006], levels.Where(HotelKeepWinModel.Instance.IsKeepWinBeginLevel));
        Assert.Equal([11005, 11006], levels.Where(HotelKeepWinModel.Instance.IsKeepWinEndLevel));
    }

    [Fact]
    public void AnUpgradeIsPaidOnceAndArrivesOnceOutsideLevels()
    {
        Prepare(coins: 100);
        Upgrades.StartUpgrade(Bar);
        Upgrades.StartUpgrade(Bar);
        Assert.Equal((60, Oven), (Coins, Upgrades.GetRecommendID()));

        Whereabouts.Instance.IsInTheGame = true;
        Clock.Skip(minutes: 61);
        Host.Step(0.1f);
        Assert.False(Upgrades.IsUpgrade(Bar));
        Whereabouts.Instance.IsInTheGame = false;
        Host.Step(0.1f);
        // A video that ended after the delivery, and a tap in its last frame.
        Upgrades.AfterWatchVideo(Bar);
        Upgrades.SpeedUp(Bar);
        Clock.Skip(minutes: 1);
        Host.Step(0.1f);
        Assert.Equal(1, Upgrades.GetUpgradeItemByID(Bar)!.Level);
        Assert.Equal([Bar], Upgrades.LstUpgradeOK);

        Upgrades.StartUpgrade(Oven);
        // Both upgrades were recommended. The last one is remembered.
        Assert.Equal((20, Oven), (Coins, Upgrades.GetRecommendID()));
        Upgrades.StartUpgrade(Bar);
        Assert.Equal([Oven], Upgrades.GetAllUpgrading().Select(item => item.Id));
    }

    [Fact]
    public void WaitsOutliveTheModelAndAClockSetBackDoesNotLengthenThem()
    {
        Prepare(coins: 40);
        Upgrades.StartUpgrade(Bar);
        Clock.Skip(minutes: -3000);
        Host.Step(0.1f);
        Hub.CreateModels();
        // The video shortens the hour by a quarter.
        Upgrades.AfterWatchVideo(Bar);
        Clock.Skip(minutes: 44);
        Host.Step(0.1f);
        Assert.False(Upgrades.IsUpgrade(Bar));
        Clock.Skip(minutes: 2);
        Host.Step(0.1f);
        Assert.True(Upgrades.IsUpgrade(Bar));

        var timer = Hub.MapTimeRewardModel!.GetMapTimeRewardByMapID(11)!;
        Assert.Equal(("03:14:00", 0), (timer.TimeRemainingFormat, RedPointCenter.Instance.Get("mapreward")));
        Clock.Skip(hours: 3, minutes: 14);
        Host.Step(0.1f);
        Assert.Equal(1, RedPointCenter.Instance.Get("mapreward"));
        timer.GetReward();
        Assert.Equal((timer.RewardCount, false), (Coins, timer.IsTimeOn));
    }

    [Fact]
    public void GoodsCostTheirOwnPriceAndTheirIngredientsEachAtItsLevel()
    {
        var goods = new GoodsValues(
            [
                new()
                {
                    ItemId = 51,
                    Level = 0,
                    Cost = [5, 4],
                },
                new()
                {
                    ItemId = 52,
                    Level = 1,
                    Cost = [20, 10, 5],
                    LoveBonus = 3,
                    IsCombine = true,
                    // The picture depends on the level of the ingredient, which comes from the bar.
                    CombineImage = ["0#tea", "1#iced-tea"],
                },
            ],
            [
                new()
                {
                    Output = [51],
                    RelateID = [Bar],
                    ItemNeed = [0],
                },
                new()
                {
                    Output = [52],
                    RelateID = [Oven],
                    ItemNeed = [51],
                },
            ],
            id => id == Oven ? 1 : 0
        );
        Assert.Equal([5, 4], goods.GetItemPrice(51));
        Assert.Equal([25, 14, 5], goods.GetItemPrice(52));
        Assert.Equal((3, "tea"), (goods.GetLoveValue(52), goods.GetCombineImage(52)));
        Assert.Equal([0, 0, 0], goods.GetItemPrice(53));
    }

    [Fact]
    public void AWinIsPaidOnceAndAnOldLevelTakesNoProgressBack()
    {
        Prepare(coins: 0);
        Assert.True(Hub.PassLevel(11001, 70));
        Assert.False(Hub.PassLevel(11001, 70));
        Assert.Equal((70, 11002, 11002), (Coins, Hub.MaxLevel, HotelMapModel.Instance.GetLatestLevelByMap(11)));
        Hub.PassLevel(11002, 0);
        Hub.CurLevelId = 11001;
        Hub.PassLevel(11001, 5);
        Assert.Equal((75, 11003), (Coins, HotelMapModel.Instance.GetLatestLevelByMap(11)));

        // A win counts for its own map, also when the player has gone to another meanwhile.
        Hub.PassLevel(12001, 0);
        Assert.Equal(
            (12002, 12002, 11003),
            (Hub.CurLevelId, HotelMapModel.Instance.GetLatestLevelByMap(12), HotelMapModel.Instance.GetLatestLevelByMap(11))
        );
    }

    [Fact]
    public void GiftsOfEarlierChaptersWaitAndAreTakenOnce()
    {
        Prepare(coins: 0);
        var gifts = Hub.LevelRewardModel!;
        Assert.Equal(("", new NextLevelRewardData(2, 2)), (gifts.GetLevelProgress(), gifts.GetNextRewardData(3)));
        Hub.PassLevel(11001, 0);
        Assert.Equal(("1/2", 0.5f, 0), (gifts.GetLevelProgress(), gifts.GetCurProgress(), gifts.GetAllCanGet().Count));

        Hub.PassLevel(11002, 0);
        Hub.PassLevel(11003, 0);
        Assert.Equal([11002, 11003], gifts.GetAllCanGet().Select(level => level.LevelId));
        gifts.GetReward();
        gifts.GetReward();
        Assert.Equal((112, 2), (Coins, gifts.Chapter));
        Hub.CreateModels();
        Assert.Equal(
            ("1/2", eLevelRewardStatus.Cant),
            (Hub.LevelRewardModel!.GetLevelProgress(), Hub.LevelRewardModel.GetStatus(11004))
        );
    }

    [Fact]
    public void ReputationRisesALevelAtATimePaysEachAndBringsVips()
    {
        var reputation = HotelReputationModel.Instance;
        var before = UserData.Instance.GetRes(ResourceId.Gold);
        // While reputation is switched off, nothing counts.
        reputation.SetOtherReputationExp(11, roomId: 1, "swept", exp: 500);
        Assert.Equal(
            (0, 0.1f, 0),
            (reputation.GetMapTotalExp(11), reputation.GetVipGuestPercent(11001), reputation.GetMoreCoinOrderCnt(11001))
        );

        // Switched on, it begins with the first level as a welcome.
        Assert.True(reputation.OnUnlockReputationCheck());
        Assert.False(reputation.OnUnlockReputationCheck());
        Assert.Equal((1, before + 300), (reputation.GetCurLv(11), UserData.Instance.GetRes(ResourceId.Gold)));
        Assert.Equal(0.2f, reputation.GetVipGuestPercent(11001), 3);

        // A place is worth its best design.
        Assert.True(reputation.SetMapRoomNodeExp(11, roomId: 1, nodeId: 7, newExp: 40));
        Assert.False(reputation.SetMapRoomNodeExp(11, roomId: 1, nodeId: 7, newExp: 10));
        Assert.True(reputation.SetMapRoomNodeExp(11, roomId: 1, nodeId: 7, newExp: 55));
        reputation.RefreshReputationUIAndReward(11, null);
        Assert.Equal((2, 35, 30), (reputation.Now.Level, reputation.Now.Have, reputation.Now.Need));
        reputation.RefreshReputationUIAndReward(11, null);
        reputation.RefreshReputationUIAndReward(11, null);
        Assert.Equal(3, reputation.GetCurLv(11));

        // Half an order goes to the even side.
        var curve = HotelConfigManager.Instance.ReputationMapParamMap[11];
        curve.MinVipNum = 1;
        curve.ExpectVip = 3;
        curve.Stage2Vip = 4;
        curve.PerfectVip = 6;
        curve.BasePercent = 1;
        curve.ExpectPercent = 1.5f;
        curve.PerfectPercent = 1;
        Assert.Equal((2.5f, 2), (reputation.GetVipGuestPercent(11001), reputation.GetMoreCoinOrderCnt(11001)));
    }

    // Two facilities, whose upgrades take an hour and 40 coins each, and two chapters of two levels.
    private static void Prepare(int coins)
    {
        Tables.InitMapConfigs(11);
        var map = Tables.CurMapCfg;
        map.HotelUpgradeConfigs =
        [
            .. from item in new[] { Bar, Oven }
            from level in new[] { 0, 1, 2 }
            select new HotelUpgradeConfig
            {
                Id = item * 10 + level,
                ItemId = item,
                Level = level,
                Coins = 40,
                DeliveryTime = 3600,
                ShowPriority = 1,
                RecommendPriority = level == 0 ? item : 0,
            },
        ];
        map.AllHotelLevelConfigs.Clear();
        map.AllHotelLevelConfigs.AddRange(
            new[] { "", $"{ResourceId.Coin},100;;{ResourceId.Coin},5", $"{ResourceId.Coin},7", $"{ResourceId.Coin},9" }.Select(
                (reward, i) =>
                    new HotelLevelConfig
                    {
                        LevelId = 11001 + i,
                        LevelNumber = i + 1,
                        Chapter = i / 2 + 1,
                        Reward = reward,
                    }
            )
        );
        HotelCoinModel.Instance.SetCoin(coins);
        Hub.CreateModels();
        Host.Step(0.1f);
    }
}
