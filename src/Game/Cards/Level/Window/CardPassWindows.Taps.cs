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
        // One that is left over from a window or a lesson only hurries a show, and one that hurries the deal turns no card.
        if (!level.IsRunning && table.IsOnStock(press.Position))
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
        var card = table.CardAt(at);
        if (card is null && !table.IsOnStock(at))
            return;
        // A double click is one move. On the stock it may be two, where nothing fits and no explosion comes nearer.
        if (lastTap.IsDoubled(at) && (card is not null || level.CanPlayAny() || level.IsCountingDown))
            return;
        // She means only what she has seen.
        var isMeant = card is null ? !table.HasUnseenFit : table.ViewOf(card).IsFaceUp;
        var moves = level.UndoCount;
        if (isMeant)
            Move(card);
        lastTap.Note(at, isMove: !isMeant || level.UndoCount != moves);
    }

    /// <summary>Tries a card, or turns one of the stock.</summary>
    private void Move(Card? card)
    {
        if (card is not null)
        {
            Follow(level.Tap(card));
            return;
        }
        Turn();
        lessons.EndTurnLesson();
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
