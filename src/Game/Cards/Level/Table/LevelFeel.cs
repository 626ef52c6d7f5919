namespace Game.Cards.Level;

/// <summary>
/// All times, heights and curves of a card level, in seconds and canvas units: the one place to tune how it feels.
/// </summary>
internal static class LevelFeel
{
    /// <summary>Seconds from a tap until its card touches the pile.</summary>
    public const float Lands = 0.7f;

    // How a card gets from one place to another.
    public static readonly CardFlight Play = new(Lands, Lift: 400)
    {
        IsThrown = true,
        Turns = 1,
        Touch = "Solitaire_cardLand",
    };
    public static readonly CardFlight Turn = new(0.5f, Lift: 46, Lean: -5, Grow: 0.1f) { Touch = "Solitaire_cardLand" };
    public static readonly CardFlight Back = new(0.5f, Lift: 50, Lean: 8, Grow: 0.08f);
    public static readonly CardFlight Deal = new(0.7f, Lift: 40, Lean: 0, Grow: 0.1f);
    public static readonly CardFlight DealHand = Deal with { Seconds = 0.5f };
    public static readonly CardFlight Hit = new(0.5f, Lift: 70, Lean: 20, Grow: 0.2f);
    public static readonly CardFlight Toss = new(0.5f, Lift: 130, Lean: 60, Grow: 0.1f);
    public static readonly CardFlight Bonus = new(0.5f);
    public static readonly CardFlight JackPotShows = new(0.3f, Lift: 30, Grow: 0.12f);
    public static readonly CardFlight JackPotFlies = new(1, Lift: 60, Lean: 14, Grow: 0.05f);
    public static readonly CardFlight JackPotSlips = new(1);
    public static readonly CardFlight Drop = new(4);
    public static readonly CardFlight Leap = new(0.73f) { IsThrown = true };
    public static readonly CardFlight Vanish = new(0.1f);
    public static readonly CardFlight Slide = new(0.1f);
    public static readonly CardFlight AtOnce = new(0.01f);
    public static readonly CardFlight Burn = new(2.3f) { Fades = true };
    public static readonly CardFlight Leave = new(0.24f, Grow: 0.12f);
    public static readonly CardFlight Sink = new(BalloonSinks);

    // Cards that come into the game: from a full combo, an add-card, or the player's own pocket.
    public static readonly CardFlight Prize = Play with { Touch = "" };
    public static readonly CardFlight PrizeLeaves = Back with { Seconds = 1 };
    public static readonly CardFlight Added = Prize with { Seconds = 0.5f };
    public static readonly CardFlight Wild = Play with { Seconds = 0.5f };

    // A card that is used up spins away.
    public static readonly CardFlight Spent = Play with { Turns = 3, Touch = "" };
    public static readonly CardFlight SpentSoon = Spent with { Seconds = 0.5f };

    /// <summary>Between a key's arrival at its lock and all that follows from it.</summary>
    public const float AfterKey = 0.2f;

    /// <summary>A card on a rope goes faster, and the one that it pulls along faster still.</summary>
    public const float RopeFlies = 0.6f;
    public const float RopePulls = 0.5f;

    /// <summary>A card turns over: to its edge and out again.</summary>
    public const float TurnOver = 0.24f;

    /// <summary>The share of its flight after which a gliding card touches the pile.</summary>
    public const float Touches = 0.66f;

    /// <summary>A card that opens a padlock flies there first, and then as long to the pile.</summary>
    public const float ToPadLock = 0.35f;

    /// <summary>A card that cannot be reached is so faint, and comes back in so many seconds.</summary>
    public const float Faint = 0.65f;
    public const float ComesBack = 0.3f;

    /// <summary>A card under the mouse rises and grows.</summary>
    public const float HoverBy = 7;
    public const float HoverGrow = 0.04f;
    public const float HoverFor = 0.1f;

    /// <summary>The little give when a card lands.</summary>
    public const float Settle = 0.11f;
    public const float SettleBy = 0.035f;

    /// <summary>Cards freed by a play turn this long after it; those of the deal one after the other.</summary>
    public const float RevealAfter = 0.1f;
    public const float RevealEach = 0.05f;

    // The deal: one card after the other, first the layout, then the hand. The layout turns when its last card lies, and the top
    // of the hand when that rests.
    public const float DealEach = 0.05f;
    public const float DealTurnAfter = 0.7f;
    public const float DealHandRests = 0.8f;
    public const float DealPause = 0.2f;

    /// <summary>Seconds for which the jackpot card is shown before it hides.</summary>
    public const float JackPotStays = 3;
    public const float JackPotSize = 1.9f;

    /// <summary>From the moment in which the card slips in until the first cards turn.</summary>
    public const float JackPotRests = 2;

    // Seconds from the jackpot's rising until its coins fly to the counter, until its stage closes, until the cards below it turn,
    // and until all is over.
    public const float JackPotPays = 3.6f;
    public const float JackPotCloses = 4.6f;
    public const float JackPotUncovers = 4.8f;
    public const float JackPotLasts = 5.1f;

    /// <summary>A lesson comes when the cards of the play have landed and turned.</summary>
    public const float LessonAfter = 0.9f;

    /// <summary>The gift balloon comes up from below, and goes back there with an undo.</summary>
    public const float BalloonRises = 1.5f;
    public const float BalloonSinks = 1.2f;

    /// <summary>After its last card the balloon's box opens and pays; a little later the balloon has gone.</summary>
    public const float BoxOpens = 0.2f;
    public const float BalloonGoes = 0.83f;

