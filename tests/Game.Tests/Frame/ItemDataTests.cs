/*
 * Checks how ItemData reads prices from text, adds up lists and words amounts for display.
 * Malformed text is expected to give zeros and not an exception.
 */
using Game.Frame;

namespace Game.Tests.Frame;

public sealed class ItemDataTests
{
    /// <summary>
    /// Fewer than two parts give 0 and 0, so "101" loses even its id. Otherwise the first two parts
    /// are read separately and one that is no int becomes 0: 99999999999 is beyond 2147483647, yet
    /// its count of 1 survives.
    /// </summary>
    [Theory]
    [InlineData(null, 0, 0)]
    [InlineData("", 0, 0)]
    [InlineData("0", 0, 0)]
    [InlineData("101", 0, 0)]
    [InlineData("101,50,7", 101, 50)]
    [InlineData(" 101 , -5 ", 101, -5)]
    [InlineData("abc,5", 0, 5)]
    [InlineData("1.5,2", 0, 2)]
    [InlineData("99999999999,1", 0, 1)]
    [InlineData("101,", 101, 0)]
    [InlineData(",", 0, 0)]
    [InlineData("101|50", 0, 0)]
    public void APriceIsReadAsFarAsItCanBe(string? text, int id, int count)
    {
        var item = ItemData.Parse(text);
        Assert.Equal((id, count), (item.id, item.count));
    }

    [Fact]
    public void ListsKeepEmptyPlacesAndAddUp()
    {
        Assert.Equal(
            [(101, 50), (0, 0), (102, 7)],
            ItemData.ParseList("101|50,,102|7", ',', '|').Select(static item => (item.id, item.count))
        );
        // Empty text still yields one item, not an empty list.
        Assert.Single(ItemData.ParseList(""));
        Assert.Equal(
            [(102, 12), (101, 1)],
            ItemData.MergeList([new(102, 5), new(101, 1), new(102, 7)]).Select(static item => (item.id, item.count))
        );
    }

    /// <summary>
    /// Seconds are cut to the largest whole unit: 90000 is 86400 + 3600 and reads "1d".
    /// </summary>
    [Theory]
    [InlineData(ResourceId.infinity_energy, 90000, "1d")]
    [InlineData(ResourceId.infinity_energy, 7200, "2h")]
    [InlineData(ResourceId.infinity_energy, 59, "0m")]
    [InlineData(ResourceId.Coin, 1234567, "1,234,567")]
    public void AnAmountReadsWell(int id, int count, string text) =>
        Assert.Equal(text, ItemData.GetValueTextFormat(new ItemData(id, count)));
}
