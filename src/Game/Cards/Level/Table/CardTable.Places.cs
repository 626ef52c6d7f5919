using Engine;
using Engine.Animation;
using Game.Cards.Rules;

namespace Game.Cards.Level;

// Where every card rests, which cards lie over it, and which card a tap means.
internal sealed partial class CardTable
{
    // Height that the counters at the top take, and the hand at the bottom.
    private const float TopBar = 80;
    private const float HandTop = 195;

    // An action hardly ever takes more cards off the stock or the pile.
    private const int MostTaken = 4;

    // The hand and what stands around it, which grow together, and their places at the usual size.
    private readonly GameObject[] aroundHand;
    private readonly Vector2[] placesAroundHand;

    // The undo button stands to the left of the stock and takes this much of the screen.
    private const float UndoWidth = 140;

    // The tray shows this much of itself on both sides of the fan.
    private const float TrayRim = 21;

    private Vector2 fittedTo;
    private float fanMost;
    private float layoutY;

    /// <summary>How much larger than usual the hand is in a high window.</summary>
    public float HandScale { get; private set; } = 1;

    /// <summary>The upper edge of the hand and its tray, on the canvas.</summary>
    public float TopOfHand => HandTop * HandScale - fittedTo.Y / 2;

    /// <summary>How large the cards of the layout are.</summary>
    public Vector2 LayoutScale => layout.Scale;

    /// <summary>Called when the window has got another size and everything has found its place in it.</summary>
    public Action Fitted { get; set; } = static () => { };

    // How much wider the shadow of the fan is than that of a card.
    private Vector2 FanShade => new(1 + FanAt(level.Stock.Count - 1) / CardPassDefine.CardWidth, 1);

    private Vector2 LayoutPlace => new(level.LayoutScroll * layout.Scale.X, layoutY);

    /// <summary>The place on the canvas where the card rests, or will when it has landed.</summary>
    public Vector2 RestOf(Card card) => Vector2.Transform(PoseOf(card).At, HolderOf(card).ToCanvas);

    /// <summary>Where the card rests, below its parent node.</summary>
    public CardPose PoseOf(Card card)
    {
        switch (card.Place)
        {
            case CardPlace.Stock:
                return new CardPose(new Vector2(-FanAt(level.Stock.Count - 1 - IndexIn(level.Stock, card)), 0));
            case CardPlace.Pile:
                return new CardPose(Vector2.Zero);
            case CardPlace.Bubble:
                return new CardPose(Vector2.Zero, 0, GiftBalloon.CardScale);
            default:
                return LayoutPoseOf(card);
        }
    }

    /// <summary>Where the card lies in the layout.</summary>
    public static CardPose LayoutPoseOf(Card card)
    {
        var data = card.Data;
        return new CardPose(new Vector2(data.LocalPos.X, data.LocalPos.Y), data.LocalEuler.Z, card.Kind.Scale);
    }

    /// <summary>
    /// The card that a tap means. While a long layout slides, that is the one that fits of those that have been below the finger since
    /// she aimed; of several, none.
    /// </summary>
    public Card? CardAt(Vector2 at)
    {
        var below = CardBelow(at);
        var meant = below is not null && level.CanPlay(below) ? below : null;
        foreach (var (_, x) in slide)
        {
            if (CardBelow(at + new Vector2(layout.Position.X - x, 0)) is not { } card || card == meant || !level.CanPlay(card))
                continue;
            if (meant is not null)
                return null;
            meant = card;
        }
        return meant ?? below;
    }

    /// <summary>
    /// The front-most card there, by where the cards rest and not where they fly. If it is out of reach, the nearest playable card
    /// beside the finger. A bubble stands for its card, unless one behind it can be played.
    /// </summary>
    private Card? CardBelow(Vector2 at)
    {
        Card? hit = null;
        Card? near = null;
        Card? inBubble = null;
        var nearest = float.PositiveInfinity;
        // Called in every frame for the mouse: a for loop allocates no enumerator.
        for (var i = 0; i < level.Cards.Count; i++)
        {
            var card = level.Cards[i];
            if (card.Place is not (CardPlace.Layout or CardPlace.Bubble))
                continue;
            // The gift balloon rises behind the stock and the pile.
            if (card.Place == CardPlace.Bubble && (IsOnStock(at) || IsOnPile(at)))
                continue;
            if (card.Place == CardPlace.Bubble && HolderOf(card).FromCanvas(at).Length() < GiftBalloon.BubbleRadius)
                inBubble = card;
            var distance = DistanceTo(card, at);
            if (distance <= 0)
                hit = card;
            if (distance > LevelFeel.TapMargin || distance >= nearest || !level.CanPlay(card))
                continue;
            near = card;
            nearest = distance;
        }
        var meant = hit is not null && level.InReach(hit) ? hit : near ?? hit;
        return meant is not null && level.CanPlay(meant) ? meant : inBubble ?? meant;
    }

