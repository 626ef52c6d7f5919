using Engine;
using Game.Config.General;
using Game.Frame;
using Game.Hotel;
using Game.Tests.Home;
using static Game.Hotel.HotelBI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Tests.Hotel;

public sealed class HotelWalletTests : HotelScene
{
    private const int Minute = 60_000;
    private const int FortyDays = 40 * 86_400;

    private static HotelEnergyModel Energy => HotelEnergyModel.Instance;

    private static HotelItemModel Items => HotelItemModel.Instance;

    private static (int Diamonds, int Coins, int Energy, int Endless) Owns => (Has(101), Has(102), Has(111), Has(302));

    public HotelWalletTests()
    {
        var settings = Tables.HotelGlobalConfig;
        settings.MaxUserEnergy = 10;
        settings.EnergyRefillTime = 600;
        settings.EnergyRefillAmount = 1;
        settings.EnergyGemPrice = 12;
        settings.GemInitialAmount = 30;
        settings.CoinInitialAmount = 100;
        Energy.SetEnergyFull();
    }

    [Fact]
    public void WhatIsOwnedOnceStaysOneAndTellsWhoKeepsIt()
    {
        var furniture = Listen(EventEnum.OnRewardRoomItem);
        var portraits = new List<(int, string)>();
        Items.PortraitGiven = (id, reason) => portraits.Add((id, reason));
        Items.AddFurniture(901, 77, null);
        Items.AddFurniture(901, 77, null);
        Items.AddUserPortrait(902, 5, new(ItemChangeReason.Fte));
        Pass(0);
        Assert.Equal(
            (2, true, false, false),
            (furniture.Count, Items.AffordItem(901, 1), Items.AffordItem(901, 2), Items.AffordItem(902, -1))
        );
        Assert.Equal([(5, "Fte")], portraits);
    }

    [Fact]
    public void UnlimitedEnergyIsShownOnlyWhenItHasFlownIn()
    {
        Energy.SetEnergy(0);
        Skip(10);
        Assert.Equal((false, true), (Energy.IsEnergyNotFull(), Energy.IsTimeToAutoAddEnergy()));
        Energy.SetEnergyUnlimitedTime(Minute, null, delayDisplay: 0.15f);
        Assert.Equal((true, 0), (Energy.IsEnergyNotFull(), Energy.DisplayEnergyUnlimitedLeftTime()));
        Pass(0);
        Pass(0);
        Assert.Equal(Minute, Energy.DisplayEnergyUnlimitedLeftTime());
    }

    [Fact]
    public void AnOlderSavesCountersMoveOnceAndOnlyWhatItLacksIsSeeded()
    {
        Saved.CoinData.Clear();
        Saved.DiamondData.SetValue(0);
        Saved.EnergyData.SetValue(0);
        Saved.BoostsData["101"] = 120;
        Saved.BoostsData["111"] = 0;
        Saved.BoostsData["302"] = 900;
        Saved.BoostsData["2001"] = 4;
        HotelWallets.Open();
        Assert.Equal((120, 100, 0, 900), Owns);
        Assert.Equal(["2001"], Saved.BoostsData.Keys);

        UserData.Instance.CosumeRes([new ItemData(101, 120), new ItemData(102, 100)]);
        HotelWallets.Open();
        Assert.Equal((0, 0, 0, 900), Owns);
    }

    [Fact]
    public void WalletsAreFilledAtTheFirstStartOnlyAndKeepTheirChanges()
    {
        using var player = new Player();
        var settings = Tables.HotelGlobalConfig;
        Assert.Equal((settings.GemInitialAmount, settings.CoinInitialAmount, settings.MaxUserEnergy, 0), Owns);
        UserData.Instance.CosumeRes(101, Has(101));
        UserData.Instance.SetRes(102, 7);
        UserData.Instance.SetRes(111, 0);
        player.Restart();
        Assert.Equal((0, 7, 0, 0), Owns);
    }

    [Theory]
    [InlineData(101)]
    [InlineData(102)]
    [InlineData(111)]
    [InlineData(302)]
    [InlineData(601)]
    [InlineData(50006)]
    [InlineData(50007)]
    [InlineData(50003)]
    public void AnItemIsCountedByItsOwnerSpentWholeAndNeverWraps(int id)
    {
        int Count() => id == 601 ? Saved.ItemData[id] : Has(id);
        var used = Listen(EventEnum.CHANGE_ITEM_USE);
        Items.SetItemNumber(id, 2);
        Assert.False(Items.AddItem(id, 0, null));
        Assert.True(Items.AddItem(id, 3, null));
        Assert.False(Items.CostItem(id, 6, new()));
        Assert.True(Items.CostItem(id, 4, new()));
        Host.Step(0.1f);
        Assert.Equal((1, 1, 1), (Count(), Items.ItemNumber(id), used.Count));
        Items.AddItem(id, int.MaxValue, null);
        Items.AddItem(id, int.MaxValue, null);
        Assert.InRange(Count(), int.MaxValue - 128, int.MaxValue);
    }

