/*
 * Goes through the values of CardType and checks that each has its row, its pictures, a number and
 * word of its own, a layout that can be won, and the right pay. The lists are read from the enum
 * itself, so a new kind is tested without a change here. Picture faults are gathered before
 * anything is asserted, so one run names all that a kind lacks.
 */
using Engine;
using Engine.Drawing;
using Game.Cards.Level;
using Game.Cards.Rules;

namespace Game.Tests.Cards;

/// <summary>Names what a new kind of card still lacks.</summary>
public sealed class CardKindTests : Scene
{
    public static TheoryData<CardType> Kinds => [.. Enum.GetValues<CardType>()];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void AKindHasItsRowAndItsPictures(CardType type)
    {
        // Asked first, so that a kind without a row fails with this advice and not somewhere in
        // the picture checks.
        Assert.True(CardKind.Read(type) is not null, $"CardType.{type} has no row: write [CardKind(...)] above it");
        var kind = CardKind.Of(type);
        var missing = new List<string>();
        // Count, lock and side can each change which picture is used, so all combinations are
        // tried. The same picture may be missing for several of them, hence the Distinct at the
        // end.
        foreach (var count in (int[])[9, 3, 1])
        foreach (var condition in Enum.GetValues<PadLockType>())
        foreach (var faceUp in (bool[])[true, false])
        {
            var look = new CardLook(type, faceUp, 8, condition, count, Marked: true, Dim: false);
            if (CardFaces.Of(look) == Sprites.StandIn)
                missing.Add($"{kind.Picture} for {condition}");
            if (CardFaces.MarkOf(look) == Sprites.StandIn)
                missing.Add($"cards/over-{(faceUp ? CardFaces.NameOf(look) : kind.BackMark)}");
            // Asked for by name, apart from the two comparisons with Sprites.StandIn above.
            if (kind is { Value: CardValue.Own, Mark: not null })
                Need($"cards/front-{CardFaces.NameOf(look)}");
        }
        if (kind.Hindrance == CardHindrance.ComesOff)
            Need($"icons/{kind.Mark}");
        Assert.Empty(missing.Distinct());

        void Need(string picture)
        {
            if (!Resources.Has<Sprite>(picture))
                missing.Add(picture);
        }
    }

    [Fact]
    public void EachKindHasANumberAndAWordOfItsOwn()
    {
        // Starts from names, because two members with one number are the same value and could not
        // be told apart by GetValues.
        var kinds = Enum.GetNames<CardType>().Select(static name => (Name: name, Type: Enum.Parse<CardType>(name))).ToList();
        var faults = Shared("number", static type => $"{(int)type}")
            .Concat(Shared("word", static type => CardKind.Of(type).Word));
        Assert.True(!faults.Any(), string.Join('\n', faults));

        // Groups the names by what they share; a null, such as a kind without a word, is no clash.
        // Members A and B that both stood for 7 would give "A and B have the same number, 7".
        IEnumerable<string> Shared(string what, Func<CardType, string?> of) =>
            from same in kinds.GroupBy(kind => of(kind.Type), static kind => kind.Name)
            where same.Key is not null && same.Count() > 1
            select $"{string.Join(" and ", same)} have the same {what}, {same.Key}";
    }

    /// <summary>A kind whose properties contradict each other would leave cards that cannot be played.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void ALayoutWithAnyKindCanBeCleared(CardType type)
    {
        // Two normal cards and two of the kind, side by side and all with the red lock, so that
        // the kind has to work together with plain cards.
        var cards = Enumerable
            .Range(0, 4)
            .Select(i => TestLevels.Card(i * 150, i < 2 ? CardType.Normal : type, param: 90, condition: PadLockType.Red));
        var level = new CardLevel(TestLevels.Pass(cards, hand: 60), TestLevels.Global);
        var player = new CardPlayer(CardPlayerSkill.Strong);
        // Each seed is a different game, and all twenty must be won without getting stuck on the
        // way.
        for (int seed = 0; seed < 20; seed++)
        {
            level.Start(seed);
            player.Play(level);
            Assert.True(level is { State: LevelState.Won, WasStuck: false }, $"{type}, seed {seed}: {level.LayoutLeft} left");
        }
    }

    [Fact]
    public void APlayedCardPaysItsWorth()
    {
        foreach (var type in Enum.GetValues<CardType>().Where(static type => CardKind.Of(type).IsPlain))
        {
            // The 8 can go on the 9 that the level starts with, and the second card keeps the
            // layout from being empty after that tap.
            var pass = TestLevels.Pass([TestLevels.Card(0, type, TestLevels.Code(8)), TestLevels.Card(300)]);
            var level = TestLevels.Start(pass, TestLevels.Code(9));
            var paid = level.Tap(level.Cards[0]).First(static step => step.Kind == StepKind.Coins);
            // The type stands on both sides only so that a failure names the kind.
            Assert.Equal((type, CardKind.Of(type).Worth), (type, paid.Amount));
        }
    }
}