    public bool IsOnStock(Vector2 at)
    {
        var away = stock.FromCanvas(at);
        var fan = FanAt(Math.Max(level.Stock.Count - 1, 0));
        return Math.Abs(away.Y) < CardPassDefine.CardHeight / 2 + 16
            && away.X < CardPassDefine.CardWidth / 2 + 14
            && away.X > -fan - CardPassDefine.CardWidth / 2 - 14;
    }

    private bool IsOnPile(Vector2 at)
    {
        var away = Vector2.Abs(pile.FromCanvas(at));
        return away.X < CardPassDefine.CardWidth / 2 && away.Y < CardPassDefine.CardHeight / 2;
    }

    /// <summary>Whether a box on the canvas touches a card of the layout, or one of those chosen, as they rest.</summary>
    public bool IsOverCard(Vector2 at, Vector2 size, Func<Card, bool>? counts = null) =>
        level.Cards.Any(card =>
            card.Place is CardPlace.Layout or CardPlace.Fence or CardPlace.Bubble
            && counts?.Invoke(card) != false
            && Touches(card, at, size)
        );

    // A tilted card counts with the upright box around it.
    private bool Touches(Card card, Vector2 at, Vector2 size)
    {
        var holder = HolderOf(card);
        var pose = PoseOf(card);
        var (sin, cos) = MathF.SinCos(pose.Angle * MathF.PI / 180);
        var around =
            Math.Abs(cos) * new Vector2(CardPassDefine.CardWidth, CardPassDefine.CardHeight)
            + Math.Abs(sin) * new Vector2(CardPassDefine.CardHeight, CardPassDefine.CardWidth);
        var gap =
            Vector2.Abs(Vector2.Transform(pose.At, holder.ToCanvas) - at)
            - (size + around * pose.Scale * holder.CanvasScale.X) / 2;
        return gap.X < 0 && gap.Y < 0;
    }

    /// <summary>The lowest place above the hand where a box touches no card; in a full layout, over the counters.</summary>
    public Vector2 FreePlace(Vector2 size)
    {
        var lowest = TopOfHand + size.Y / 2;
        var highest = fittedTo.Y / 2 - TopBar / 2 - 6;
        for (var y = lowest; y < highest - TopBar; y += 20)
            if (!IsOverCard(new Vector2(0, y), size))
                return new Vector2(0, y);
        return new Vector2(0, highest);
    }

    /// <summary>Makes hand and layout as large as the window allows; a wide layout is shown smaller.</summary>
    public void Fit()
    {
        fittedTo = Screen.Canvas;
        var higher = fittedTo.Y / Screen.BaseCanvas.Y;
        HandScale = Math.Clamp(higher, 1, LevelFeel.LargestHand);
        for (var i = 0; i < aroundHand.Length; i++)
        {
            aroundHand[i].Scale = new Vector2(HandScale);
            aroundHand[i].Anchored = placesAroundHand[i] * HandScale;
        }

        var half = level.Pass.Layout.IsLong
            ? CardPassDefine.LayoutHalfWidth
            : level.Pass.CardDataList.Max(static card => Math.Abs(card.LocalPos.X));
        var widest = (fittedTo.X / 2 - LevelFeel.TableMargin) / (half + CardPassDefine.CardWidth / 2);
        var largest = CardPassDefine.LayoutScale * Math.Clamp(higher, 1, LevelFeel.LargestLayout);
        var scale = Math.Clamp(widest, CardPassDefine.LayoutScale, largest);
        // At a win some may have left the fan already.
        var fan = views.FindAll(view => view.Place == CardPlace.Stock && view.Pose == PoseOf(view.Card));
        fanMost = (fittedTo.X / 2 - UndoWidth) / HandScale - CardPassDefine.CardWidth / 2 - TrayRim + stock.Position.X;
        foreach (var view in fan)
            view.Shift(PoseOf(view.Card));
        tray.Size = tray.Size with { X = 0 };
        FitTray();
        if (fan.Count > 0 && IsStill && level.State != LevelState.Won)
            HideFan();
        layoutY = (HandTop * HandScale - TopBar) / 2;
        // A long layout that still scrolls is at its place now, and the arrow may leave.
        layout.KillTweens(complete: true);
        layout.Scale = new Vector2(scale);
        layout.Position = LayoutPlace;
        Balloon.Fit(fittedTo.X / 2, scale / CardPassDefine.LayoutScale, layoutY);
        CardFaces.Zoom = Math.Max(HandScale, largest);
        Fitted();
    }

