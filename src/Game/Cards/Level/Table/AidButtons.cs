using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Cards.Rules;
using Game.Config;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

/// <summary>
/// The buttons that help during a level, as far as the player knows them: undo, a wild card and five more cards with their prices,
/// the menu, and the number of cards in the stock.
/// </summary>
internal sealed class AidButtons(GameObject window)
{
    private readonly GameObject[] buttons = [.. CardAids.All.Select(aid => window.Find($"BtnList/{aid.Button}")!)];
    private readonly GameObject menu = window.Find("BtnList/menuBtn")!;
    private readonly GameObject stockCount = window.Find("Table/Hand/StockCount")!;

    public GameObject Undo => buttons[(int)CardAid.Undo];

    public GameObject WildCard => buttons[(int)CardAid.WildCard];

    /// <summary>The button of the aid that an item pays for; null for any other item.</summary>
    public GameObject? ButtonOf(CardItemType item) => CardAids.Of(item) is { } row ? buttons[(int)row.Aid] : null;

    /// <summary>A level begins: the wild card glints.</summary>
    public void Open()
    {
        var glint = WildCard.Find("wildCard/wildCard")!;
        glint.Active = true;
        glint.Get<Animator>()!.Play("hint");
    }

    /// <summary>The stock's number leaves out the cards that are still to come.</summary>
    public void Show(CardLevel level, int toCome)
    {
        var levels = CardPassModle.Instance;
        var settings = level.Settings;
        menu.Active = levels.IsReached(settings.MenuGameInOpen);
        foreach (var (row, button) in CardAids.All.Zip(buttons))
        {
            button.Active = row.WhyNot(level) == AidRefusal.None && levels.IsReached(row.OpensAt(settings));
            ShowPrice(button, row, level);
        }
        var canPay = CardPlayerModle.Instance.GetPlayerCoinCount() >= level.Price(CardAid.WildCard);
        WildCard.Find("GoldGroup/GoldList")!.Active = canPay;
        WildCard.Find("GoldGroup/GoShopBG")!.Active = !canPay;
        var inStock = level.Stock.Count - toCome;
        stockCount.Active = inStock > 0 && level.State != LevelState.Won;
        stockCount.Find<Label>("Label")!.Text = $"{inStock}";
    }

    private static void ShowPrice(GameObject button, AidRow aid, CardLevel level)
    {
        var held = CardPlayerModle.Instance.GetItemCountByItemType(aid.Item);
        button.Find("ItemCountGroup")!.Active = held > 0;
        button.Find("GoldGroup")!.Active = held < 1;
        // While she holds undos she may go on tapping: each costs the same.
        button.Get<Button>()!.Careful = held < 1 || aid.Aid != CardAid.Undo;
        // But no undo goes at a tap that began on a window over it.
        button.Listen().Careful = true;
        if (held > 0)
            button.Find<Label>("ItemCountGroup/CountText")!.Text = $"{held}";
        else
        {
            var price = button.TryFind("GoldGroup/GoldList") ?? button.Find("GoldGroup")!;
            CommonUtils.ShowCoinPrice(price.Find<Label>("GoldCountText")!, level.Price(aid.Aid));
        }
    }
}
