using Engine;
using Engine.Input;
using Game.Cards.Rules;
using Game.Common;

namespace Game.Cards.Level;

// A tap is passed to the rules at once, even while cards are still flying.
public sealed partial class CardPassWindows
{
    private bool isDealt;
    private bool isMouseOver;
    private Card? hovered;

    // Where the mouse was at the last look; null looks again though it has not moved.
    private Vector2? mouseSeen;

    private void AwakeTaps()
    {
        var listener = table.Node.Listen();
        listener.On(PointerKind.Down, press => Tap(press.Position));
        listener.On(PointerKind.Enter, _ => NoticeMouse(true));
        listener.On(PointerKind.Exit, _ => NoticeMouse(false));
        listener.Invites = at => Inviting(at) is not null;

        void NoticeMouse(bool isOver)
        {
            isMouseOver = isOver;
            mouseSeen = null;
        }
    }

    /// <summary>The card that a click would try, whether it fits or not.</summary>
    private Card? Inviting(Vector2 at)
    {
        if (!isDealt || isLeaving || !level.IsRunning)
            return null;
        if (table.CardAt(at) is { } card)
            return level.InReach(card) ? card : null;
        return table.IsOnStock(at) && level.Stock.Count > 0 ? level.Stock[^1] : null;
    }

    /// <summary>Lifts the card under the mouse.</summary>
    private void WatchMouse()
    {
        if (mouseSeen == Pointer.ScreenPosition)
            return;
        mouseSeen = Pointer.ScreenPosition;
        var card = isMouseOver ? Inviting(Camera.Interface.ScreenToCanvas(Pointer.ScreenPosition)) : null;
        if (card == hovered)
            return;
        if (hovered is not null)
            table.ViewOf(hovered).Hover(false);
        hovered = card;
        if (hovered is not null)
            table.ViewOf(hovered).Hover(true);
    }

    private void Tap(Vector2 at)
    {
        // During the deal, a win or a bomb a tap only makes the show go faster.
        if (!isDealt || isLeaving || level.State is LevelState.Won or LevelState.Exploded)
        {
            if (Time.Now >= resultSeenAt)
                LevelEffects.HurryOn();
            return;
        }
        hints.Hide();
        if (table.CardAt(at) is { } card)
        {
            Follow(level.Tap(card));
            return;
        }
        if (!table.IsOnStock(at))
            return;
        Turn();
        EndTurnLesson();
    }

    /// <summary>A tap on the jackpot's stage still plays the card below it.</summary>
    private void TapInTheDark(Vector2 at)
    {
        if (isDealt && level.IsRunning)
            Tap(at);
    }

    /// <summary>Turns the top stock card.</summary>
    internal void Turn()
    {
        var steps = level.TurnStock();
        if (steps.Count > 0)
            AudioManager.Instance.PlaySound("Solitaire_cardFlip");
        Follow(steps);
    }
}
