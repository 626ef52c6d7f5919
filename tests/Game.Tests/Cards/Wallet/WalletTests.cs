/*
 * Adds to, spends from and reads the wallet by different routes and checks that they agree. One
 * test adds through CardPlayerModelEx and spends through UserData; the others listen for used
 * items and empty the saved coins beneath CardPlayerModle. The routes share one count per item, so
 * the first test measures from what it finds.
 */
using Engine;
using Game.App;
using Game.Cards.Rules;
using Game.Cards.Wallet;
using Sdk.Storage;

namespace Game.Tests.Cards.Wallet;

/// <summary>What goes in and out of the wallet, whichever way it is asked.</summary>
public sealed class WalletTests : Scene
{
    public WalletTests() => Host.Step(0.1f);

    [Theory]
    [InlineData(50006)]
    [InlineData(50007)]
    [InlineData(50003)]
    [InlineData(51001)]
    public void NobodySpendsWhatTheyDoNotHave(int itemId)
    {
        var before = CardPlayerModelEx.GetItemCount(itemId);
        Assert.True(CardPlayerModelEx.AddItemCount(itemId, 3));
        Assert.Equal(before + 3, UserData.Instance.GetRes(itemId));
        // One more than is held and a negative amount are both refused, and the next check shows
        // that neither changed the count.
        Assert.False(CardPlayerModelEx.CostItemCount(itemId, before + 4));
        Assert.False(CardPlayerModelEx.CostItemCount(itemId, -1));
        Assert.Equal(before + 3, CardPlayerModelEx.GetItemCount(itemId));
        Assert.True(UserData.Instance.CosumeRes(itemId, before + 3));
        Assert.Equal(0, CardPlayerModelEx.GetItemCount(itemId));
    }

    [Fact]
    public void TasksHearWhatWasUsedAndDamagedRewardsAreSkipped()
    {
        var heard = new List<object[]>();
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_NoticeTaskCompleteTigger, message => heard.Add(message.datas));
        // Just the first entry adds wild cards: the bare "50003" has no count and gives none, so
        // the total is 2.
        CardPlayerModelEx.AddRewardItemToPlayer(["50003|2", "50003", "x|1", "99999|5", "50006|10|1"]);
        Assert.Equal(2, CardPlayerModle.Instance.GetItemCountByItemType(CardItemType.WildCard));
        CardPlayerModle.Instance.ReduceItemCount(CardItemType.WildCard, 2, null);
        Assert.Equal([CardTaskTargetType.UseBoostCount, 50003, 2], Assert.Single(heard));
    }

    [Fact]
    public void TheWalletFollowsAnotherSave()
    {
        CardPlayerModle.Instance.AddPlayerCoin(77, null);
        StorageManager.Instance.GetStorage<StorageGame>().CoinData.Clear();
        Assert.Equal(0, CardPlayerModle.Instance.GetPlayerCoinCount());
        // With no coins saved, Init grants 5000 again.
        CardPlayerModle.Instance.Init();
        Assert.Equal(5000, CardPlayerModle.Instance.GetPlayerCoinCount());
    }
}
