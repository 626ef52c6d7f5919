using Game.Cards.Rules;
using Game.Config;
using Game.Wallet;

namespace Game.Cards.Level;

// For a settlement that pays the balloon or the jackpot apart: each puts its share into the wallet and answers what is left of
// the sum.
public sealed partial class CardPassWindows
{
    private int BalloonShare => level is { HasBubbleRisen: true, Setup.Slot: null } ? Pass.FlyBubbleRewardGold : 0;

    private int JackPotShare => level.HasJackPotPaid ? CardUtil.GetJackPotCoinCount(Pass.JackPotRewardGold, entry.Bet) : 0;

    public int CheckRewardGoldExcludeFlyBubble(int rewardGold) => PayApart(rewardGold, BalloonShare);

    public int CheckRewardGoldExcludeJackPot(int rewardGold) => PayApart(rewardGold, JackPotShare);

    /// <summary>The same for what a video adds.</summary>
    public int CheckAdRewardGoldExcludeFlyBubble(int adRewardGold) =>
        PayApart(adRewardGold, QZ7Utils.GetCardPassAdReward(BalloonShare, WinOffer));

    public int CheckAdRewardGoldExcludeJackPot(int adRewardGold) =>
        PayApart(adRewardGold, QZ7Utils.GetCardPassAdReward(JackPotShare, WinOffer));

    private static int PayApart(int sum, int share)
    {
        if (share > 0)
            CardPlayerModle.Instance.AddPlayerCoin(share, null);
        return sum - share;
    }
}
