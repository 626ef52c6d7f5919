/*
 * Checks weighted picks, partial shuffling and the use of a plain list as queue and stack. Random
 * picks are judged by their spread over many draws from a fixed seed, the rest by exact contents.
 */
using Engine;
using Game.Common;

namespace Game.Tests.Common;

public sealed class ListTests
{
    [Fact]
    public void PicksFollowTheirWeights()
    {
        Host.Random = new Random(3);
        List<int> weights = [1, 0, 3];
        var picks = Enumerable.Range(0, 1000).Select(_ => weights.WeightedSelectionIndex(-1, static weight => weight)).ToList();
        Assert.DoesNotContain(1, picks);
        // Index 2 has 3 of the 4 parts of the weight, so about 750 of 1000 picks are expected;
        // index 1 has none and is never picked.
        Assert.InRange(picks.Count(static pick => pick == 2), 700, 800);
        Assert.Equal(0.5f, new List<float> { 0, 0.5f }.WeightedSelection(0f, static weight => weight));
        Assert.Throws<InvalidOperationException>(() => new List<int>().WeightedSelectionIndex(5, static weight => weight));
        // Weights that add up to nothing fail with a different exception than an empty list.
        Assert.Throws<ArgumentOutOfRangeException>(() => new List<int> { 0 }.WeightedSelectionIndex(0, static weight => weight));

        List<int> cards = [.. Enumerable.Range(0, 20)];
        // The end is exclusive: places 5 to 14 are mixed, and 15 onwards stay.
        cards.Shuffle(5, 15);
        Assert.Equal(Enumerable.Range(0, 20), cards.Order());
        Assert.Equal([0, 1, 2, 3, 4, 15, 16, 17, 18, 19], cards.Where(static (_, place) => place is < 5 or >= 15));
        Assert.NotEqual(Enumerable.Range(0, 20), cards);
    }

    [Fact]
    public void AListServesAsQueueAndStack()
    {
        List<int> list = [1];
        list.Enqueue(2);
        list.Push(3);
        // From [1, 2, 3] the queue takes 1 at the front and the stack takes 3 at the end, leaving
        // 2.
        Assert.Equal((1, 1, 3, 3), (list.QueuePeek(), list.Dequeue(), list.StackPeek(), list.Pop()));
        Assert.Equal([2], list);
        list.Clear();
        Assert.Equal("The Queue is empty.", Assert.Throws<InvalidOperationException>(() => list.Dequeue()).Message);
        Assert.Equal("The Stack is empty.", Assert.Throws<InvalidOperationException>(() => list.Pop()).Message);

        var linked = new LinkedList<int>([1, 2, 3, 4]);
        linked.RemoveAll(static value => value % 2 == 1);
        Assert.Equal([2, 4], linked);
    }
}
