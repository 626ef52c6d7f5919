using Engine;
using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>Ropes tie two cards together until both can be taken.</summary>
internal sealed class LevelRopes(GameObject window, LevelEffects effects)
{
    private readonly List<(RopeBridge Rope, CardNormal First, CardNormal Second)> ropes = [];
    private readonly GameObject parent = window.Find("Table/Layout/RopeFlyTempParent")!;

    public bool Any => ropes.Count > 0;

    public void Tie(CardNormal first, CardNormal second)
    {
        var rope = RopeBridge.Create(first.Node, second.Node, parent, fadesIn: true);
        ropes.Add((rope, first, second));
    }

    /// <summary>A rope twangs when one of its cards turns up.</summary>
    public void Pluck(Card turned)
    {
        foreach (var (rope, first, second) in ropes)
            if (first.Card == turned || second.Card == turned)
                rope.SetOpenBackBounce();
    }

    /// <summary>A rope is there again when an undo has brought its cards back.</summary>
    public void Show(CardLevel level)
    {
        foreach (var (rope, first, second) in ropes)
        {
            if (level.RopePartner(first.Card) == second.Card)
                rope.Node.Active = true;
            rope.IsLocked = level.IsRopeLocked(first.Card);
        }
    }

    /// <summary>A rope goes when both its cards have left the layout and come to rest.</summary>
    public void HideLoose(CardLevel level)
    {
        foreach (var (rope, first, second) in ropes)
            if (rope.Node.Active && !first.IsMoving && !second.IsMoving && level.RopePartner(first.Card) != second.Card)
            {
                // On the pile it would hide the open card.
                if (first.Place != CardPlace.Pile)
                    effects.Burst("Puff", (first.Node.CanvasPosition + second.Node.CanvasPosition) / 2);
                rope.Node.Active = false;
            }
    }

    public void Clear()
    {
        foreach (var (rope, _, _) in ropes)
            Pool.Give(rope.Node);
        ropes.Clear();
    }
}
