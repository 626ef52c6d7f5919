/*
 * Coroutines that show a banner and then give cards, coins or gold cards. Announce waits until its
 * banner has gone and only then runs the gift, which changes the level first and passes the
 * resulting steps to Follow to be shown. The level accepts gifts only while it is new, so they
 * must run before the first move.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;

namespace Game.Cards.Level;

// Gifts before the first move, each announced by a banner, which no booster of the item table gives yet.
public sealed partial class CardPassWindows
{
    private const float BannerStays = 1.5f;
    private const float HandGiftEach = 0.2f;

    /// <summary>
    /// The count comes from addCount, not from the name. Two banners appear in turn: this one, then
    /// the one from which ItemAddHandByCount deals.
    /// </summary>
    public IEnumerator ShowItemAdd2HandCard(int addCount) =>
        Announce("ShowItemAdd2", $"+{addCount}", ItemAddHandByCount(addCount));

    public IEnumerator ShowItemAdd5HandCard(int addCount) =>
        Announce("ShowItemAdd5", $"+{addCount}", ItemAddHandByCount(addCount));

    public IEnumerator ShowPassCardRewardPro1(int rewardGold) => AnnounceCoins("ShowItemRewardGold1", rewardGold);

    public IEnumerator ShowPassCardRewardPro2(int rewardGold) => AnnounceCoins("ShowItemRewardGold2", rewardGold);

    public IEnumerator ShowPassCardRewardPro3(int rewardGold) => AnnounceCoins("ShowItemRewardGold3", rewardGold);

    public IEnumerator ShowNormalToGoldCard(int goldRewardPro) =>
        Announce("ShowItemNormalToGoldCard", "", AllSceneCardNormalToGoldCard(goldRewardPro));

    /// <summary>The banner shrinks into the combo's bubble.</summary>
    public IEnumerator ShowCombineContinue()
    {
        var banner = Banner("ShowItemCombineContinue", "");
        yield return Wait.Seconds(1);
        banner.MoveTo(banner.Parent!.FromCanvas(show.Combo.PrizePlace) + new Vector2(30), 0.4f);
        banner.ScaleTo(0.3f, 0.4f);
        // The fade runs from 0.3 to 0.6 seconds, so it is over before the banner is destroyed at
        // 0.7.
        banner.FadeTo(0, 0.3f).SetDelay(0.3f);
        yield return Wait.Seconds(0.7f);
        banner.Destroy();
    }

    private IEnumerator AnnounceCoins(string name, int coins) => Announce(name, $"+{coins}", PassCardRewardGold(coins));

    /// <summary>
    /// The gift arrives as an iterator that has not started, so the level stays unchanged while the
    /// banner is up.
    /// </summary>
    private IEnumerator Announce(string name, string amount, IEnumerator gift)
    {
        var banner = Banner(name, amount);
        // The shrinking starts after 1.3 seconds and ends at 1.5, just as the wait below does.
        banner.ScaleTo(0, 0.2f).SetEase(Ease.InBack).SetDelay(BannerStays - 0.2f).OnComplete(banner.Destroy);
        yield return Wait.Seconds(BannerStays);
        yield return gift;
    }

    /// <summary>A banner shows the count and hands the new cards out, one by one.</summary>
    public IEnumerator ItemAddHandByCount(int addCount)
    {
        var giver = Banner("ShowItemCardAdd", $"+{addCount}");
        // For 3 cards the label reads +2, +1 and then nothing, with one card dealt each time. For
        // 0 no card is dealt, though the banner still comes and goes.
        for (var left = addCount - 1; left >= 0; left--)
        {
            giver.Find<Label>("Amount")!.Text = left > 0 ? $"+{left}" : "";
            giver.Find("Image")!.PunchScale(0.3f, 0.15f, 1);
            Follow(level.GiveHandCards(1));
            yield return Wait.Seconds(HandGiftEach);
        }
        // Delay and shrinking add up to the 0.55 seconds waited below.
        giver.ScaleTo(0, 0.2f).SetDelay(0.35f).OnComplete(giver.Destroy);
        yield return Wait.Seconds(0.55f);
    }

    public IEnumerator PassCardRewardGold(int rewardGold)
    {
        var steps = level.GiveCoins(rewardGold);
        // A level that is no longer new returns no steps; there is nothing to show, so no time is
        // spent waiting.
        if (steps.Count == 0)
            yield break;
        Follow(steps);
        yield return Wait.Seconds(level.IsCurrencyDouble ? 1.5f : 1);
    }

    public IEnumerator AllSceneCardNormalToGoldCard(int goldRewardPro)
    {
        Follow(level.GiveGoldCards(goldRewardPro));
        yield return Wait.Seconds(1);
    }

    private GameObject Banner(string name, string amount)
    {
        // The name must belong to an existing prefab with an Amount label, even where the text is
        // empty.
        var banner = CardPassCtrl.GetPassTipPrefabByResName(name, GetItem("FlyGoldPoint"))!;
        banner.Find<Label>("Amount")!.Text = amount;
        banner.CanvasPosition = StepShow.BannerStage;
        banner.Scale = new Vector2(0.3f);
        banner.ScaleTo(1, 0.2f).SetEase(Ease.OutBack);
        return banner;
    }
}
