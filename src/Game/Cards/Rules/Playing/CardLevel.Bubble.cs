namespace Game.Cards.Rules;

/// <summary>The balloon: once half of the layout is gone it brings three more cards to play and a gift.</summary>
public sealed partial class CardLevel
{
    private readonly List<Card> bubble = [];

    /// <summary>The cards in the balloon's left, middle and right bubble; empty in levels without balloon.</summary>
    public IReadOnlyList<Card> BubbleCards => bubble;

    /// <summary>Whether the balloon is in the level now.</summary>
    public bool IsBubbleShown => now is { BubbleRisen: true, BoxPaid: false };

    /// <summary>Whether the balloon has come in this level, or was there and left again.</summary>
    public bool HasBubbleRisen => now.BubbleRisen;

    private void CreateBubble()
    {
        if (pass.UseFlyBubble == 1 && setup.HasFlyBubble && !layout.IsLong && layout.Groups.Length == 0)
            for (var i = 0; i < 3; i++)
                bubble.Add(Create(new CardData { CardType = CardType.FlyBubbleCard, CardSort = i }));
    }

    private void RaiseBubble()
    {
        if (bubble.Count == 0 || now.BubbleRisen || now.LayoutLeft > Counters.RecordSceneCardCount / 2)
            return;
        if (FindGap() is not { } x)
            return;
        now.BubbleRisen = true;
        DrawBubbleCards();
        foreach (var card in bubble)
        {
            card.Place = CardPlace.Bubble;
            card.FaceUp = true;
            card.Code = card.Drawn;
        }
        Tell(StepKind.BubbleRose, amount: (int)x);
    }

    /// <summary>
    /// The middle of a gap that is wide enough for the balloon: between the cards if there is one, else to their left, else to
    /// their right. Without any cards it is the middle of the table.
    /// </summary>
    private float? FindGap()
    {
        if (now.LayoutLeft == 0)
            return 0;
        Span<float> xs = stackalloc float[now.LayoutLeft];
        var count = 0;
        foreach (var card in LayoutCards)
            if (card.Place == CardPlace.Layout)
            {
                xs[count] = card.Data.LocalPos.X;
                count++;
            }
        xs.Sort();

        float? found = null;
        var gaps = 0;
        for (var i = 1; i < count; i++)
        {
            if (Middle(xs[i - 1], xs[i]) is not { } middle)
                continue;
            gaps++;
            // In the end each gap has had the same chance.
            if (random.Range(0, gaps) == 0)
                found = middle;
        }
        return found ?? Middle(CardPassDefine.FlyBubbleLeft, xs[0]) ?? Middle(xs[^1], CardPassDefine.FlyBubbleRight);

        static float? Middle(float left, float right) =>
            right - left >= CardPassDefine.FlyBubbleDistance ? (left + right) / 2 : null;
    }

    /// <summary>Three different cards from a pile of two suits of each value. They stay if the balloon comes again.</summary>
    private void DrawBubbleCards()
    {
        if (bubble[0].Drawn != Card.Undrawn)
            return;
        var twoSuits = 0UL;
        for (var value = 0; value < 13; value++)
        {
            var first = random.Range(0, 4);
            var second = (first + random.Range(1, 4)) % 4;
            twoSuits |= ((1UL << first) | (1UL << second)) << (4 * value);
        }
        foreach (var card in bubble)
        {
            card.Drawn = CardHeap.Pick(twoSuits, random);
            twoSuits &= ~(1UL << card.Drawn);
        }
    }

    /// <summary>The box opens and pays once all three bubbles are empty.</summary>
    private void OpenBoxIfEmpty()
    {
        if (now.BoxPaid || bubble.Exists(card => card.Place == CardPlace.Bubble))
            return;
        now.BoxPaid = true;
        Tell(StepKind.BubbleBox);
        if (setup.Slot is { } slot)
            AddDollars(null, slot.BubbleDollars);
        else
            AddCoins(CoinSource.Balloon, null, pass.FlyBubbleRewardGold);
    }
}