    [Fact]
    public void SpendingCoinsIsToldWithItsWorld()
    {
        var told = Told.Of<Protocol.BiEventQuillane>();
        HotelCoinModel.Instance.SetCoinByWorldId(1, 50, disEvent: false);
        var changes = Listen(EventEnum.CHANGE_GOLD);
        Assert.False(HotelCoinModel.Instance.CostCoin(51, new()));
        HotelCoinModel.Instance.CostCoin(20, new ItemChangeReasonArgs(ItemChangeReason.Upgrade) { data1 = "sofa" });
        Host.Step(0.1f);
        Assert.Equal(
            new()
            {
                Item = "ITEM_COIN",
                Amount = -20,
                Current = 30,
                Reason = ItemChangeReason.Upgrade,
                Data1 = "1",
                Data2 = "sofa",
            },
            Assert.Single(told).ItemChange
        );
        Assert.Equal([1, 30, -20, true, true], Assert.Single(changes).datas);
    }

    [Fact]
    public void EnergyRefillsInWholeStepsUpToTheCap()
    {
        Pass(300);
        Energy.CostEnergy(7, null);
        Pass(25);
        Assert.Equal(
            (5, 5 * Minute, 45 * Minute),
            (Has(111), Energy.LeftAutoAddEnergyTime(), Energy.MilisecondsBeforeEnergyFull())
        );
        Pass(24 * 60);
        Assert.Equal(10, Has(111));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4_000_000_000_000)]
    public void ARefillClockThatNeverRanOrLiesAheadStartsNow(long clock)
    {
        Energy.SetEnergy(3);
        Energy.StorageAutoAddEnergyTime(clock);
        Pass(0);
        Pass(10);
        Assert.Equal(4, Has(111));
    }

    [Fact]
    public void TheWayFromTheCounterIntoTheStoreIsReported()
    {
        var told = Told.Of<Protocol.BiEventQuillane>();
        UserData.Instance.KeeperOf(ResourceId.Diamond)!.More!();
        Host.Step(0.1f);
        Assert.Single(told, static each => each.GameEvent is { Data1: "hud" });
    }

    [Fact]
    public void UnlimitedEnergyKeepsRewardsButSellsAndRefillsNothing()
    {
        Energy.SetEnergy(3);
        UserData.Instance.SetRes(101, 20);
        Items.AddItem(302, FortyDays, null);
        UserData.Instance.AddRes(302, 3600);
        Pass(60);
        Assert.True(Energy.CostEnergy(5, null));
        Energy.AddEnergy(1, null);
        Assert.False(Energy.BuyEnergyWithDiamond());
        Assert.Equal((20, 3, FortyDays), (Has(101), Has(111), Has(302)));

        Energy.AddEnergy(1, new(ItemChangeReason.Social));
        Items.AddItem(111, 1, null);
        UserData.Instance.AddRes(111, 1);
        Assert.Equal(6, Has(111));

        Energy.SetEnergyUnlimitedTimeDirectly(0);
        var ends = Listen(EventEnum.ENERGY_CHANGED);
        Host.Step(0.1f);
        Assert.Single(ends);
        Assert.True(Energy.BuyEnergyWithDiamond());
        Energy.CostEnergy(1, null);
        Assert.False(Energy.BuyEnergyWithDiamond());
        Assert.Equal((8, 9), (Has(101), Has(111)));
    }

    [Fact]
    public void ARewardIsStoredAtOnceAndShownWhenItHasLanded()
    {
        Energy.AddEnergy(3, new(), delayDisplay: 1.5f);
        Host.Step(1.4f);
        Assert.Equal((13, 10), (Has(111), Energy.DisplayEnergyNumber()));
        var changes = Listen(EventEnum.CHANGE_ENERGY);
        Host.Step(0.3f);
        Assert.Equal([false, 13, 1], Assert.Single(changes).datas);
    }

    [Fact]
    public void ATimedBoosterRunsFromTheLaterOfItsEndAndNow()
    {
        const eBoosterType Double = eBoosterType.InfinityDoublecoins;
        Items.AddItem(613, 600, null);
        Skip(60);
        Items.AddItem(613, 600, null);
        Items.AddItem(613, FortyDays, null);
        Assert.Equal(10 * Minute + FortyDays * 1000L, Items.GetInfinityBoosterTime(Double));
        Skip(41 * 24 * 60);
        Host.Step(1.1f);
        Assert.Empty(Saved.InfinityBoosts);
    }

    [Fact]
    public void AnOutfitIsGivenForGood()
    {
        Tables.HotelItemConfigs.Add(new HotelItemConfig { Id = 798, ItemType = 201 });
        Assert.True(Items.AddItem(798, 1, null));
        Assert.True(Items.AddItem(798, 1, null));
        Assert.False(Items.AddItem(799, 1, null));
        Assert.True(Assert.Single(Saved.FashionData.Fashions) is { Id: 201, Timestamp: -1, IsNew: true });
        Assert.Empty(Saved.ItemData);
    }

    private static int Has(int id) => UserData.Instance.GetRes(id);
}
