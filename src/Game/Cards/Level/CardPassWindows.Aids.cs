/*
 * Sells the three aids during play and keeps their buttons in step with the level. AwakeAids looks
 * up the buttons and binds the clicks; it has to run before ShowAids, which uses the stored nodes.
 * The three click handlers differ in their arguments and meet in Buy, which checks, takes the
 * payment and then hands the steps that the level returns to Present. ShowAids reads level and
 * wallet afresh on each call, so it suits a change in either.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Cards.Wallet;
using Game.Common;
using Game.Config;
using Game.UI;
using static Game.Cards.Wallet.SolitaireBIManager;

namespace Game.Cards.Level;

// What can be bought while playing: undo, a wild card, five more cards. A held item pays first, then coins.
public sealed partial class CardPassWindows
{
    private GameObject returnBtn = null!, wildCardBtn = null!, addCardBtn = null!, stockCount = null!;

    private void AwakeAids()
    {
        returnBtn = GetItem("BtnList/returnBtn");
        wildCardBtn = GetItem("BtnList/wildCardBtn");
        addCardBtn = GetItem("BtnList/addCardBtn");
        stockCount = GetItem("Table/Hand/StockCount");
        BindClick("BtnList/returnBtn", OnReturnBtnClick);
        BindClick("BtnList/wildCardBtn", OnWildCardBtn);
        BindClick("BtnList/addCardBtn/Buy", OnAddCardBtnClick);
        BindClick("BtnList/addCardBtn/EndGameBtn", AskToLeave);
        BindClick("BtnList/menuBtn", () => ShowTip("MenuTip"));
    }

    /// <summary>
    /// An aid shows up once the player has reached the level set for it in the first configuration
    /// row; undo also needs something to take back.
    /// </summary>
    private void ShowAids()
    {
        var open = CardPassMapUtils.Instance;
        var settings = QZ7Utils.GetGlobalConfigList()[0];
        returnBtn.Active = level.UndoCount > 0 && open.CheckIsReachPassId(settings.OpenReturnBtn);
        wildCardBtn.Active = open.CheckIsReachPassId(settings.OpenBuyWildCard);
        addCardBtn.Find("Buy")!.Active = open.CheckIsReachPassId(settings.OpenAddCardBtn);
        ShowPrice(returnBtn, CardAid.Undo, CardItemType.CancelOption);
        ShowPrice(wildCardBtn, CardAid.WildCard, CardItemType.WildCard);
        ShowPrice(addCardBtn.Find("Buy")!, CardAid.FiveCards, CardItemType.Buy5Card);
        // The group also holds the button that ends the game, so it appears with an empty stock
        // even while its Buy part is still locked.
        var isOut = isDealt && level.Stock.Count == 0 && level.State is LevelState.Playing or LevelState.OutOfCards;
        // The pop from 0.3 to full size starts when the state flips; without this test each
        // refresh would restart it.
        if (addCardBtn.Active != isOut)
        {
            addCardBtn.Active = isOut;
            addCardBtn.KillTweens();
            addCardBtn.Scale = new Vector2(0.3f);
            addCardBtn.ScaleTo(1, 0.32f).SetEase(Ease.OutBack);
        }
        stockCount.Active = level.Stock.Count > 0 && level.State != LevelState.Won;
        stockCount.Find<Label>("Label")!.Text = Number(level.Stock.Count);
    }

    private void ShowPrice(GameObject button, CardAid aid, CardItemType item)
    {
        var held = CardPlayerModle.Instance.GetItemCountByItemType(item);
        button.Find("ItemCountGroup")!.Active = held > 0;
        button.Find("GoldGroup")!.Active = held < 1;
        if (held > 0) button.Find<Label>("ItemCountGroup/CountText")!.Text = Number(held);
        else button.Find<Label>("GoldGroup/GoldCountText")!.Text = CommonUtils.GetFitableGoldFormat(level.Price(aid));
    }

    private void OnReturnBtnClick() => Buy(CardAid.Undo, CardItemType.CancelOption, ItemChangeReason.BuyRevoke);

    private void OnWildCardBtn() => Buy(CardAid.WildCard, CardItemType.WildCard, ItemChangeReason.BuyWild);

    private void OnAddCardBtnClick() => Buy(CardAid.FiveCards, CardItemType.Buy5Card, ItemChangeReason.BuyAdd5);

    private void Buy(CardAid aid, CardItemType item, ItemChangeReason reason)
    {
        // Payment comes before the action, so a refused aid has to stop here, or the player would
        // pay for nothing.
        if (!isDealt || isLeaving || level.WhyNot(aid) != AidRefusal.None) return;
        RestartIdle();
        var wallet = CardPlayerModle.Instance;
        var id = Number(Pass.Id);
        // A held item goes first, noted as LevelUse; coins follow under the button's own reason.
        // With one wild card and 500 coins, the card goes and the coins stay, and withItem tells
        // the level which of the two paid.
        var withItem = wallet.ReduceItemCount(item, 1, new ItemChangeReasonArgs(ItemChangeReason.LevelUse, id));
        if (!withItem && !wallet.ReducePlayerCoin(level.Price(aid), new ItemChangeReasonArgs(reason, id)))
        {
            ShowShop();
            return;
        }
        switch (aid)
        {
            case CardAid.Undo:
                AudioManager.Instance.PlaySound("Solitaire_Click01");
                Present(level.Undo(withItem));
                break;
            case CardAid.WildCard:
                AudioManager.Instance.PlaySound("Solitair_WildClick");
                Present(level.UseWild(withItem));
                break;
            default:
                Present(level.AddFiveCards(withItem));
                break;
        }
    }

    private static string Number(int value) => value.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
