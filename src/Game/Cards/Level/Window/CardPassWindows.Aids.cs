using Engine;
using Game.Cards.Rules;
using Game.Common;
using Game.Wallet;

namespace Game.Cards.Level;

// The helps that the player can buy during a level: undo, a wild card, five more cards.
public sealed partial class CardPassWindows
{
    // When the card of each aid has landed. Until then its button does nothing.
    private readonly double[] aidLandsAt = new double[CardAids.All.Length];

    private void AwakeAids()
    {
        foreach (var aid in CardAids.All)
            BindClick($"BtnList/{aid.Button}", () => OnAid(aid.Aid), sound: "");
        BindClick("BtnList/addCardBtn/EndGameBtn", () => AskToLeave(byMenu: false), sound: "").Careful = true;
        // Not while a win or an explosion is shown: its own window follows.
        BindClick(
            "BtnList/menuBtn",
            () =>
            {
                if (level.IsUnderWay)
                    tips.Show(ShowTipsUIType.MenuTip);
            },
            ClickSound
        );
    }

    // A double click takes back one move, and nobody pays for a card while one that fits is just turning up.
    private void OnAid(CardAid aid)
    {
        var at = GetItem($"BtnList/{CardAids.Of(aid).Button}").CanvasPosition;
        if (aid == CardAid.Undo ? lastTap.IsDoubled(at) : table.HasUnseenFit(LevelFeel.SeenAfter))
            return;
        lastTap.Note(at);
        Buy(aid);
    }

    internal void Buy(CardAid aid)
    {
        // On the first one, a second wild card would be wasted.
        var wait = aid == CardAid.WildCard && level.Open?.Type == CardType.WildCard ? LevelFeel.DoubleClick : 0;
        if (Time.Now < aidLandsAt[(int)aid] + wait || level.WhyNot(aid) != AidRefusal.None)
            return;
        hints.Restart();
        if (!AidPayment.TryTake(level, aid, out var withItem))
        {
            OpenShopFor(aid);
            return;
        }
        if (aid == CardAid.Undo)
            Guides.CloseGameGuideWindow();
        AudioManager.Instance.PlaySound(CardAids.Of(aid).Sound);
        var steps = level.Use(aid, withItem);
        aidLandsAt[(int)aid] = Time.Now + (aid == CardAid.Undo ? UndoLasts(steps) : LevelFeel.Wild.Seconds);
        Follow(steps);
    }

    // After a played card she may take back the next at once. A turned card, a key and cards on a rope must lie first.
    private static float UndoLasts(ArraySegment<Step> steps) =>
        steps.Any(static step => step.Kind is StepKind.StockTurned or StepKind.KeyUsed or StepKind.RopePulled)
            ? LevelFeel.Back.Seconds
            : 0;

    /// <summary>Wild cards are also sold by themselves, for money. For any other aid the store sells coins.</summary>
    private void OpenShopFor(CardAid aid)
    {
        if (aid == CardAid.WildCard && purse.HasShop)
            CardPlayerModle.Instance.Shop.OpenWildCards();
        else
        {
            AudioManager.Instance.PlaySound(ClickSound);
            purse.OpenShop();
        }
    }
}
