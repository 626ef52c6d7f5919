/*
 * Checks the sequence helpers, with null arguments included, and which objects a pool hands out
 * after it has shrunk.
 */
using Sdk.Collections;

namespace Sdk.Tests.Core;

public sealed class CollectionTests
{
    [Fact]
    public void SequencesAreSearchedFilteredAndPrinted()
    {
        int[] numbers = [5, 7, 9];

        Assert.Equal(
            [2, -1, 1, -1],
            [numbers.IndexOfEx(9), numbers.IndexOfEx(4), numbers.IndexOfEx(static n => n > 5), numbers.IndexOfEx(null)]
        );
        Assert.Equal(["7", "9"], numbers.Select(static n => n > 5, static n => $"{n}"));
        // A null selector leaves the sequence as it is, and a null list in the next line counts as
        // empty.
        Assert.Equal(numbers, IEnumerableExtensions.Select(numbers, null));
        Assert.Equal(numbers, ListExtensions.Append(null, numbers));
        Assert.Equal("odd = {\n\t5,\n\t7,\n\t9,\n}", numbers.ToStringEx("odd"));
    }

    [Theory]
    [InlineData(5, 2)]
    [InlineData(4, 2)]
    [InlineData(1, 0)]
    public void AShrunkPoolKeepsItsOlderHalf(int freed, int kept)
    {
        var pool = ObjectPool.Get<List<int>>();
        for (var i = 0; i < freed; i++)
            pool.Free(new List<int> { i });
        // An object of another type must be turned away: were it counted, five freed lists would
        // make six entries and three would survive instead of two.
        pool.Free("no list");
        ObjectPool.Shrink();

        // The newest survivor comes out first: after five frees the pool gives [1], then [0], then
        // a fresh empty list.
        for (var i = kept - 1; i >= 0; i--)
            Assert.Equal([i], pool.AllocTyped());
        Assert.Empty(pool.AllocTyped());
    }
}
