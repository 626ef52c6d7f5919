/*
 * Exercises the static helpers of CardRTEditorUtil that write a level's cards to a text file, work
 * out the next sort order, paint cards on a node and read layout files. The test framework builds
 * a new instance for each case, so each one gets a temporary folder of its own, which Dispose
 * deletes with its contents. The first test starts the game on that folder and searches it for the
 * written file, while the others call the helpers directly and compare what they return or paint.
 */
using Engine;
using Engine.Data;
using Engine.UI;
using Game.App;
using Game.Cards.Rules;
using Game.Debug;
using Game.Frame;

namespace Game.Tests.Levels;

/// <summary>The tools for level designers in a run for developers.</summary>
public sealed class EditorUtilTests : Scene, IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("editor").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void ALevelsCardsAreWrittenDownOneALineInPlaceOfTheLastOnes()
    {
        using var user = UserFolder.TryOpen(folder, out _)!;
        GameProgram.Start(
            new GameOptions
            {
                Folder = user,
                Debug = true,
                EmptyStage = true,
            }
        );
        // Both calls use id 20001 and so aim at the same file. Only the second list may remain,
        // which shows that the file is replaced and not appended to.
        CardRTEditorUtil.GenerateCardPassSolitaireData([1, 2, 3], new CardPassData { Config = { Id = 20001 } });
        CardRTEditorUtil.GenerateCardPassSolitaireData([5, -100, 51], new CardPassData { Config = { Id = 20001 } });
        // Single throws unless exactly one file matches in the whole tree, so the test needs no
        // knowledge of the subfolder.
        var file = Directory.GetFiles(folder, "SolitaireCardData20001.text", SearchOption.AllDirectories).Single();
        Assert.Equal("5,\n-100,\n51,\n", File.ReadAllText(file));
    }

    /// <summary>
    /// The result is one above the highest order, so 3, 7, 5 gives 8. Orders below zero count as
    /// zero, so -4 gives 1 and not -3, while an empty list gives 0.
    /// </summary>
    [Theory]
    [InlineData(new[] { 3, 7, 5 }, 8)]
    [InlineData(new int[0], 0)]
    [InlineData(new[] { -4 }, 1)]
    public void TheNextCardLiesOnTop(int[] orders, int next) =>
        Assert.Equal(
            next,
            CardRTEditorUtil.GetCardDataListMaxSort([.. orders.Select(static order => new CardData { CardSort = order })])
        );

    [Fact]
    public void ACardOfALayoutIsShownOnANode()
    {
        var card = new GameObject("Card");
        var data = new CardData { CardIndex = 5 };
        CardRTEditorUtil.SetCardValueColor(card, data);
        var plain = card.Get<Image>()!.Sprite!;
        // The big picture must be another sprite, yet the node keeps the size of the plain one.
        CardRTEditorUtil.SetBigCardValueColor(card, data);
        Assert.NotEqual(plain, card.Get<Image>()!.Sprite);
        Assert.Equal(plain.Size, card.Size);
        CardRTEditorUtil.SetPadLockValueColor(card, new CardData { CardIndex = 5, PadLockType = PadLockType.Value });
        var padLock = card.Get<Image>()!.Sprite!;
        Assert.NotEqual(plain.Size, padLock.Size);
        // No padlock without a value, whose picture could not be drawn.
        CardRTEditorUtil.SetPadLockValueColor(card, new CardData { CardIndex = -1, PadLockType = PadLockType.Value });
        Assert.Equal(padLock, card.Get<Image>()!.Sprite);
    }

    [Fact]
    public void ALayoutFileCanBeTriedOut()
    {
        var cards = Enumerable
            .Range(0, 4)
            .Select(static i => new CardData { CardSort = i, LocalPos = new LayoutPoint(i * 130, 0, 0) })
            .ToList();
        // The tie is written as a partner index, so after the round trip through the file card 0
        // names card 3.
        CardRTEditorUtil.TieRope(cards, cards[0], cards[3]);
        var path = Path.Combine(folder, "new.json");
        File.WriteAllText(path, new CardPassEditData { CardDataList = cards }.Write());
        Assert.Equal(3, CardRTEditorUtil.Read(path)!.Layout.Partner[0]);
        // A lone brace is broken JSON, for which Read must answer null instead of throwing.
        File.WriteAllText(path, "{");
        Assert.Null(CardRTEditorUtil.Read(path));
    }
}
