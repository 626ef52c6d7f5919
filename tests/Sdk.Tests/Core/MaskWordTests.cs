/*
 * Checks that listed words are found inside other text in any letter case and replaced by as many
 * stars.
 */
using Sdk.Core;

namespace Sdk.Tests.Core;

public sealed class MaskWordTests
{
    [Theory]
    [InlineData("a BAD day", "a *** day")]
    [InlineData("xbadx", "x***x")]
    [InlineData("badly done", "***** done")]
    [InlineData("badl", "***l")]
    [InlineData("concatenate", "con***enate")]
    [InlineData("ba b-a-d", "ba b-a-d")]
    [InlineData("", "")]
    public void TheLongestWordAtEachPlaceIsFoundAndHidden(string text, string hidden)
    {
        // "badl" falls short of "badly", so the shorter "Bad" is hidden and the "l" stays; the
        // empty word must match nothing.
        MaskWord.SetWords(["badly", "Bad", "cat", "category", ""]);

        Assert.Equal(hidden, MaskWord.Format(text));
        Assert.Equal(hidden == text, MaskWord.Check(text));
    }
}
