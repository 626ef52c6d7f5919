using Engine;
using Game.Cards.Rules;

namespace Game.Cards.Level;

// Ropes tie two cards together until both can be taken.
public sealed partial class CardPassWindows
{
    private readonly List<RopeBridge> ropes = [];
    private GameObject ropeParent = null!;

    private void AwakeRopes() => ropeParent = GetItem("Table/Layout/RopeFlyTempParent");

    private void OpenRopes()
    {
        foreach (var card in level.Cards)
            if (level.RopePartner(card) is { } partner && partner.Id > card.Id) Tie(views[card.Id], views[partner.Id]);
    }

    private void Tie(CardNormal first, CardNormal second)
    {
        var node = Pool.Take(Effects + "Rope", ropeParent)!;
        var rope = node.GetOrAdd<RopeBridge>();
        (rope.First, rope.Second) = (first, second);
        ropes.Add(rope);
    }

    /// <summary>A rope is there as long as both its cards are in the layout.</summary>
    private void ShowRopes()
    {
        foreach (var rope in ropes)
        {
            var tied = level.RopePartner(rope.First.Card) == rope.Second.Card;
            if (rope.Node.Active && !tied && !isUndo) Burst("Puff", (rope.First.Node.CanvasPosition + rope.Second.Node.CanvasPosition) / 2);
            rope.Node.Active = tied;
            rope.IsLocked = level.IsRopeLocked(rope.First.Card);
        }
    }

    private void CloseRopes()
    {
        foreach (var rope in ropes) Pool.Give(rope.Node);
        ropes.Clear();
    }
}
