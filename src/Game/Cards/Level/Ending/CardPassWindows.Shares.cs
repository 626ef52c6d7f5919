using Game.Cards.Rules;

namespace Game.Cards.Level;

// For a settlement that pays the balloon or the jackpot apart: each puts its share into the wallet and answers what is left of
// the sum.
public sealed partial class CardPassWindows
{
    private int BalloonShare => level is { HasBubbleRisen: true, Setup.Slot: null } ? Pass.FlyBubbleRewardGold : 0;

    private int JackPotShare => Pass.HasJackPot ? CardUtil.GetJackPotCoinCount(Pass.JackPotRewardGold, entry.Bet) : 0;
}
