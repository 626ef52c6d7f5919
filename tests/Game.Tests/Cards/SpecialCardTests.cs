/*
 * Plays small hand-built levels through CardLevel and checks both the steps that a move returns
 * and the state that it leaves behind. A scene lists its cards from bottom to top, so a later card
 * at nearly the same position covers an earlier one, and the place in that list is also the index
 * in level.Cards. Level deals such a list with a nine of spades open; scenes that need another
 * config, setup, booster or seed build the pass themselves. Moves within a scene build on each
 * other, so their order matters. A card without a code gets its value from the deal.
 */
using Game.Cards.Rules;
using Game.Config;
using static Game.Tests.Cards.TestLevels;

namespace Game.Tests.Cards;

/// <summary>The effects of each kind of card, one scene each. The open card is a 9 of spades unless another is given.</summary>
public class SpecialCardTests
{
    /// <summary>
    /// The suit is spades by default, which matters wherever a padlock or a shovel looks at the
    /// suit of the open card.
    /// </summary>
    private static readonly int Nine = Code(9);
    private static readonly int Ten = Code(10);
    private static readonly int Eight = Code(8);

    /// <summary>
    /// Uses the defaults of the helpers: a hand of ten cards, of which the last becomes the open
    /// nine and nine stay in the stock, and seed 1, so the same scene is dealt alike on each run.
    /// </summary>
    private static CardLevel Level(params CardData[] cards) => Start(Pass(cards), Nine);

    /// <summary>
    /// Keeps the order of the steps, so a comparison with a whole list checks the order and the
    /// absence of other steps too.
    /// </summary>
    private static List<StepKind> Kinds(ArraySegment<Step> steps) => [.. steps.Select(step => step.Kind)];

    /// <summary>
    /// Breaking the ice and playing the card take two taps. The first spends the wild card and
    /// uncovers the nine again, and the second plays the ten onto that nine.
    /// </summary>
    [Fact]
    public void IceCostsTheOpenCardFirst()
    {
        var level = Level(Card(0, CardType.Ice, Ten), Card(300));
        var nine = level.Open;
        level.UseWild();
        Assert.Contains(StepKind.IceBroken, Kinds(level.Tap(level.Cards[0])));
        // Count is the ice that is left. At 0 the card still lies in the layout, now as one that
        // can be played.
        Assert.Equal((CardPlace.Layout, 0), (level.Cards[0].Place, level.Cards[0].Count));
        Assert.Same(nine, level.Open);
        Assert.Contains(StepKind.Played, Kinds(level.Tap(level.Cards[0])));
    }

    /// <summary>
    /// Here the ice takes the nine, the one card in the pile, and nothing is open. The eight would
    /// have fitted the nine, yet its tap yields no steps until the stock is turned. The level must
    /// not count as lost in between.
    /// </summary>
    [Fact]
    public void WithoutAnOpenCardTapsWaitForTheStock()
    {
        var level = Level(Card(0, CardType.Ice, Ten), Card(300, code: Eight));
        level.Tap(level.Cards[0]);
        Assert.Null(level.Open);
        Assert.Equal(0, level.Tap(level.Cards[1]).Count);
        Assert.Equal(LevelState.Playing, level.State);
        level.TurnStock();
        Assert.NotNull(level.Open);
    }

    /// <summary>
    /// Card 4 lies on the first lock, so the key has to pass over card 0 and take card 1, although
    /// card 0 comes first in the list.
    /// </summary>
    [Fact]
    public void AKeyTakesTheFirstFreeLock()
    {
        var level = Level(
            Card(-300, CardType.LockCard),
            Card(0, CardType.LockCard),
            Card(300, CardType.KeyCard),
            Card(450, CardType.KeyCard),
            Card(-300, y: 100)
        );
        // A tap on a free lock is answered with a refusal step, unlike a tap on a card that cannot
        // be reached, which gives no steps at all.
        Assert.Equal([StepKind.Refused], Kinds(level.Tap(level.Cards[1])));
        var steps = level.Tap(level.Cards[2]);
        Assert.Same(level.Cards[1], steps[0].Other);
        // Key and lock leave together: five cards become three, and both count for the score.
        Assert.Equal((3, 2), (level.LayoutLeft, level.Counters.RecordPassScore));
    }

