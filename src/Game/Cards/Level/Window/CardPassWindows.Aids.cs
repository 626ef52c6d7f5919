using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

// The helps that the player can buy during a level: undo, a wild card, five more cards. A held item is used first, then coins.
public sealed partial class CardPassWindows
{
    private GameObject returnBtn = null!;
    private GameObject wildCardBtn = null!;
    private GameObject addCardBtn = null!;
    private GameObject stockCount = null!;

    private void AwakeAids()
    {
        returnBtn = GetItem("BtnList/returnBtn");
        wildCardBtn = GetItem("BtnList/wildCardBtn");
        addCardBtn = GetItem("BtnList/addCardBtn");
        stockCount = GetItem("Table/Hand/StockCount");
        BindClick("BtnList/returnBtn", OnReturnBtnClick).Spends = true;
        BindClick("BtnList/wildCardBtn", OnWildCardBtn).Spends = true;
        // These buttons appear where the player was tapping the stock: they take a tap only after a pause.
        BindClick("BtnList/addCardBtn/Buy", OnAddCardBtnClick).WaitsForPause = true;
        BindClick("BtnList/addCardBtn/EndGameBtn", AskToLeave).WaitsForPause = true;
        // Not during the deal, nor while a win or an explosion is shown: its own window follows.
        BindClick("BtnList/menuBtn", () =>
        {
            if (level.IsRunning)
                tips.Show(ShowTipsUIType.MenuTip);
        });
    }

    private void ShowAids()
    {
        var levels = CardPassModle.Instance;
        var settings = level.Settings;
        returnBtn.Active = level.UndoCount > 0 && levels.IsReached(settings.OpenReturnBtn);
        GetItem("BtnList/menuBtn").Active = levels.IsReached(settings.MenuGameInOpen);
        wildCardBtn.Active = levels.IsReached(settings.OpenBuyWildCard);
        addCardBtn.Find("Buy")!.Active = levels.IsReached(settings.OpenAddCardBtn);
        ShowPrice(returnBtn, CardAid.Undo);
        ShowPrice(wildCardBtn, CardAid.WildCard);
        wildCardBtn.Get<Button>()!.Interactable = level.WhyNot(CardAid.WildCard) != AidRefusal.AlreadyWild;
        var canPay = CardPlayerModle.Instance.GetPlayerCoinCount() >= level.Price(CardAid.WildCard);
        wildCardBtn.Find("GoldGroup/GoldList")!.Active = canPay;
        wildCardBtn.Find("GoldGroup/GoShopBG")!.Active = !canPay;
        ShowPrice(addCardBtn.Find("Buy")!, CardAid.FiveCards);
        ShowWaysOn();
        stockCount.Active = level.Stock.Count > 0 && level.State != LevelState.Won;
        stockCount.Find<Label>("Label")!.Text = $"{level.Stock.Count}";
    }

    private void ShowWildCardFX(bool on)
    {
        var glint = wildCardBtn.Find("wildCard/wildCard")!;
        glint.Active = on;
        if (on)
            glint.Get<Animator>()!.Play("hint");
    }

    private void ShowAddCardFX(bool on) => addCardBtn.Find("Buy/Icon/outer_glow")!.Active = on;

    /// <summary>The item that pays for an aid in place of coins, and what the statistics call the aid and its purchase.</summary>
    private static (CardItemType Item, string Name, ItemChangeReason Purchase) Of(CardAid aid) =>
        aid switch
        {
            CardAid.Undo => (CardItemType.CancelOption, "Revoke", ItemChangeReason.BuyRevoke),
            CardAid.WildCard => (CardItemType.WildCard, "Wild", ItemChangeReason.BuyWild),
            CardAid.FiveCards => (CardItemType.Buy5Card, "Add5", ItemChangeReason.BuyAdd5),
        };

    private void ShowPrice(GameObject button, CardAid aid)
    {
        var held = CardPlayerModle.Instance.GetItemCountByItemType(Of(aid).Item);
        button.Find("ItemCountGroup")!.Active = held > 0;
        button.Find("GoldGroup")!.Active = held < 1;
        if (held > 0)
            button.Find<Label>("ItemCountGroup/CountText")!.Text = $"{held}";
        else
        {
            var price = button.TryFind("GoldGroup/GoldList") ?? button.Find("GoldGroup")!;
            CommonUtils.ShowCoinPrice(price.Find<Label>("GoldCountText")!, level.Price(aid));
        }
    }

    private void OnReturnBtnClick() => Buy(CardAid.Undo);

    private void OnWildCardBtn() => Buy(CardAid.WildCard);

    private void OnAddCardBtnClick() => Buy(CardAid.FiveCards);

    /// <summary>Wild cards are also sold by themselves, for money. For any other aid the store sells coins.</summary>
    private void OpenShopFor(CardAid aid)
    {
        if (aid == CardAid.WildCard && purse.HasShop)
            Store.CardShopModel.Instance.OpenShop();
        else
            purse.OpenShop();
    }

    private void Buy(CardAid aid)
    {
        if (!isDealt || isLeaving || level.WhyNot(aid) != AidRefusal.None)
            return;
        hints.Restart();
        var (item, name, purchase) = Of(aid);
        var wallet = CardPlayerModle.Instance;
        var withItem = wallet.ReduceItemCount(item, 1, Why(ItemChangeReason.LevelUse));
        if (!withItem)
        {
            if (!wallet.ReducePlayerCoin(level.Price(aid), Why(purchase)))
            {
                OpenShopFor(aid);
                return;
            }
            // Bought and used at once: both are reported.
            var held = wallet.GetItemCountByItemType(item);
            SolitaireBIManager.Instance.SendItemChangeEvent(name, 1, held, Why(ItemChangeReason.LevelPurchase));
            SolitaireBIManager.Instance.SendItemChangeEvent(name, -1, held, Why(ItemChangeReason.LevelUse));
            // To a task it is the same who has paid; of one that she held the wallet has told it already.
            CardPlayerModle.NoticeTask(CardTaskTargetType.UseBoostCount, CardPassItemModle.ItemTypeToItemId(item), 1);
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
}