    private GameObject HolderOf(Card card) =>
        card.Place switch
        {
            CardPlace.Fence => fence,
            CardPlace.Stock => stock,
            CardPlace.Pile => pile,
            CardPlace.Bubble => Balloon.Holder(IndexIn(level.BubbleCards, card)),
            _ => layoutCards,
        };

    // Cards for which there is no room beside the undo button lie as a pile under the last card of the fan.
    private float FanAt(int below) => Math.Min(LevelFeel.FanEach * below, fanMost);

    private int FanShown => 1 + (int)MathF.Ceiling(fanMost / LevelFeel.FanEach);

    /// <summary>The tray is as wide as the fan was at its widest.</summary>
    private void FitTray()
    {
        // One of the hand lies open.
        var dealt = Math.Max(level.Pass.HandCardList.Count - 1, 1);
        var right = stock.Position.X + CardPassDefine.CardWidth / 2 + TrayRim;
        var width = CardPassDefine.CardWidth + 2 * TrayRim + FanAt(Math.Max(level.Stock.Count, dealt) - 1);
        if (width <= tray.Size.X)
            return;
        tray.Size = tray.Size with { X = width };
        tray.Position = tray.Position with { X = right - width / 2 };
    }

    private static int IndexIn(IReadOnlyList<Card> cards, Card card)
    {
        for (var i = cards.Count - 1; i >= 0; i--)
            if (cards[i] == card)
                return i;
        return 0;
    }

    /// <summary>How far a point lies outside a card, in canvas units; 0 is inside.</summary>
    private float DistanceTo(Card card, Vector2 at)
    {
        var holder = HolderOf(card);
        var pose = PoseOf(card);
        var (sin, cos) = MathF.SinCos(-pose.Angle * MathF.PI / 180);
        var away = holder.FromCanvas(at) - pose.At;
        var inCard = new Vector2(Math.Abs(away.X * cos - away.Y * sin), Math.Abs(away.X * sin + away.Y * cos)) / pose.Scale;
        var outside = Vector2.Max(inCard - new Vector2(CardPassDefine.CardWidth, CardPassDefine.CardHeight) / 2, Vector2.Zero);
        return outside.Length() * pose.Scale * holder.CanvasScale.X;
    }

    /// <summary>Puts a card between those that lie below and above it.</summary>
    private void Sort(CardNormal view, Card card)
    {
        var rank = Rank(card);
        var place = 0;
        var index = 0;
        foreach (var sibling in view.Node.Parent!.Children)
        {
            if (sibling == view.Node)
                continue;
            index++;
            // One that is on its way out may still lie between them.
            if (sibling.Get<CardNormal>() is { } other && Rank(other.Card) < rank)
                place = index;
        }
        view.Node.SiblingIndex = place;

        int Rank(Card each) =>
            each.Place switch
            {
                CardPlace.Stock => IndexIn(level.Stock, each),
                CardPlace.Pile => IndexIn(level.Pile, each),
                _ => each.Id,
            };
    }

    /// <summary>Switches off most of the fan, which cannot be seen, and lays one shadow under the rest.</summary>
    private void HideFan()
    {
        var hand = level.Stock;
        fanShadow.Active = hand.Count > 0;
        fanShadow.Scale = FanShade;
        for (var i = 0; i < hand.Count; i++)
        {
            var view = views[hand[i].Id];
            view.IsEdgeOnly = i < hand.Count - 1;
            view.Node.Active = i >= hand.Count - FanShown;
        }
    }

    /// <summary>Switches off cards deep in the pile. A quick player always has some on their way, which cover nothing yet.</summary>
    private void HidePile()
    {
        var lying = 0;
        for (var i = level.Pile.Count - 1; i >= 0; i--)
        {
            var view = views[level.Pile[i].Id];
            view.Node.Active = view.IsMoving || lying < LevelFeel.PileShown;
            if (!view.IsMoving)
                lying++;
        }
    }

    /// <summary>Shows again what an action may uncover; afterwards <see cref="HideFan"/> and <see cref="HidePile"/> hide it.</summary>
    private void ShowBuried()
    {
        var hand = level.Stock;
        for (var i = Math.Max(0, hand.Count - MostTaken); i < hand.Count; i++)
            views[hand[i].Id].IsEdgeOnly = false;
        for (var i = Math.Max(0, hand.Count - FanShown - MostTaken); i < hand.Count; i++)
            views[hand[i].Id].Node.Active = true;
        var played = level.Pile;
        for (var i = Math.Max(0, played.Count - LevelFeel.PileShown - MostTaken); i < played.Count; i++)
            views[played[i].Id].Node.Active = true;
    }
}