    /// <summary>
    /// Values run from 3 to 15 and wrap around at both ends. Playing the ten moves the up card from
    /// 15 to 3 and the down card from 3 to 15; turning the stock moves them on to 4 and 14.
    /// </summary>
    [Fact]
    public void UpAndDownCardsStepWithEveryPlayAndTurn()
    {
        var level = Level(Card(-300, CardType.UpCard, Code(15)), Card(0, CardType.DownCard, Code(3)), Card(300, code: Ten));
        level.Tap(level.Cards[2]);
        Assert.Equal((Code(3), Code(15)), (level.Cards[0].Code, level.Cards[1].Code));
        level.TurnStock();
        Assert.Equal((Code(4), Code(14)), (level.Cards[0].Code, level.Cards[1].Code));
    }

    /// <summary>
    /// Both bombs start at 2 and lose one with each turn of the stock, so the second turn ends the
    /// level.
    /// </summary>
    [Fact]
    public void ABombEndsTheLevelUnlessItIsDefused()
    {
        var level = Level(Card(-300, CardType.BombCard, Ten, 2), Card(0, CardType.BombCard, Eight, 2), Card(300, code: Code(4)));
        level.TurnStock();
        Assert.Equal(1, level.Cards[0].Count);
        level.TurnStock();
        Assert.Equal(LevelState.Exploded, level.State);
        // An exploded level ignores moves by returning no steps, and it refuses an undo as well,
        // so defusing is the way on that this scene takes.
        Assert.Equal((0, 0, AidRefusal.NotPlaying), (level.TurnStock().Count, level.UseWild().Count, level.WhyNot(CardAid.Undo)));

        Assert.Equal([StepKind.Defused, StepKind.Defused], Kinds(level.Defuse()));
        Assert.Equal(LevelState.Playing, level.State);
        // The undo takes back one turn and two more follow, enough to run down a count of 2. The
        // level plays on, which shows that neither the undo nor further moves arm the bombs again.
        level.Undo();
        level.TurnStock();
        level.TurnStock();
        Assert.Equal(LevelState.Playing, level.State);
    }

    /// <summary>
    /// The first half lets a count of 2 run out over a stock with cards, the second lets a count of
    /// 1 run out over an empty one.
    /// </summary>
    [Fact]
    public void LightningDestroysTheTopOfTheStockAndStartsAnew()
    {
        var level = Level(Card(0, CardType.LightningCard, Code(3), 2), Card(300));
        level.TurnStock();
        // Taken before the second turn: that turn opens Stock[^1], and only then does the
        // lightning strike, so the card now second from the top is the one to be lost.
        var top = level.Stock[^2];
        level.TurnStock();
        Assert.Equal((CardPlace.Gone, 2, 1), (top.Place, level.Cards[0].Count, level.Counters.LightningClearHandCardCount));

        // Of two hand cards one opens at the start and the other with this turn, so the lightning
        // finds no card. The count stands at 1 again and nothing is recorded as destroyed.
        level = Start(Pass([Card(0, CardType.LightningCard, Code(3), 1), Card(300)], hand: 2), Nine);
        level.TurnStock();
        Assert.Equal((1, 0), (level.Cards[0].Count, level.Counters.LightningClearHandCardCount));
    }

