using System.Collections;
using Engine;
using Engine.Animation;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Wallet;

namespace Game.Cards.Level;

public sealed partial class CardPassWindows
{
    public CardPassData? FindCurCardPassData => FindCardPassData;

    public GameObject? FindmenuBtn => Visible(GetItem("BtnList/menuBtn"));

    public GameObject? FindPlayerGoldImg => Visible(purse.Coin);

    public GameObject? FindGoldCountTextTr => Visible(counters.Coins);

    public GameObject? FindDecorationCountTextTr => Visible(counters.StarsToWin);

    public GameObject? FindCookCountTextTr => Visible(counters.Bags);

    public GameObject? FindSlotGroupTextTr => Visible(counters.Dollars);

    public GameObject FindFlyGoldPoint => GetItem("FlyGoldPoint");

    private int BalloonShare => level is { HasBubbleRisen: true, Setup.Slot: null } ? Pass.FlyBubbleRewardGold : 0;

    private int JackPotShare => Pass.HasJackPot ? CardUtil.GetJackPotCoinCount(Pass.JackPotRewardGold, entry.Bet) : 0;

    /// <summary>
    /// For a caller that pays the balloon's coins separately: pays them into the wallet, and returns the rest of the sum. The
    /// next method does so for the jackpot.
    /// </summary>
    public int CheckRewardGoldExcludeFlyBubble(int rewardGold) => PayApart(rewardGold, BalloonShare);

    public int CheckRewardGoldExcludeJackPot(int rewardGold) => PayApart(rewardGold, JackPotShare);

    /// <summary>The same for the coins that a video adds.</summary>
    public int CheckAdRewardGoldExcludeFlyBubble(int adRewardGold) =>
        PayApart(adRewardGold, QZ7Utils.GetCardPassAdReward(BalloonShare, WinOffer));

    public int CheckAdRewardGoldExcludeJackPot(int adRewardGold) =>
        PayApart(adRewardGold, QZ7Utils.GetCardPassAdReward(JackPotShare, WinOffer));

    /// <summary>Lets a card shine until the next tap.</summary>
    public void PlayCardTrSoftGuide(GameObject cardTr, ShowSoftGuideArrow arrowState)
    {
        if (cardTr.Get<CardNormal>() is { } view)
            hints.Show(view, arrowState);
    }

    /// <summary>The wait for a hint begins anew.</summary>
    public void OpenCardpassSoftGuide() => hints.Begin();

    /// <summary>No more hints, until the player's next move.</summary>
    public void CloseCardPassSoftGuide() => hints.Stop();

    /// <summary>Hides the way on from a result for so many seconds and two more; a result always opens with it.</summary>
    public void TimerShowWinSettleTipContinueBtn(float durationTime)
    {
        if (tips.Shown != ShowTipsUIType.WinSettleTip)
            return;
        var next = tips.Node.Find("WinSettleTip/Root/ButtonGroup/ContinueButton")!;
        next.KillTweens();
        next.Active = false;
        Tweens.Delay(durationTime + 2, () => next.Active = true, next);
    }

    /// <summary>A button plays a clip of its own after so many seconds.</summary>
    public static IEnumerator PlayCookBtnAnimation(GameObject? cookBtn, string animName, float delayTimer)
    {
        if (cookBtn is null || animName.Length == 0)
            yield break;
        yield return Wait.Seconds(delayTimer);
        CardUtil.PlayAnimatorAnimation(cookBtn, animName);
    }

    private static int PayApart(int sum, int share)
    {
        if (share > 0)
            Gifts.Grant(ResourceId.Gold, share);
        return sum - share;
    }
}
