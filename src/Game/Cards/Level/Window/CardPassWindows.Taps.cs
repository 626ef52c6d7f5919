using Engine;
using Engine.Input;
using Game.Cards.Rules;
using Game.Common;

namespace Game.Cards.Level;

// Every tap goes to the rules in the moment in which it comes, whatever is still in the air.
public sealed partial class CardPassWindows
{
    private bool isDealt;
    private bool isMouseOver;
    private Card? hovered;
    private Vector2? mouseSeen;

    private void AwakeTaps() =>
        table
            .Listen()
            .On(PointerKind.Down, press => Tap(press.Position))
            .On(PointerKind.Enter, _ => (isMouseOver, mouseSeen) = (true, null))
            .On(PointerKind.Exit, _ => (isMouseOver, mouseSeen) = (false, null))
            .Invites = at => Inviting(at) is not null;

    /// <summary>The card that a click would try. Whether it fits is not given away: that is the game.</summary>
    private Card? Inviting(Vector2 at)
    {
        if (!isDealt || isLeaving || level.State is not (LevelState.Playing or LevelState.OutOfCards))
            return null;
        if (CardAt(at) is { } card)
            return level.InReach(card) ? card : null;
        return IsOnStock(at) && level.Stock.Count > 0 ? level.Stock[^1] : null;
    }

    /// <summary>That card rises to the mouse.</summary>
    private void WatchMouse()
    {
        if (mouseSeen == Pointer.ScreenPosition)
            return;
        mouseSeen = Pointer.ScreenPosition;
        var card = isMouseOver ? Inviting(Camera.Interface.ScreenToCanvas(Pointer.ScreenPosition)) : null;
        if (card == hovered)
            return;
        if (hovered is not null)
            ViewOf(hovered).Hover(false);
        if ((hovered = card) is not null)
            ViewOf(hovered).Hover(true);
    }

    private void Tap(Vector2 at)
    {
        if (!isDealt || isLeaving || Time.Now < busyUntil && level.State != LevelState.Won)
            return;
        RestartIdle();
        if (level.State == LevelState.Won)
        {
            // Whoever has seen cards turn into coins often enough taps them on.
            if (openTip is null)
                Time.Scale = LevelFeel.Hurry;
            return;
        }
        if (CardAt(at) is { } card)
        {
            Follow(level.Tap(card));
            return;
        }
        if (!IsOnStock(at))
            return;
        Turn();
        EndTurnLesson();
    }

    /// <summary>Turns the top stock card.</summary>
    internal void Turn()
    {
        var steps = level.TurnStock();
        if (steps.Count > 0)
            AudioManager.Instance.PlaySound("Solitaire_cardFlip");
        Follow(steps);
    }

    /// <summary>
    /// The card that a finger means: the front-most one under it as the cards rest, not as they fly. Where that one cannot be
    /// played, the nearest playable one beside the finger.
    /// </summary>
    private Card? CardAt(Vector2 at)
    {
        Card? hit = null;
        Card? near = null;
        var nearest = float.PositiveInfinity;
        // The mouse asks in every frame: no enumerator.
        for (var i = 0; i < level.Cards.Count; i++)
        {
            var card = level.Cards[i];
            if (card.Place is not (CardPlace.Layout or CardPlace.Bubble))
                continue;
            var distance = DistanceTo(card, at);
            if (distance <= 0)
                hit = card;
            if (distance > LevelFeel.TapMargin || distance >= nearest || !level.CanPlay(card))
                continue;
            (near, nearest) = (card, distance);
        }
        return hit is not null && level.InReach(hit) ? hit : near ?? hit;
    }

    /// <summary>How far a point lies outside a card, in canvas units; 0 is inside.</summary>
    private float DistanceTo(Card card, Vector2 at)
    {
        var (holder, pose) = (HolderOf(card), PoseOf(card));
        var (sin, cos) = MathF.SinCos(-pose.Angle * MathF.PI / 180);
        var away = holder.FromCanvas(at) - pose.At;
        var inCard = new Vector2(Math.Abs(away.X * cos - away.Y * sin), Math.Abs(away.X * sin + away.Y * cos)) / pose.Scale;
        var outside = Vector2.Max(inCard - new Vector2(CardPassDefine.CardWidth, CardPassDefine.CardHeight) / 2, Vector2.Zero);
        return outside.Length() * pose.Scale * holder.CanvasScale.X;
    }

    private bool IsOnStock(Vector2 at)
    {
        var away = cardHandList.FromCanvas(at);
        var fan = FanAt(Math.Max(level.Stock.Count - 1, 0));
        return Math.Abs(away.Y) < CardPassDefine.CardHeight / 2 + 16
            && away.X < CardPassDefine.CardWidth / 2 + 14
            && away.X > -fan - CardPassDefine.CardWidth / 2 - 14;
    }
}