    // Between two cards that an add-card gives, and before and between those that the player has bought.
    public const float AddedEach = 0.2f;
    public const float MoreCardsAfter = 0.3f;
    public const float MoreCardsEach = 0.05f;

    /// <summary>Distance between two cards of the fanned stock.</summary>
    public const float FanEach = 13;

    /// <summary>Cards of the pile that are drawn once they rest.</summary>
    public const int PileShown = 3;

    /// <summary>A finger may miss a card by this much.</summary>
    public const float TapMargin = 12;

    // A slow double click takes no longer, and misses its place by no more.
    public const float DoubleClick = 0.6f;
    public const float Fingertip = 30;

    /// <summary>The bubble after a wrong tap has few words, and is soon out of the way.</summary>
    public const float BubbleStays = 0.8f;
    public const float BubbleCloses = 0.34f;

    // A long layout slides in as one, after a moment, and the hand comes soon after. Then it scrolls this many units a second.
    public const float SlideInAfter = 1;
    public const float SlideIn = 1;
    public const float SlideBeforeHand = 0.7f;
    public const float ScrollSpeed = 300;

    /// <summary>A tap is aimed at what she saw this long before.</summary>
    public const float AimFor = 0.3f;

    // After so many seconds she has seen that a card fits; while she drums on the stock, it takes her longer.
    public const float SeenAfter = 0.6f;
    public const float SeenByDrummerAfter = 1.2f;

    /// <summary>Seconds from a win's first note until its last chord has faded a little.</summary>
    public const float ChordFades = 2.4f;

    /// <summary>Seconds in which the level's music makes room for that note.</summary>
    public const float MusicLeaves = 0.3f;

    /// <summary>What changes or counts down with each move does so this long after it.</summary>
    public const float TicksAfter = 0.05f;

    /// <summary>Seconds from a bomb's last tick to the offer to go on.</summary>
    public const float ExplosionStays = 2;

    // Lightning: the flash, then the bolt; after it the struck card burns up. A turned card can be seen before it counts down.
    public const float StormAfterTurn = 0.5f;
    public const float StormLasts = 4;
    public const float EmptyStormLasts = 1;
    public const float FlashFor = 0.5f;
    public const float BoltFor = 1;
    public const float StruckReturns = 0.2f;

    // Boosters before the first move. The hand drops in, rests for a moment and sweeps over the table; cards that it cannot take
    // shake.
    public const float HandComes = 0.8f;
    public const float HandSweepsAfter = 1;
    public const float HandSweeps = 2;
    public const float HandShakesAfter = 2.4f;
    public const float VacuumDrawsAfter = 0.5f;
    public const float VacuumTurns = 0.5f;
    public const float VacuumLasts = 4;
    public const float BarsGo = 2;
    public const float DoubleRises = 2;
    public const float DoubleFlies = 1;
    public const float SpadesLand = 0.8f;
    public const float SpadesAfter = 3;
    public const float SpadesGo = 3.2f;
    public const float SpadeEach = 0.3f;
    public const float SpadeTurns = 0.5f;
    public const float SpadesStay = 2;

    // The card with the shovel breaks open; then shovels leave one after the other, fly, and dig.
    public const float ShovelBreaks = 0.5f;
    public const float ShovelEach = 0.2f;
    public const float ShovelFlies = 1;
    public const float ShovelDigs = 0.7f;
    public const float ShovelsRest = 3;

    // A card that does not fit.
    public const float ShakeBy = 5;
    public const float ShakeGrow = 0.1f;
    public const float ShakeFor = 0.5f;

    // The coins of a play rise from the card.
    public const float CoinRise = 50;
    public const float CoinFor = 0.7f;
    public const float CountFor = 0.35f;

    /// <summary>A tap makes a show this many times as fast, and the next tap does it again.</summary>
    public const float Hurry = 3;
    public const float HurryMost = 9;

    // The card that a full combo gives is shown for a moment before the game goes on, two for longer.
    public const float PrizeRests = 0.05f;
    public const float TwoPrizesRest = 0.8f;

    /// <summary>When the last card has landed and its prizes have come, the cards left over pay one by one.</summary>
    public const float LastPrizes = 1.5f;
    public const float BonusEach = 0.3f;
    public const float WinTipAfter = 1;

    /// <summary>Seconds in which the pile leaps off the table.</summary>
    public const float CascadeFor = 0.45f;

    /// <summary>The most cards of the pile that leap: more would hide each other.</summary>
    public const int CascadeMost = 26;

    // The window of a win: stars, lines of the tally, buttons.
    public const float StarsAfter = 0.3f;
    public const float StarFalls = 0.2f;
    public const float StarEach = 0.5f;
    public const float TallyEach = 0.2f;
    public const float CoinsCountAfter = 1.8f;
    public const float CoinsCount = 1;
    public const float VideoCoinsCount = 0.5f;
    public const float ResultSeenAfter = 0.6f;

    // A small window shrinks away.
    public const float MenuLeaves = 0.3f;
    public const float ResultLeaves = 0.25f;

    /// <summary>From the last move to the message that no card can be played.</summary>
    public const float StuckAfter = 0.6f;

    /// <summary>The newest card of a combo shines for this long, and a full one takes this long to pay.</summary>
    public const float ComboHit = 2;
    public const float ComboPays = 0.8f;

    /// <summary>
    /// In high windows the hand and the layout grow, at most to this many times their size. The layout stays clear of the edges.
    /// </summary>
    public const float LargestHand = 1.25f;
    public const float LargestLayout = 1.4f;
    public const float TableMargin = 22;

    /// <summary>After giving up, the player sees the cards fall before the curtain closes.</summary>
    public const float SeeThemFall = 1;
}