    /// <summary>
    /// Three cards lie on one spot. Playing the ten frees the add card, which is used up within the
    /// same tap without being tapped itself, and that in turn uncovers the coin card.
    /// </summary>
    [Fact]
    public void AnAddCardGivesItsCardsOnceItLiesFree()
    {
        var level = Level(
            Card(0, CardType.AddGold, Code(3), 5000),
            Card(0, CardType.CardAdd, param: 3),
            Card(0, code: Ten),
            Card(300)
        );
        int stock = level.Stock.Count;
        var steps = level.Tap(level.Cards[2]);
        Assert.Equal(stock + 3, level.Stock.Count);
        Assert.Equal(2, level.Counters.RecordPassScore);
        // The new cards go into the middle of the stock: with nine cards there, 9 / 2 + 1 gives 5,
        // and the three steps name the same place.
        Assert.All(steps.Where(step => step.Kind == StepKind.StockAdded), step => Assert.Equal((stock / 2) + 1, step.Amount));
        Assert.True(level.Cards[0].FaceUp);
    }

    /// <summary>
    /// Cards with the same rope number, here 1, belong together. The ten would fit the nine, but
    /// its partner lies under card 2, so the tap does nothing until that card is gone.
    /// </summary>
    [Fact]
    public void RopesPullTheOtherEndAlong()
    {
        var level = Level(
            Card(-300, CardType.RopeCard, Ten, 1),
            Card(0, CardType.RopeCard, Code(4), 1),
            Card(0, code: Eight, y: 90),
            Card(300)
        );
        Assert.True(level.IsRopeLocked(level.Cards[0]));
        Assert.Equal(0, level.Tap(level.Cards[0]).Count);
        level.Tap(level.Cards[2]);
        // The eight is open now and the ten does not fit it. A wild card takes the ten and leaves
        // the streak running, so the two roped cards make it 2 and 3.
        level.UseWild();
        var steps = level.Tap(level.Cards[0]);
        Assert.Contains(StepKind.RopePulled, Kinds(steps));
        // Each card counts for the streak that it made: tasks ask for it.
        Assert.Equal([2, 3], steps.Where(static step => step.Kind == StepKind.Played).Select(static step => step.Amount));
        Assert.Same(level.Cards[1], level.Open);
        // The eight and both rope ends are played, which leaves one of the four cards. A single
        // undo puts both ends back, so three lie there again.
        Assert.Equal((1, 3), (level.LayoutLeft, level.CardsPlayed));
        level.Undo();
        Assert.Equal(3, level.LayoutLeft);
    }

    /// <summary>
    /// Three cards share rope 1, and here the covered third does not hold the others back. The four
    /// goes onto the ten because they share the rope, not because of their values. The last card is
    /// also a four but has rope 2, so it is refused.
    /// </summary>
    [Fact]
    public void ARopeOfThreeTiesNothingButItsCardsFitEachOther()
    {
        var level = Level(
            Card(-300, CardType.RopeCard, Ten, 1),
            Card(-150, CardType.RopeCard, Code(4), 1),
            Card(0, CardType.RopeCard, Eight, 1),
            Card(150, CardType.RopeCard, Code(4), 2),
            Card(0, code: Eight, y: 90)
        );
        level.Tap(level.Cards[0]);
        Assert.Equal((1, false), (level.CardsPlayed, level.IsRopeLocked(level.Cards[2])));
        level.Tap(level.Cards[1]);
        Assert.Same(level.Cards[1], level.Open);
        Assert.Equal([StepKind.Refused], Kinds(level.Tap(level.Cards[3])));
    }

    /// <summary>
    /// The values of the two ends are left to the deal, so one seed would prove little. The same
    /// level is started anew for each of 300 seeds.
    /// </summary>
    [Fact]
    public void RopeEndsDifferInValue()
    {
        var pass = Pass([Card(-300, CardType.RopeCard, param: 1), Card(300, CardType.RopeCard, param: 1)]);
        var level = new CardLevel(pass, Global);
        for (int seed = 0; seed < 300; seed++)
        {
            level.Start(seed);
            Assert.NotEqual(CardUtil.GetCardValue(level.Cards[0].Code), CardUtil.GetCardValue(level.Cards[1].Code));
        }
    }

