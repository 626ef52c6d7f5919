using Engine;
using Game.Config;
using Game.Config.General;
using Game.Frame;
using Game.Hotel;
using Game.Tests.Home;
using static Game.Frame.HotelBI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Tests.Hotel;

public sealed class HotelWalletTests : HotelScene
{
    private const int Minute = 60_000;
    private const int FortyDays = 40 * 86_400;

    private static HotelEnergyModel Energy => HotelEnergyModel.Instance;

    private static HotelItemModel Items => HotelItemModel.Instance;

    private static (int Diamonds, int Coins, int Energy, int Endless) Owns =>
        (Has(ResourceId.Diamond), Has(ResourceId.Coin), Has(ResourceId.Energy), Has(ResourceId.infinity_energy));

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
        const int Chair = 901;
        const int Portrait = 902;
        var furniture = Listen(EventEnum.OnRewardRoomItem);
        var portraits = new List<(int, string)>();
        Items.PortraitGiven = (id, reason) => portraits.Add((id, reason));
        Items.AddFurniture(Chair, 77, null);
        Items.AddFurniture(Chair, 77, null);
        Items.AddUserPortrait(Portrait, 5, new(ItemChangeReason.Fte));
        Host.Step(0.1f);
        Assert.Equal(
            (2, true, false, false),
            (furniture.Count, Items.AffordItem(Chair, 1), Items.AffordItem(Chair, 2), Items.AffordItem(Portrait, -1))
        );
        Assert.Equal([(5, "Fte")], portraits);
    }

    [Fact]
    public void UnlimitedEnergyIsShownOnlyWhenItHasFlownIn()
    {
        Energy.SetEnergy(0);
        Clock.Skip(minutes: 10);
        Assert.Equal((false, true), (Energy.IsEnergyNotFull(), Energy.IsTimeToAutoAddEnergy()));
        Energy.SetEnergyUnlimitedTime(Minute, null, delayDisplay: 0.15f);
        Assert.Equal((true, 0), (Energy.IsEnergyNotFull(), Energy.DisplayEnergyUnlimitedLeftTime()));
        Host.Step(0.1f);
        Host.Step(0.1f);
        Assert.Equal(Minute, Energy.DisplayEnergyUnlimitedLeftTime());
    }

    [Fact]
    public void AnOlderSavesCountersMoveOnceAndOnlyWhatItLacksIsSeeded()
    {
        Saved.CoinData.Clear();
        Saved.DiamondData.SetValue(0);
        Saved.EnergyData.SetValue(0);
        Saved.BoostsData[$"{ResourceId.Diamond}"] = 120;
        Saved.BoostsData[$"{ResourceId.Energy}"] = 0;
        Saved.BoostsData[$"{ResourceId.infinity_energy}"] = 900;
        // This item has no wallet to move to.
        Saved.BoostsData["2001"] = 4;
        HotelWallets.Open();
        Assert.Equal((120, 100, 0, 900), Owns);
        Assert.Equal(["2001"], Saved.BoostsData.Keys);

        UserData.Instance.CosumeRes([new ItemData(ResourceId.Diamond, 120), new ItemData(ResourceId.Coin, 100)]);
        HotelWallets.Open();
        Assert.Equal((0, 0, 0, 900), Owns);
    }

    [Fact]
    public void WalletsAreFilledAtTheFirstStartOnlyAndKeepTheirChanges()
    {
        using var player = new Player();
        var settings = Tables.HotelGlobalConfig;
        Assert.Equal((settings.GemInitialAmount, settings.CoinInitialAmount, settings.MaxUserEnergy, 0), Owns);
        UserData.Instance.CosumeRes(ResourceId.Diamond, Has(ResourceId.Diamond));
        UserData.Instance.SetRes(ResourceId.Coin, 7);
        UserData.Instance.SetRes(ResourceId.Energy, 0);
        player.Restart();
        Assert.Equal((0, 7, 0, 0), Owns);
    }

    [Theory]
    [InlineData(ResourceId.Diamond)]
    [InlineData(ResourceId.Coin)]
    [InlineData(ResourceId.Energy)]
    [InlineData(ResourceId.infinity_energy)]
    [InlineData(BoosterItems.FlyingShoes)]
    [InlineData(ResourceId.Gold)]
    [InlineData(ResourceId.Star)]
    [InlineData(ResourceId.WildCard)]
    public void AnItemIsCountedByItsOwnerSpentWholeAndNeverWraps(int id)
    {
        int Count() => id == BoosterItems.FlyingShoes ? Saved.ItemData[id] : Has(id);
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
        // Some counters are saved in part as a float, which cannot hold the largest number exactly.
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
        // The world, the coins that are left, the change, and two values that are always true.
        Assert.Equal([1, 30, -20, true, true], Assert.Single(changes).datas);
    }

    [Fact]
    public void OfAGiftOnlyTheBoosterIsToldAsOne()
    {
        var told = Told.Of<Protocol.BiEventQuillane>();
        Items.AddItems(new() { [BoosterItems.FlyingShoes] = 1, [ResourceId.Energy] = 2 }, new(ItemChangeReason.DailyBonus));
        Assert.Equal(
            [("ITEM_BOOST", BoosterItems.FlyingShoes), ("ITEM_ENERGY", 0)],
            told.Select(static each => (each.ItemChange.Item, (int)each.ItemChange.BoostId))
        );
    }

    [Fact]
    public void EnergyRefillsInWholeStepsUpToTheCap()
    {
        Clock.Skip(minutes: 300);
        Host.Step(0.1f);
        Energy.CostEnergy(7, null);
        Clock.Skip(minutes: 25);
        Host.Step(0.1f);
        Assert.Equal(
            (5, 5 * Minute, 45 * Minute),
            (Has(ResourceId.Energy), Energy.LeftAutoAddEnergyTime(), Energy.MilisecondsBeforeEnergyFull())
        );
        Clock.Skip(days: 1);
        Host.Step(0.1f);
        Assert.Equal(10, Has(ResourceId.Energy));
    }

    [Theory]
    [InlineData(4_000_000_000_000, 4)]
    [InlineData(0, 3)]
    public void ARefillClockThatLiesAheadStartsNowAndOneThatIsOffStaysOff(long clock, int energy)
    {
        Energy.SetEnergy(3);
        Energy.StorageAutoAddEnergyTime(clock);
        HotelWallets.Open();
        Host.Step(0.1f);
        Clock.Skip(minutes: 10);
        Host.Step(0.1f);
        Assert.Equal(energy, Has(ResourceId.Energy));
        Energy.SetEnergyFull();
        Energy.CostEnergy(2, null);
        Clock.Skip(minutes: 10);
        Host.Step(0.1f);
        Assert.Equal(9, Has(ResourceId.Energy));
    }

    [Fact]
    public void TheWayFromTheCounterIntoTheStoreIsReported()
    {
        var told = Told.Of<Protocol.BiEventQuillane>();
        Keepers.Of(ResourceId.Diamond)!.More!();
        Host.Step(0.1f);
        Assert.Single(told, static each => each.GameEvent is { Data1: "hud" });
    }

    [Fact]
    public void UnlimitedEnergyKeepsRewardsButSellsAndRefillsNothing()
    {
        Energy.SetEnergy(3);
        UserData.Instance.SetRes(ResourceId.Diamond, 20);
        Items.AddItem(ResourceId.infinity_energy, FortyDays, null);
        UserData.Instance.AddRes(ResourceId.infinity_energy, 3600);
        Clock.Skip(minutes: 60);
        Host.Step(0.1f);
        Assert.True(Energy.CostEnergy(5, null));
        Energy.Restore(1);
        Energy.AddEnergy(1, null);
        Assert.False(Energy.BuyEnergyWithDiamond());
        Assert.Equal((20, 3, FortyDays), (Has(ResourceId.Diamond), Has(ResourceId.Energy), Has(ResourceId.infinity_energy)));

        Energy.AddEnergy(1, new(ItemChangeReason.Social));
        Items.AddItem(ResourceId.Energy, 1, null);
        UserData.Instance.AddRes(ResourceId.Energy, 1);
        Assert.Equal(6, Has(ResourceId.Energy));

        Energy.SetEnergyUnlimitedTimeDirectly(0);
        var ends = Listen(EventEnum.ENERGY_CHANGED);
        Host.Step(0.1f);
        Assert.Single(ends);
        Assert.True(Energy.BuyEnergyWithDiamond());
        Energy.CostEnergy(1, null);
        Assert.False(Energy.BuyEnergyWithDiamond());
        Assert.Equal((8, 9), (Has(ResourceId.Diamond), Has(ResourceId.Energy)));
    }

    [Fact]
    public void ARewardIsStoredAtOnceAndShownWhenItHasLanded()
    {
        Energy.AddEnergy(3, new(), delayDisplay: 1.5f);
        Host.Step(1.4f);
        Assert.Equal((13, 10), (Has(ResourceId.Energy), Energy.DisplayEnergyNumber()));
        var changes = Listen(EventEnum.CHANGE_ENERGY);
        Host.Step(0.3f);
        Assert.Equal([false, 13, 1], Assert.Single(changes).datas);

        // A gain that nothing shows is told at once.
        var gains = Listen(EventEnum.ENERGY_CHANGED);
        Energy.AddEnergy(1, new(), delayDisplay: -1);
        Host.Step(0.1f);
        Assert.Equal((1, 1), (gains.Count, changes.Count - 1));
    }

    [Fact]
    public void ATimedBoosterRunsFromTheLaterOfItsEndAndNow()
    {
        const eBoosterType Double = eBoosterType.InfinityDoublecoins;
        Items.AddItem(Boosters.TimedDoubleCoins, 600, null);
        Clock.Skip(minutes: 60);
        Items.AddItem(Boosters.TimedDoubleCoins, 600, null);
        Items.AddItem(Boosters.TimedDoubleCoins, FortyDays, null);
        Assert.Equal(10 * Minute + FortyDays * 1000L, Items.GetInfinityBoosterTime(Double));
        Clock.Skip(days: 41);
        Host.Step(1.1f);
        Assert.Empty(Saved.InfinityBoosts);
    }

    [Fact]
    public void AnOutfitIsGivenForGood()
    {
        const int Outfit = 798;
        const int Unknown = 799;
        Tables.HotelItemConfigs.Add(new HotelItemConfig { Id = Outfit, ItemType = 201 });
        Assert.True(Items.AddItem(Outfit, 1, null));
        Assert.True(Items.AddItem(Outfit, 1, null));
        Assert.True(Items.AddItem(Unknown, 1, null));
        Assert.True(Assert.Single(Saved.FashionData.Fashions) is { Id: 201, Timestamp: -1, IsNew: true });
        Assert.Empty(Saved.ItemData);
    }

    private static int Has(int id) => UserData.Instance.GetRes(id);
}
