using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

/// <summary>
/// The buttons that help during a level, as far as the player knows them: undo, a wild card and five more cards with their prices,
/// the menu, and the number of cards in the stock.
/// </summary>
internal sealed class AidButtons(GameObject window)
{
    private readonly GameObject fiveCards = window.Find("BtnList/addCardBtn/Buy")!;
    private readonly GameObject menu = window.Find("BtnList/menuBtn")!;
    private readonly GameObject stockCount = window.Find("Table/Hand/StockCount")!;

    public GameObject Undo { get; } = window.Find("BtnList/returnBtn")!;

    public GameObject WildCard { get; } = window.Find("BtnList/wildCardBtn")!;

    /// <summary>A level begins: the wild card glints.</summary>
    public void Open()
    {
        var glint = WildCard.Find("wildCard/wildCard")!;
        glint.Active = true;
        glint.Get<Animator>()!.Play("hint");
    }

    public void Show(CardLevel level)
    {
        var levels = CardPassModle.Instance;
        var settings = level.Settings;
        Undo.Active = level.UndoCount > 0 && levels.IsReached(settings.OpenReturnBtn);
        menu.Active = levels.IsReached(settings.MenuGameInOpen);
        WildCard.Active = levels.IsReached(settings.OpenBuyWildCard);
        fiveCards.Active = levels.IsReached(settings.OpenAddCardBtn);
        ShowPrice(Undo, CardAid.Undo, level);
        ShowPrice(WildCard, CardAid.WildCard, level);
        ShowPrice(fiveCards, CardAid.FiveCards, level);
        WildCard.Get<Button>()!.Interactable = level.WhyNot(CardAid.WildCard) != AidRefusal.AlreadyWild;
        var canPay = CardPlayerModle.Instance.GetPlayerCoinCount() >= level.Price(CardAid.WildCard);
        WildCard.Find("GoldGroup/GoldList")!.Active = canPay;
        WildCard.Find("GoldGroup/GoShopBG")!.Active = !canPay;
        stockCount.Active = level.Stock.Count > 0 && level.State != LevelState.Won;
        stockCount.Find<Label>("Label")!.Text = $"{level.Stock.Count}";
    }

    private static void ShowPrice(GameObject button, CardAid aid, CardLevel level)
    {
        var held = CardPlayerModle.Instance.GetItemCountByItemType(AidPayment.ItemOf(aid));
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
}