    /// <summary>
    /// Each of the two jackpot cards lies under a ten, two places further on in the list. The deal
    /// keeps one of them in the layout, and playing the ten above it sets off the payment.
    /// </summary>
    [Fact]
    public void AJackpotTakesOnePlaceAndPaysWhenItLiesFree()
    {
        var pass = Pass([
            Card(-300, CardType.JackPotCard),
            Card(0, CardType.JackPotCard),
            Card(-300, code: Ten),
            Card(0, code: Ten),
            Card(300),
        ]);
        var places = new HashSet<int>();
        for (int seed = 0; seed < 20; seed++)
        {
            var level = Start(pass, Nine, new CardLevelSetup { Bet = 3 }, seed);
            var jackPot = Assert.Single(level.Cards, card => card.Type == CardType.JackPotCard && card.Place == CardPlace.Layout);
            places.Add(jackPot.Id);
            Assert.Equal(0, level.Counters.GoldCount);
            var steps = level.Tap(level.Cards[jackPot.Id + 2]);
            // The reward of 250 is multiplied by the bet of 3.
            Assert.Contains(steps, step => step is { Kind: StepKind.JackPotPaid, Amount: 750 });
            // The count was 0 before the tap, so 3 coins come on top of the 750 from the same
            // move.
            Assert.Equal(753, level.Counters.GoldCount);
        }
        // Twenty seeds must have chosen both places at least once, or the choice would not depend
        // on the deal.
        Assert.Equal(2, places.Count);
    }

    /// <summary>
    /// The parameter 5000 is a share in ten-thousandths of PassRewardBaseGold. EnterGold is set to
    /// 0 so that the sum holds nothing but the card's own coins.
    /// </summary>
    [Fact]
    public void CoinCardsPayTwiceWithTheBooster()
    {
        var pass = Pass([Card(0, CardType.AddGold, Ten, 5000), Card(300)]);
        pass.Config.PassRewardBaseGold = 15;
        pass.Config.EnterGold = 0;
        SetHand(pass, Nine);
        var level = new CardLevel(pass, Global, new CardLevelSetup { Bet = 2 });
        level.Start(1, CardItemType.CurrencyDouble);
        level.Tap(level.Cards[0]);
        // Half of 15 is rounded up to 8. Two stakes make 16, and the booster doubles them.
        Assert.Equal(32, level.Counters.GoldCount);
    }

    /// <summary>
    /// Wins the same deal twice, without and with the booster, and compares the coins source by
    /// source. The scene has a jackpot, a balloon and a coin card so that each source but Video
    /// pays.
    /// </summary>
    [Fact]
    public void TheBoosterDoublesAllCoinsButThoseOfBalloonAndJackpot()
    {
        var pass = Pass([
            Card(-600, CardType.JackPotCard),
            .. Enumerable.Range(0, 5).Select(i => Card(-600 + i * 130)),
            Card(500, CardType.AddGold, Ten, 5000),
            Card(630),
        ]);
        pass.Config.UseFlyBubble = 1;
        var usual = CoinsOfAWin();
        var doubled = CoinsOfAWin(CardItemType.CurrencyDouble);
        // Checks that the comparison below is complete: a source that paid nothing would be
        // missing from the dictionary and go untested.
        Assert.Equal(Enum.GetValues<CoinSource>().Except([CoinSource.Video]), usual.Keys.Order());
        Assert.All(usual, paid =>
            Assert.Equal(paid.Key is CoinSource.Balloon or CoinSource.Jackpot ? paid.Value : 2 * paid.Value, doubled[paid.Key])
        );

        // Places a wild card before each play, so any card within reach fits. Balloon cards go
        // first. If nothing can be played while the level still runs, First throws, so the loop
        // cannot spin forever.
        Dictionary<CoinSource, int> CoinsOfAWin(params CardItemType[] boosters)
        {
            var level = new CardLevel(pass, Global);
            var steps = new List<Step>();
            level.Start(1, boosters);
            while (level.IsRunning)
            {
                level.UseWild();
                steps.AddRange(level.Tap(level.BubbleCards.Concat(level.Cards).First(level.CanPlay)));
            }
            return steps
                .Where(static step => step.Kind == StepKind.Coins)
                .GroupBy(static step => step.Payer)
                .ToDictionary(static payer => payer.Key, static payer => payer.Sum(static step => step.Amount));
        }
    }

