using System.Collections;
using Engine;
using Engine.Input;
using Game.Cards.Rules;
using Game.Common;

namespace Game.Cards.Level;

// A tap is passed to the rules at once, even while cards are still flying.
public sealed partial class CardPassWindows
{
    // The balloon with a video, and the box of the gift balloon.
    private const string Balloon = "Table/BalloonPanel/CardVideo/cardbubble";
    private const string Basket = "Table/FlyBubblePanel/CardFlyGiftBubble/Basket";

    private readonly LastTap lastTap = new();

    // While the ropes come, the cards that she taps meanwhile.
    private List<Card>? early;

    /// <summary>The card that a click would try, whether it fits or not.</summary>
    private Card? Inviting(Vector2 at)
    {
        if (!level.IsRunning)
            return null;
        if (table.CardAt(at) is { } card)
            return level.Open is not null && level.InReach(card) ? card : null;
        return table.IsOnStock(at) && level.Stock.Count > 0 ? level.Stock[^1] : null;
    }

    private void OnTapOnTable(PointerEvent press)
    {
        // One that is left over from a window or a lesson only hurries a show, and one that hurries the deal is meant for no card.
        if (!level.IsRunning)
            Pointer.Guard();
        if (!press.IsLeftOver || !level.IsRunning)
            Tap(press.Position);
    }

    // The gift balloon rises behind the stock, and its bubbles reach over its box: a tap there is not for the box.
    private void OnGiftTap()
    {
        var at = Camera.Interface.ScreenToCanvas(Pointer.ScreenPosition);
        if (table.IsOnStock(at) || table.CardAt(at) is { Place: CardPlace.Bubble })
            Tap(at);
        else
            table.Balloon.TellGift(level);
    }

    private void Tap(Vector2 at)
    {
        // During the deal, a win or a bomb a tap only makes the show go faster.
        if (!level.IsRunning)
        {
            if (early is not null && table.CardAt(at) is { } soon && !early.Contains(soon))
                early.Add(soon);
            if (Time.Now >= resultSeenAt)
                LevelEffects.HurryOn();
            return;
        }
        if (table.CardAt(at) is { } card)
            TapCard(card, at);
        else if (table.IsOnStock(at))
            TapStock(at);
    }

    // A double click is one move, and what has not turned up yet she does not mean. After a card that does not fit she aims anew.
    private void TapCard(Card card, Vector2 at)
    {
        if (lastTap.IsDoubled(at))
            return;
        var isMeant = table.ViewOf(card).IsFaceUp;
        var moves = level.UndoCount;
        if (isMeant)
            Follow(level.Tap(card));
        lastTap.Note(at, isMove: !isMeant || level.UndoCount != moves);
    }

    // Quick taps turn card after card, and stop for a while where one fits. If explosions come nearer, a double click turns one card.
    private void TapStock(Vector2 at)
    {
        var isDoubled = lastTap.IsDoubled(at);
        if (isDoubled && level.IsCountingDown && !level.CanPlayAny())
            return;
        lastTap.Note(at);
        if (table.HasUnseenFit(0))
            StartRoutine(HurryUnseenFit());
        else if (!table.HasUnseenFit(isDoubled ? LevelFeel.SeenByDrummerAfter : LevelFeel.SeenAfter))
        {
            Turn();
            lessons.EndTurnLesson();
        }
    }

    // She waits for a card that is still being dug out, or rising. One below the jackpot waits until she has seen that.
    private IEnumerator HurryUnseenFit()
    {
        LevelEffects.HurryOn();
        yield return Wait.Until(() => jackPot.IsOpen || !table.HasUnseenFit(0));
        LevelEffects.EndHurry();
    }

    /// <summary>A tap on the jackpot's stage, before she can have seen it, still plays the card below.</summary>
    private void TapInTheDark(Vector2 at)
    {
        if (level.IsRunning)
            Tap(at);
    }

    /// <summary>Plays a card for a lesson, as a tap would.</summary>
    internal void TapCard(GameObject? card)
    {
        if (card?.Get<CardNormal>() is { } view)
            Follow(level.Tap(view.Card));
    }

    /// <summary>Turns the top stock card.</summary>
    internal void Turn() => Follow(level.TurnStock());
}
