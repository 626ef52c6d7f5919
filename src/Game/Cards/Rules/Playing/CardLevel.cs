using System.Runtime.InteropServices;
using Game.Config.Global;

namespace Game.Cards.Rules;

/// <summary>
/// One card level, from the deal to the win or loss. Every method that changes it decides everything at once and
/// returns, in order, what happened; a window shows that, a computer player ignores it. See README.md.
/// </summary>
public sealed partial class CardLevel
{
    private readonly CardPassData pass;
    private readonly CardPassGlobalData shared;
    private readonly CardLevelSetup setup;
    private readonly CardLayout layout;
    private readonly CardRandom random = new(0);
    private readonly CardHeap heap = new();
    private readonly List<Card> cards = [];
    private readonly List<Card> stock = [];
    private readonly List<Card> pile = [];
    private readonly List<CardColor> suits = [];

    // How each card starts.
    private readonly CardFields[] start;
    private CardProgress now;

    // The steps since the deal; the array grows when it is full.
    private Step[] told = new Step[64];
    private int toldCount;

    // The longest run that a turn of the stock has ended.
    private int bestEnded;

    /// <summary>
    /// Makes a level ready. The record is the one that is played (<see cref="CardUtil.DeepCopyUseCardPassDataByIsSecondEnter"/>);
    /// it is only read, so many levels may share it.
    /// </summary>
    public CardLevel(CardPassData pass, CardPassGlobalData shared, CardLevelSetup? setup = null)
    {
        this.pass = pass;
        this.shared = shared;
        this.setup = setup ?? new();
        layout = pass.Layout;
        foreach (var data in layout.Cards)
            Create(data);
        foreach (var data in pass.HandCardList.OrderBy(card => card.CardSort))
            Create(data);
        CreateBubble();
        start = StartFields();
    }

    public CardPassData Pass => pass;

    public CardLevelSetup Setup => setup;

    /// <summary>The settings from the tables, for all levels.</summary>
    public CardGlobalConfig Settings => shared.Settings;

    public LevelState State { get; private set; }

    /// <summary>Whether the player can still do something: play a card, or use an aid when none fits.</summary>
    public bool IsRunning => State is LevelState.Playing or LevelState.OutOfCards;

    /// <summary>Whether nothing is decided yet: it is being dealt, or she plays.</summary>
    public bool IsUnderWay => IsRunning || State == LevelState.New;

    /// <summary>All cards of the level; first those of the layout from the bottom to the top.</summary>
    public IReadOnlyList<Card> Cards => cards;

    /// <summary>The hand; the last card is turned next.</summary>
    public IReadOnlyList<Card> Stock => stock;

    /// <summary>Played and drawn cards; the last one is open.</summary>
    public IReadOnlyList<Card> Pile => pile;

    /// <summary>The card to play onto; null until one is turned.</summary>
    public Card? Open => pile.Count > 0 ? pile[^1] : null;

    /// <summary>Coins, stars, score, purchases.</summary>
    public CardPassTempData Counters { get; } = new();

    /// <summary>The coins that a win would pay out now.</summary>
    public int CoinsToPay => setup.PaysCoins ? Counters.GoldCount : 0;

    /// <summary>Cards still in the layout, padlocks not counted.</summary>
    public int LayoutLeft => now.LayoutLeft;

    /// <summary>Stars of the score so far.</summary>
    public int Stars => CardUtil.GetPassStarCount(Counters.RecordSceneCardCount, Counters.RecordPassScore);

    public int CardsPlayed => now.Played;

    /// <summary>Stock cards turned, the first open card included.</summary>
    public int CardsTurned => now.Turns;

    /// <summary>The longest run of plays without a turn of the stock, the present one included.</summary>
    public int BestRun => Math.Max(bestEnded, Counters.OnceCombineTotalCount);

    /// <summary>All steps since the deal.</summary>
    public ArraySegment<Step> Steps => Since(0);

    private Span<Card> LayoutCards => CollectionsMarshal.AsSpan(cards)[..layout.Cards.Length];

    private static ArraySegment<Step> Nothing => ArraySegment<Step>.Empty;

    private Card Create(CardData data)
    {
        var card = new Card(cards.Count, data);
        cards.Add(card);
        return card;
    }

    private void Tell(StepKind kind, Card? card = null, Card? other = null, int amount = 0) =>
        Tell(new Step(kind, card, other, amount));

    private void Tell(in Step step)
    {
        if (!setup.IsWatched)
            return;
        if (toldCount == told.Length)
            Array.Resize(ref told, toldCount * 2);
        told[toldCount] = step;
        toldCount++;
    }

    private ArraySegment<Step> Since(int first) => new(told, first, toldCount - first);

    /// <summary>Takes a card out of the layout or its bubble; what lay under it is one card freer.</summary>
    private void Leave(Card card, CardPlace place)
    {
        if (card.Place == CardPlace.Layout)
        {
            now.LayoutLeft--;
            foreach (var under in layout.Under[card.Id])
                cards[under].Covers--;
        }
        card.Place = place;
    }

    private void AddScore(Card? card, int points)
    {
        Counters.RecordPassScore += points;
        Tell(StepKind.Score, card, amount: points);
    }

    private void AddCoins(CoinSource payer, Card? card, int coins)
    {
        if (coins == 0)
            return;
        // The balloon and the jackpot pay the sum that they have shown.
        if (payer is not (CoinSource.Balloon or CoinSource.Jackpot))
            coins = Doubled(coins);
        Counters.GoldCount += coins;
        Tell(new Step(StepKind.Coins, card, Amount: coins, Payer: payer));
    }

    private int Doubled(int amount) => IsCurrencyDouble ? amount * 2 : amount;
}