    [Fact]
    public void DollarCardsComeWithTheSlotEvent()
    {
        // Three cards of five dollars. Entries that cannot be read are passed over.
        var slot = new SlotDeal(["nonsense", "3|10000"], ["5|10000"], BubbleDollars: 0);
        // Six cards almost on one spot, with a ten on top. Card 5 is the uppermost of the six and
        // turns up when the ten is played.
        CardData[] cards = [.. Enumerable.Range(0, 6).Select(i => Card(-500 + i * 5)), Card(-500, code: Ten, y: 90)];
        // A deal that leaves the topmost of the hidden cards plain.
        var level = Start(Pass(cards), Nine, new CardLevelSetup { Slot = slot }, seed: 3);
        Assert.Equal((2, CardType.Normal), (DollarCards(), level.Cards[5].Type));
        // The third is the first plain card that turns up in play.
        level.Tap(level.Cards[6]);
        Assert.Equal((3, CardType.DollarCard), (DollarCards(), level.Cards[5].Type));
        // The same cards without a slot setup get no dollar cards.
        Assert.DoesNotContain(Start(Pass(cards), Nine).Cards, card => card.Type == CardType.DollarCard);

        // Reads the level at the time of the call, so the same function counts before and after
        // the move.
        int DollarCards() => level.Cards.Count(card => card.Type == CardType.DollarCard);
    }

    /// <summary>
    /// The shovel digs four cards and passes over the plain ones at both ends. With two keys and
    /// one lock gone, the covered lock has no key left and could never be opened, so it becomes
    /// plain.
    /// </summary>
    [Fact]
    public void AShovelDigsObstaclesFirstAndKeepsKeysAndLocksEven()
    {
        var level = Level(
            Card(-600),
            Card(-450, CardType.Ice),
            Card(-300, CardType.KeyCard),
            Card(-150, CardType.KeyCard),
            Card(0, CardType.LockCard),
            Card(150, CardType.LockCard),
            Card(150, y: 100),
            Card(300, CardType.ShovelCard, condition: PadLockType.Spades),
            Card(450)
        );
        var steps = level.Tap(level.Cards[7]);
        Assert.Equal([1, 2, 3, 4], steps.Where(step => step.Kind == StepKind.Dug).Select(step => step.Card!.Id));
        Assert.Contains(steps, step => step.Kind == StepKind.BecamePlain && step.Card == level.Cards[5]);
        Assert.Null(level.Open);
        // Four dug cards and the shovel itself leave four of nine. Like ice, the shovel also costs
        // the open card.
        Assert.Equal(4, level.LayoutLeft);
        level.Undo();
        Assert.Equal((9, CardType.LockCard), (level.LayoutLeft, level.Cards[5].Type));
    }

    /// <summary>
    /// The eight would fit the nine from the start, but it lies behind two padlocks of one group.
    /// The black ten opens one of them, the red nine the other, and only then can the eight be
    /// reached.
    /// </summary>
    [Fact]
    public void PadlocksHideTheirSideUntilAllOfAGroupAreOpen()
    {
        var level = Level(
            Card(0, code: Ten),
            Card(-150, code: Code(9, CardColor.Hearts)),
            Card(500, code: Eight),
            Card(300, CardType.PadLock, param: 1, condition: PadLockType.Black),
            Card(300, CardType.PadLock, param: 1, condition: PadLockType.Red)
        );
        Assert.Equal(0, level.Tap(level.Cards[2]).Count);
        Assert.Contains(StepKind.PadLockOpened, Kinds(level.Tap(level.Cards[0])));
        Assert.Equal(0, level.Tap(level.Cards[2]).Count);
        Assert.Contains(StepKind.GroupOpened, Kinds(level.Tap(level.Cards[1])));
        Assert.Equal(LevelState.Playing, level.State);
        level.Tap(level.Cards[2]);
        // The three plain cards are gone, which is enough to win; the padlocks need no play of
        // their own.
        Assert.Equal(LevelState.Won, level.State);
    }

