namespace Game.Cards.Rules;

/// <summary>A simple computer player: makes legal, sensible moves; <see cref="CardPlayerSkill"/> says how sensible.</summary>
public class CardPlayer(CardPlayerSkill skill, int seed = 0)
{
    private readonly CardRandom random = new(seed);

    /// <summary>Plays a started level to its end. It gives up when nothing can be played, because it buys nothing.</summary>
    public void Play(CardLevel level)
    {
        while (Move(level)) { }
    }

    /// <summary>Makes one move; false when the level has ended.</summary>
    public bool Move(CardLevel level)
    {
        switch (level.State)
        {
            case LevelState.Playing:
                if (Choose(level) is { } card)
                    level.Tap(card);
                else if (level.Stock.Count > 0)
                    level.TurnStock();
                else if (level.FirstPlayable() is { } overlooked)
                    level.Tap(overlooked);
                return true;
            case LevelState.OutOfCards or LevelState.Exploded:
                level.GiveUp();
                return false;
            default:
                return false;
        }
    }

    /// <summary>The card to play, or null to turn the stock.</summary>
    protected virtual Card? Choose(CardLevel level)
    {
        Card? best = null;
        var bestWorth = float.NegativeInfinity;
        for (var i = 0; i < level.Cards.Count; i++)
        {
            var card = level.Cards[i];
            if (!card.FaceUp || !level.CanPlay(card))
                continue;
            var isOverlooked = skill.Overlook > 0 && random.Unit() < skill.Overlook;
            if (isOverlooked)
                continue;
            var worth = random.Unit() * (1 - skill.Foresight) * 10 + skill.Foresight * Worth(level, card);
            if (worth > bestWorth)
            {
                best = card;
                bestWorth = worth;
            }
        }
        return best;
    }

    /// <summary>How good it is to play this card: what it frees, what can follow, what it defuses.</summary>
    protected virtual float Worth(CardLevel level, Card card)
    {
        var worth = 0f;
        if (card.Place == CardPlace.Layout)
            foreach (var under in level.Pass.Layout.Under[card.Id])
                worth += level.Cards[under].Covers == 1 ? 2 : 0.5f;
        if (card is { Armed: true, Kind.EachMove: CardMotion.Explodes })
            worth += 12f / Math.Max(card.Count, 1);
        if (card.Kind is { EachMove: CardMotion.Strikes } or { Use: CardUse.Paired })
            worth += 2;
        if (card is { Count: > 0, Kind.Layers: > 0 } or { Kind.Use: CardUse.Digs })
            worth -= 1;
        for (var i = 0; i < level.Pass.Layout.Cards.Length; i++)
        {
            var next = level.Cards[i];
            if (
                next != card
                && next is { FaceUp: true, Place: CardPlace.Layout, Covers: 0 }
                && CardUtil.IsSolitaireCheck(next, card)
            )
                worth += 1;
        }
        return worth;
    }
}
