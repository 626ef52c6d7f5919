using Engine;
using Game.Cards.Rules;

namespace Game.Cards.Level;

// Ropes tie two cards together until both can be taken.
public sealed partial class CardPassWindows
{
    private readonly List<(RopeBridge Rope, Card First, Card Second)> ropes = [];
    private GameObject ropeParent = null!;

    private void AwakeRopes() => ropeParent = GetItem("Table/Layout/RopeFlyTempParent");

    private void OpenRopes()
    {
        foreach (var card in level.Cards)
            if (level.RopePartner(card) is { } partner && partner.Id > card.Id)
                ropes.Add((RopeBridge.Create(ViewOf(card).Node, ViewOf(partner).Node, ropeParent, fadeOut: true), card, partner));
    }

    /// <summary>A rope twangs when one of its cards turns up.</summary>
    private void PluckRope(Card turned) =>
        ropes.Find(each => each.First == turned || each.Second == turned).Rope?.SetOpenBackBounce();

    /// <summary>A rope is there as long as both its cards are in the layout.</summary>
    private void ShowRopes()
    {
        foreach (var (rope, first, second) in ropes)
        {
            var tied = level.RopePartner(first) == second;
            if (rope.Node.Active && !tied && !isUndo)
                Burst("Puff", (PlaceOf(first) + PlaceOf(second)) / 2);
            rope.Node.Active = tied;
            rope.IsLocked = level.IsRopeLocked(first);
        }
    }

    private void CloseRopes()
    {
        foreach (var (rope, _, _) in ropes)
            Pool.Give(rope.Node);
        ropes.Clear();
    }
}