    /// <summary>
    /// The open card is a nine of spades. It does not fit the red padlock, so the answer depends on
    /// the code that is asked about. It fits the black one, and then the answer is true even for a
    /// heart.
    /// </summary>
    [Fact]
    public void OnlyAPadlockThatNoOpenCardFitsAsksForACode()
    {
        Assert.Equal((true, false), Opened(PadLockType.Red));
        Assert.Equal((true, true), Opened(PadLockType.Black));

        static (bool Hearts, bool Spades) Opened(PadLockType condition)
        {
            var level = Level(Card(0, code: Ten), Card(500), Card(300, CardType.PadLock, param: 1, condition: condition));
            return (level.IsUnlcokPadLock(Code(5, CardColor.Hearts)), level.IsUnlcokPadLock(Code(5)));
        }
    }

    /// <summary>
    /// The first card has no count and is disarmed, so the turn destroys nothing. The second goes
    /// from 2 to 1 as usual, untouched by the disarming.
    /// </summary>
    [Fact]
    public void LightningWithoutACountCanBeDisarmedAndOneThatCountsStays()
    {
        var level = Level(Card(0, CardType.LightningCard, Code(3)), Card(300, CardType.LightningCard, Code(3), 2));
        level.CloseCurLightningCardState();
        level.TurnStock();
        Assert.Equal((0, 1), (level.Counters.LightningClearHandCardCount, level.Cards[1].Count));
    }

    /// <summary>
    /// No heart is left in front of the padlock once the ten of spades is played. The group opens
    /// all the same, since the card behind it could otherwise never be reached.
    /// </summary>
    [Fact]
    public void PadlocksGiveWayWhenNoCardIsLeftToOpenThem()
    {
        var level = Level(Card(0, code: Ten), Card(500), Card(300, CardType.PadLock, param: 1, condition: PadLockType.Hearts));
        Assert.Contains(StepKind.GroupOpened, Kinds(level.Tap(level.Cards[0])));
        Assert.True(level.InReach(level.Cards[1]));
    }

    /// <summary>
    /// The step is the distance by which the left edge of the layout moves when the first card
    /// goes: 98 leaves the layout in place, 98.5 scrolls it. The second card is set off by 170
    /// upwards so that it does not cover the first.
    /// </summary>
    [Theory]
    [InlineData(98, 0)]
    [InlineData(98.5f, 1)]
    public void ALongLayoutStaysForSmallSteps(float step, int scrolls)
    {
        var pass = Pass([Card(-900, code: Ten), Card(-900 + step, y: 170), Card(1200)]);
        pass.IsLongPass = 2;
        var level = Start(pass, Nine);
        Assert.Equal(scrolls, level.Tap(level.Cards[0]).Count(step => step.Kind == StepKind.Scrolled));
    }

    /// <summary>
    /// The leftmost card lies at -900 and is shifted to LongFront, hence the scroll of LongFront +
    /// 900. When it goes, the next one at -600 takes over the edge, a scroll of -300 that an undo
    /// takes back.
    /// </summary>
    [Fact]
    public void ALongLayoutScrollsToItsEnd()
    {
        var pass = Pass([Card(-900, code: Ten), Card(-600, code: Eight), Card(-300), Card(0), Card(600), Card(900)]);
        pass.IsLongPass = 2;
        var level = Start(pass, Nine);
        Assert.Equal(CardPassDefine.LongFront + 900, level.LayoutScroll);
        Assert.False(level.InReach(level.Cards[5]));
        Assert.Contains(level.Tap(level.Cards[0]), step => step is { Kind: StepKind.Scrolled, Amount: -300 });
        level.Undo();
        Assert.Equal(CardPassDefine.LongFront + 900, level.LayoutScroll);
        for (int i = 0; i < 4; i++)
        {
            level.UseWild();
            level.Tap(level.Cards[i]);
        }
        // With cards at 600 and 900 left, the right end counts instead of the left: it rests at
        // LongLast, and the last card comes within reach.
        Assert.Equal(CardPassDefine.LongLast, level.LayoutEnd);
        Assert.True(level.InReach(level.Cards[5]));
    }

