/*
 * Checks that the lines for an occasion go through a whole round before one comes again, and that
 * each has English text.
 */
using Game.Config;
using Game.Homecoming;

namespace Game.Tests.Home;

public sealed class PelicanLineTests
{
    [Fact]
    public void HeSaysNothingTwiceBeforeAllHasBeenHeard()
    {
        LocaleConfigManager.Instance.InitConfigs();
        foreach (var (occasion, inOrder) in new[] { ("lost", false), ("tap", true) })
        {
            var first = PelicanLines.Next(occasion, inOrder);
            var round = new List<string> { first };
            // The round ends when its first line returns; any other line that came twice stays in
            // the list for Distinct to find.
            for (var line = PelicanLines.Next(occasion, inOrder); line != first; line = PelicanLines.Next(occasion, inOrder))
                round.Add(line);

            Assert.True(round.Count >= 8);
            Assert.Distinct(round);
            Assert.All(round, static line => Assert.True(LocaleConfigManager.Instance.Has(line, "en"), line));
        }
    }
}
