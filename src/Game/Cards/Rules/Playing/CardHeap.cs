namespace Game.Cards.Rules;

/// <summary>
/// The rest of the deck. Sets of codes are bit masks (bit = code), so a steered draw is a few machine instructions. A code can be
/// there twice, when an undo gives it back after a refill.
/// </summary>
public sealed class CardHeap
{
    public const int DeckSize = 52;

    /// <summary>The codes of all cards.</summary>
    public const ulong FullDeck = (1UL << DeckSize) - 1;

    private readonly byte[] copies = new byte[DeckSize];
    private ulong present;

    public int Count { get; private set; }

    public void Refill()
    {
        Array.Fill(copies, (byte)1);
        present = FullDeck;
        Count = DeckSize;
    }

    public void Add(int code)
    {
        if (!CardUtil.IsInDeck(code))
            return;
        copies[code]++;
        present |= 1UL << code;
        Count++;
    }

    public bool Remove(int code)
    {
        if (!CardUtil.IsInDeck(code) || copies[code] == 0)
            return false;
        copies[code]--;
        if (copies[code] == 0)
            present &= ~(1UL << code);
        Count--;
        return true;
    }

    /// <summary>Draws one of the wanted codes, each with the same chance; -1 when none is left.</summary>
    public int Take(ulong wanted, CardRandom random)
    {
        wanted &= present;
        if (wanted == 0)
            return -1;
        var code = Pick(wanted, random);
        Remove(code);
        return code;
    }

    /// <summary>Picks a random code of a set that is not empty.</summary>
    internal static int Pick(ulong codes, CardRandom random)
    {
        for (var skip = random.Range(0, BitOperations.PopCount(codes)); skip > 0; skip--)
            codes &= codes - 1; // Takes the lowest code out.
        return BitOperations.TrailingZeroCount(codes);
    }

    /// <summary>Draws any card of the heap. An empty heap becomes a full deck first.</summary>
    public int TakeAny(CardRandom random)
    {
        if (Count == 0)
            Refill();
        var pick = random.Range(0, Count);
        var code = 0;
        while (pick >= copies[code])
        {
            pick -= copies[code];
            code++;
        }
        Remove(code);
        return code;
    }

    /// <summary>
    /// A plain draw that prefers <paramref name="openers"/>; without one of them the deck is renewed once.
    /// <see cref="FullDeck"/> means no preference.
    /// </summary>
    public int TakePlain(ulong openers, CardRandom random)
    {
        if (openers != FullDeck)
        {
            var code = Take(openers, random);
            if (code < 0)
            {
                Refill();
                code = Take(openers, random);
            }
            if (code >= 0)
                return code;
        }
        return TakeAny(random);
    }

    /// <summary>
    /// A helping draw: a card that fits one of the open codes. A deck of nine cards or fewer may be renewed for it.
    /// </summary>
    public int TakeHelping(ulong open, ulong openers, bool mayRefill, CardRandom random)
    {
        if (Count == 0)
            Refill();
        if (open == 0)
            return TakePlain(openers, random);
        var wanted = CardUtil.Neighbours(open) & openers;
        var code = Take(wanted, random);
        if (code < 0 && mayRefill && Count <= 9)
        {
            Refill();
            code = Take(wanted, random);
        }
        return code >= 0 ? code : TakePlain(openers, random);
    }

    /// <summary>A hindering draw: a card that fits none of the open codes, if there is one.</summary>
    public int TakeHindering(ulong open, CardRandom random)
    {
        if (Count == 0)
            Refill();
        var code = open == 0 ? -1 : Take(~CardUtil.Neighbours(open), random);
        return code >= 0 ? code : TakeAny(random);
    }
}