    /// <summary>
    /// The start has to scroll beyond the usual place to make the one free card playable. Taking
    /// that card must not scroll the layout back, although the leftmost card is still there.
    /// </summary>
    [Fact]
    public void ALongLayoutThatHadToScrollTooFarStaysThere()
    {
        // Each card lies under the next one, so only the last, beyond the screen's edge, is free.
        var pass = Pass([.. Enumerable.Range(0, 15).Select(i => Card(-900 + i * 95, code: Ten)), Card(510, code: Ten)]);
        pass.IsLongPass = 2;
        var level = Start(pass, Nine);
        var scroll = level.LayoutScroll;
        level.Tap(level.Cards[15]);
        Assert.Equal((true, scroll, CardPlace.Pile), (level.WasStuck, level.LayoutScroll, level.Cards[15].Place));
    }

    /// <summary>
    /// The balloon rises after the second play, not the first. Its cards are played like those of
    /// the layout, and the gift comes with the last of the three.
    /// </summary>
    [Fact]
    public void ABalloonBringsThreeCardsAndAGift()
    {
        var pass = Pass([Card(-600, code: Ten), Card(-450, code: Code(9)), Card(600), Card(450)]);
        pass.Config.UseFlyBubble = 1;
        var level = Start(pass, Nine);
        level.Tap(level.Cards[0]);
        Assert.False(level.IsBubbleShown);
        Assert.Contains(level.Tap(level.Cards[1]), step => step is { Kind: StepKind.BubbleRose, Amount: -105 });
        Assert.Equal(3, level.BubbleCards.Select(card => card.Code).Distinct().Count());
        int gold = 0;
        foreach (var card in level.BubbleCards)
        {
            level.UseWild();
            // Overwritten in each round, so after the loop it holds the coins from just before the
            // last balloon card, the state to which the undo must return.
            gold = level.Counters.GoldCount;
            Assert.True(level.Tap(card).Count > 1);
        }
        Assert.False(level.IsBubbleShown);
        // The gift is the 70 of FlyBubbleRewardGold. The comparison is open upwards because the
        // play may pay coins as well.
        Assert.True(level.Counters.GoldCount >= gold + 70);
        level.Undo();
        Assert.Equal((gold, true, CardPlace.Bubble), (level.Counters.GoldCount, level.IsBubbleShown, level.BubbleCards[2].Place));

        // The setup can switch the balloon off even where the config of the level asks for it.
        Assert.Empty(new CardLevel(pass, Global, new CardLevelSetup { HasFlyBubble = false }).BubbleCards);
    }

    /// <summary>
    /// The play that opens the fence leaves the cards behind it alone: the bomb stays at 1 and the
    /// five stays a five. The next move counts for both, so the bomb goes off and the five becomes
    /// a six.
    /// </summary>
    [Fact]
    public void CardsBehindAFenceCountFromTheMoveAfterItOpened()
    {
        var level = Level(
            Card(0, code: Ten),
            Card(500, CardType.BombCard, Code(3), 1),
            Card(620, CardType.UpCard, Code(5)),
            Card(300, CardType.PadLock, param: 1, condition: PadLockType.Black)
        );
        level.Tap(level.Cards[0]);
        Assert.Equal((LevelState.Playing, 1, Code(5)), (level.State, level.Cards[1].Count, level.Cards[2].Code));
        level.TurnStock();
        Assert.Equal((LevelState.Exploded, Code(6)), (level.State, level.Cards[2].Code));
    }

