/*
 * Moves currencies and items through CardPlayerModelEx, CardUtil, CardPlayerModle, UserData and
 * HotelItemModel, and checks that a change made by one is seen by the others. Costs beyond what is
 * there are refused whole, except where CardPlayerModelEx takes stars. Other tests follow the
 * events and callbacks that go with a payment, and what a count or a cleared store does to the
 * save. The models are shared instances, so several tests compare with a count read beforehand.
 */
using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Hotel;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Tests.Wallet;

/// <summary>Payments into and out of the wallet, by all its methods.</summary>
public sealed class WalletTests : Scene
{
    private const int Wand = 51001;

    /// <summary>
    /// Runs before each test and each row of a theory, since the runner builds a new instance for
    /// each.
    /// </summary>
    public WalletTests() => Host.Step(0.1f);

    [Theory]
    [InlineData(ResourceId.Gold)]
    [InlineData(ResourceId.Dollar)]
    [InlineData(ResourceId.WildCard)]
    [InlineData(Wand)]
    public void NobodySpendsWhatTheyDoNotHave(int itemId)
    {
        var before = CardPlayerModelEx.GetItemCount(itemId);
        Assert.True(CardPlayerModelEx.AddItemCount(itemId, 3));
        Assert.Equal(before + 3, UserData.Instance.GetRes(itemId));
        // One more than she has is refused, and nothing is taken in part. A cost of -1 is refused
        // too, as it would otherwise add to the count.
        Assert.False(CardPlayerModelEx.CostItemCount(itemId, before + 4));
        Assert.False(CardPlayerModelEx.CostItemCount(itemId, -1));
        Assert.Equal(before + 3, CardPlayerModelEx.GetItemCount(itemId));
        // The exact remainder may be spent, here through UserData, and the card side must see the
        // zero.
        Assert.True(UserData.Instance.CosumeRes(itemId, before + 3));
        Assert.Equal(0, CardPlayerModelEx.GetItemCount(itemId));
    }

    [Fact]
    public void StarsAreOneStoreAndRunOutAtZero()
    {
        var wallet = CardPlayerModle.Instance;
        CardUtil.AddPlayerItem(CardItemType.Star, 3);
        Assert.Equal(3, UserData.Instance.GetRes(ResourceId.Star));
        // Unlike CostItemCount below, this method refuses a price of 4 when there are 3, so the
        // next line still finds all three and leaves 2.
        Assert.False(wallet.ReduceItemCount(CardItemType.Star, 4, null));
        Assert.True(wallet.ReduceItemCount(CardItemType.Star, 1, null));
        Assert.Equal(2, wallet.GetPlayerDecorationCoin());
        // If she has too few stars, it takes those that she has.
        Assert.True(CardPlayerModelEx.CostItemCount(ResourceId.Star, 9));
        // 2 stars less 9 end at 0 and not at -7.
        Assert.Equal(0, CardPlayerModelEx.GetItemCount(ResourceId.Star));
    }

    [Fact]
    public void SkinsAndPortraitsGoToTheirOwners()
    {
        var given = new List<int>();
        CardPlayerModle.Instance.SkinGiven = (id, _) => given.Add(id);
        // Portraits are noted as negative ids, so a single list shows both the order of the calls
        // and which of the two callbacks was used.
        CardPlayerModle.Instance.PortraitGiven = (id, _) => given.Add(-id);
        CardUtil.AddPlayerItem(CardItemType.CardSkinFront2, 1);
        CardUtil.AddPlayerItem(CardItemType.Portrait1, 1);
        Assert.Equal(
            [
                CardPassItemModle.ItemTypeToItemId(CardItemType.CardSkinFront2),
                -CardPassItemModle.ItemTypeToItemId(CardItemType.Portrait1),
            ],
            given
        );
    }

