using Game.Cards.Rules;
using Game.Common;
using Game.Wallet;

namespace Game.Cards.Level;

// The helps that the player can buy during a level: undo, a wild card, five more cards.
public sealed partial class CardPassWindows
{
    private void AwakeAids()
    {
        BindClick("BtnList/returnBtn", () => Buy(CardAid.Undo)).Spends = true;
        BindClick("BtnList/wildCardBtn", () => Buy(CardAid.WildCard)).Spends = true;
        // These buttons appear where the player was tapping the stock: they take a tap only after a pause.
        BindClick("BtnList/addCardBtn/Buy", () => Buy(CardAid.FiveCards)).WaitsForPause = true;
        BindClick("BtnList/addCardBtn/EndGameBtn", AskToLeave).WaitsForPause = true;
        // Not during the deal, nor while a win or an explosion is shown: its own window follows.
        BindClick("BtnList/menuBtn", () =>
        {
            if (level.IsRunning)
                tips.Show(ShowTipsUIType.MenuTip);
        });
    }

    internal void Buy(CardAid aid)
    {
        if (level.WhyNot(aid) != AidRefusal.None)
            return;
        hints.Restart();
        if (!AidPayment.TryTake(level, aid, out var withItem))
        {
            OpenShopFor(aid);
            return;
        }
        if (aid == CardAid.Undo)
            Guides.CloseGameGuideWindow();
        AudioManager.Instance.PlaySound(aid == CardAid.WildCard ? "Solitair_WildClick" : "Solitaire_Click01");
        Follow(
            aid switch
            {
                CardAid.Undo => level.Undo(withItem),
                CardAid.WildCard => level.UseWild(withItem),
                CardAid.FiveCards => level.AddFiveCards(withItem),
            }
        );
    }

    /// <summary>Wild cards are also sold by themselves, for money. For any other aid the store sells coins.</summary>
    private void OpenShopFor(CardAid aid)
    {
        if (aid == CardAid.WildCard && purse.HasShop)
            CardPlayerModle.Instance.Shop.OpenWildCards();
        else
            purse.OpenShop();
    }
}
