/*
 * Carries out a tap on a shovel card: the shovel leaves first, then the targets are fixed as one
 * list before any of them goes, so cards freed by the digging are not dug too. Rope partners and
 * matching keys or locks can extend that list past its cap. Tap calls Remember before and Settle
 * after, which turns up what was freed.
 */
namespace Game.Cards.Rules;

/// <summary>A shovel card digs up to three open cards, obstacles first. Keys and locks leave in equal numbers.</summary>
public sealed partial class CardLevel
{
    private void UseShovel(Card shovel)
    {
        var used = UseOpenCard();
        Tell(StepKind.ShovelUsed, shovel, used);
        Tell(StepKind.OpenCard, Open);
        Leave(shovel, CardPlace.Gone);

        var targets = ShovelTargets();
        // Loops over a copy because partners are appended to the list itself.
        foreach (var card in targets.ToArray())
            if (RopePartner(card) is { } partner && !targets.Contains(partner))
                targets.Add(partner);
        // Runs after the partners are in, as they count too; face-up counterparts are appended to
        // targets and dug below.
        var hidden = BalanceKeys(targets);

        foreach (var card in targets)
        {
            Tell(StepKind.Dug, card, shovel);
            if (card.Kind.Use == CardUse.Hangs)
                OpenPadLock(card, shovel);
            else
                Leave(card, CardPlace.Gone);
            GrowCombo(card);
        }
        foreach (var card in hidden)
            MakePlain(card, shovel);
        if (layout.IsLong)
            PlaceEnd();
    }

    private List<Card> ShovelTargets()
    {
        List<Card> targets = [];
        List<Card> others = [];
        foreach (var card in LayoutCards)
            if (card.Place == CardPlace.Layout && card.Kind.Use != CardUse.Digs && InReach(card))
            {
                var list = CardUtil.IsDebuff(card.Type) ? targets : others;
                list.Add(card);
            }
        targets.AddRange(ClosedPadLocks());
        targets.AddRange(others);
        // Cuts from the end, so other cards drop out first, then padlocks, then obstacles.
        if (targets.Count > CardPassDefine.ShovelCardMaxCount)
            targets.RemoveRange(CardPassDefine.ShovelCardMaxCount, targets.Count - CardPassDefine.ShovelCardMaxCount);
        return targets;
    }

    /// <summary>For each key too many a lock goes too, and the other way round; returns those still face down.</summary>
    private List<Card> BalanceKeys(List<Card> targets)
    {
        var keys = targets.FindAll(card => card.Type == CardType.KeyCard).Count;
        var locks = targets.FindAll(card => card.Type == CardType.LockCard).Count;
        var missing = keys > locks ? CardType.LockCard : CardType.KeyCard;
        var count = Math.Abs(keys - locks);
        var hidden = new List<Card>();
        // With two keys and no lock in targets, count is 2 and the first two locks met are taken,
        // even covered or out of reach.
        foreach (var card in LayoutCards)
            if (count > 0 && card.Type == missing && card.Place == CardPlace.Layout && !targets.Contains(card))
            {
                var list = card.FaceUp ? targets : hidden;
                list.Add(card);
                count--;
            }
        return hidden;
    }
}