    [Fact]
    public void CoinsThatLandAreToldByBothOfTheirEvents()
    {
        var heard = new List<BaseEvent>();
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_PlayerCoinRefresh, heard.Add);
        EventDispatcher.Instance.AddEventListener(EventEnum.CHANGE_GOLD, heard.Add);
        UserData.Instance.SetRes(ResourceId.Gold, 70);
        // Drops whatever setting the coins has raised, so that the events below come from Landed
        // alone.
        heard.Clear();
        Gifts.Landed(ResourceId.Gold);
        Host.Step(0.1f);
        // The counters hear of the coins first.
        Assert.Equal([EventEnum.CHANGE_GOLD, EventEnum.CardPass_PlayerCoinRefresh], heard.Select(static each => each.type));
        // The event carries the whole count of 70, although landing adds no coins itself.
        Assert.Equal([70, 0], heard[0].datas);
    }

    [Fact]
    public void OnlyTheFirstCountOfAnItemNotesItInTheSave()
    {
        var before = StorageManager.Instance.LocalVersion;
        Assert.Equal(0, CardPlayerModelEx.GetItemCount(ResourceId.Dollar));
        // The first count writes an entry for the item, which raises the version by one. The
        // refused cost below finds that entry and must not raise it again.
        Assert.Equal(before + 1, StorageManager.Instance.LocalVersion);
        Assert.False(CardPlayerModelEx.CostItemCount(ResourceId.Dollar, 1));
        Assert.Equal(before + 1, StorageManager.Instance.LocalVersion);
    }

    [Fact]
    public void TasksHearWhatWasUsedAndDamagedRewardsAreSkipped()
    {
        var heard = new List<object?[]>();
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_NoticeTaskCompleteTigger, message =>
            heard.Add(message.datas ?? [])
        );
        // Only the first row, two wild cards, can be read.
        CardUtil.AddRewardItemToPlayer(["50003|2", "50003", "x|1", "99999|5", "50006|10|1"]);
        Assert.Equal(2, CardPlayerModle.Instance.GetItemCountByItemType(CardItemType.WildCard));
        CardPlayerModle.Instance.ReduceItemCount(CardItemType.WildCard, 2, null);
        // Receiving the rewards raises no such event. The single one comes from the use and
        // carries the 2 that were spent.
        Assert.Equal([CardTaskTargetType.UseBoostCount, ResourceId.WildCard, 2], Assert.Single(heard));
    }

    [Fact]
    public void TheWalletFollowsAnotherSave()
    {
        CardPlayerModle.Instance.AddPlayerCoin(77, null);
        // The store is emptied behind the model's back. The 0 that follows shows that the model
        // reads the store and keeps no count of its own; Init then fills in the starting 5000,
        // without the 77.
        StorageManager.Instance.GetStorage<StorageGame>().CoinData.Clear();
        Assert.Equal(0, CardPlayerModle.Instance.GetPlayerCoinCount());
        CardPlayerModle.Instance.Init();
        Assert.Equal(5000, CardPlayerModle.Instance.GetPlayerCoinCount());
    }

    [Theory]
    [InlineData(ResourceId.Diamond, ResourceId.Diamond)]
    [InlineData(ResourceId.Coin, ResourceId.Coin)]
    [InlineData(200, ResourceId.Coin)] // Coins of the furthest world.
    [InlineData(HotelEnergyModel.RefillItemId, ResourceId.Energy)]
    [InlineData(ResourceId.MagicWand, ResourceId.MagicWand)]
    [InlineData(BoosterItems.FlyingShoes, BoosterItems.FlyingShoes)]
    [InlineData(ResourceId.WildCard, ResourceId.WildCard)]
    public void EitherKindOfRewardListReachesTheWalletThatOwnsTheItem(int given, int counted)
    {
        var hotel = HotelItemModel.Instance;
        // The count is read under the second id because some items are turned into others: item
        // 200 is counted as ResourceId.Coin.
        var before = hotel.ItemNumber(counted);
        var cardItems = CardItems();
        CardUtil.AddRewardItemToPlayer([$"{given}|5"], new(ItemChangeReason.DailyBonus));
        UserData.Instance.AddRes(given, 3);
        Assert.True(CardPlayerModelEx.CostItemCount(counted, 1));
        // 5 from the reward row and 3 from AddRes, less the 1 spent, make 7. The hotel and the
        // card side must both report it.
        Assert.Equal((before + 7, before + 7), (hotel.ItemNumber(counted), CardPlayerModelEx.GetItemCount(counted)));
        // Of these items the wild card alone belongs to the card wallet. For the rest its sum must
        // not move, or the item would have been credited in both wallets.
        Assert.Equal(cardItems + (given == ResourceId.WildCard ? 7 : 0), CardItems());

        // Sums the types 1 to 200 by number, whether or not the enum names them, so an item that
        // lands under an unexpected type is noticed as well.
        static int CardItems() =>
            Enumerable.Range(1, 200).Sum(static type => CardPlayerModle.Instance.GetItemCountByItemType((CardItemType)type));
    }
}