    /// <summary>
    /// The hand of one card leaves the stock empty. The five plays run 10, 9, 10, 9, 10, so each
    /// fits the one before, and the fifth both ends the lightning's count of 5 and completes the
    /// streak that wins cards.
    /// </summary>
    [Fact]
    public void LightningOverAnEmptyStockSparesTheCardThatTheSamePlayWins()
    {
        var pass = Pass(
            [
                Card(-600, CardType.LightningCard, Code(3), 5),
                .. Enumerable.Range(0, 5).Select(i => Card(i * 130, code: Code(10 - i % 2))),
            ],
            hand: 1
        );
        // The streak must begin with the reward that Global grants after five cards; with the
        // usual list the coins after four would come first.
        pass.CombineTypeList = [CardPassCombineType.RewardAddCard];
        var level = Start(pass, Nine);
        for (int i = 1; i <= 5; i++)
            level.Tap(level.Cards[i]);
        // The won cards are in the stock, none was destroyed, and the count stands at 5 again.
        Assert.Equal((2, 0, 5), (level.Stock.Count, level.Counters.LightningClearHandCardCount, level.Cards[0].Count));
    }

    /// <summary>
    /// Breaking ice, turning the stock and placing a wild card remove nothing from the layout, so
    /// the free card stays face down through all three. The four is the first card to leave.
    /// </summary>
    [Fact]
    public void AFreeCardThatIsDealtFaceDownTurnsWithTheFirstCardThatLeaves()
    {
        var pass = Pass([Card(0), Card(200, CardType.Ice, Ten), Card(400, code: Code(4))]);
        // Has to come after Pass, which gives uncovered cards their open state through
        // OpenUncovered.
        pass.CardDataList[0].InitState = CardState.Back;
        var level = Start(pass, Nine);
        level.Tap(level.Cards[1]);
        level.TurnStock();
        level.UseWild();
        Assert.False(level.Cards[0].FaceUp);
        level.Tap(level.Cards[2]);
        Assert.Equal((true, false), (level.Cards[0].FaceUp, level.WasStuck));

        // Alone in the layout, the card would wait for another one to leave and the level could
        // not go on. The start turns it up and reports this through WasStuck.
        pass = Pass([Card(0)]);
        pass.CardDataList[0].InitState = CardState.Back;
        level = Start(pass, Nine);
        Assert.Equal((true, true), (level.Cards[0].FaceUp, level.WasStuck));
    }

    [Fact]
    public void AWildCardAlsoGoesOntoAWildCard()
    {
        var level = Level(Card(0), Card(200));
        level.UseWild();
        level.UseWild();
        Assert.Equal((3, 2), (level.Pile.Count, level.Counters.BuyWildCardCount));
        level.Undo();
        Assert.Equal(CardType.WildCard, level.Open!.Type);
    }

    /// <summary>
    /// Deal and Begin are called one by one here because gifts are accepted between the two.
    /// </summary>
    [Fact]
    public void GiftsComeOnlyBeforeTheFirstMoveAndPayLikeTheirKind()
    {
        var level = new CardLevel(Pass([Card(0, code: Ten), Card(200, CardType.Ice)]), Global);
        level.Deal(1);
        var bottom = level.Stock[0];
        level.UseBooster(CardItemType.CurrencyDouble);
        level.GiveHandCards(2);
        level.GiveCoins(30);
        level.GiveGoldCards(2500);
        level.Begin();
        // The two given cards slide under the stock, so the former bottom card is now third. The
        // booster was active before the coins came, which makes 60 of 30. The ice card is passed
        // over when gold cards are chosen.
        Assert.Equal((bottom, 60, CardType.Ice), (level.Stock[2], level.Counters.GoldCount, level.Cards[1].Type));
        Assert.Equal(0, level.GiveCoins(30).Count);
        level.UseWild();
        // The ten has become a coin card: 2500 ten-thousandths of the base of 100 are 25, doubled
        // to 50.
        Assert.Equal(50, level.Tap(level.Cards[0]).Last(step => step.Kind == StepKind.Coins).Amount);
    }
}
