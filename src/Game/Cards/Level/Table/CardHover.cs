using Engine;
using Engine.Input;
using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>Lifts the card under the mouse, if a click there would try one.</summary>
internal sealed class CardHover
{
    private readonly CardTable table;
    private readonly Func<Vector2, Card?> inviting;
    private bool isMouseOver;
    private Card? lifted;

    // Where the mouse was at the last look; null looks again though it has not moved.
    private Vector2? seen;

    public CardHover(CardTable table, Func<Vector2, Card?> inviting)
    {
        this.table = table;
        this.inviting = inviting;
        var listener = table.Node.Listen();
        listener.On(PointerKind.Enter, _ => NoticeMouse(true));
        listener.On(PointerKind.Exit, _ => NoticeMouse(false));
        listener.Invites = at => inviting(at) is not null;
    }

    /// <summary>The cards have changed: the next look is due though the mouse rests.</summary>
    public void LookAgain() => seen = null;

    public void Watch()
    {
        if (seen == Pointer.ScreenPosition)
            return;
        seen = Pointer.ScreenPosition;
        var card = isMouseOver ? inviting(Camera.Interface.ScreenToCanvas(Pointer.ScreenPosition)) : null;
        if (card == lifted)
            return;
        if (lifted is not null)
            table.ViewOf(lifted).Hover(false);
        lifted = card;
        if (lifted is not null)
            table.ViewOf(lifted).Hover(true);
    }

    /// <summary>Forgets the card: its table is cleared.</summary>
    public void Clear() => lifted = null;

    private void NoticeMouse(bool isOver)
    {
        isMouseOver = isOver;
        LookAgain();
    }
}
