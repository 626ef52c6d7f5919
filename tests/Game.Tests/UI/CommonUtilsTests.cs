/*
 * Checks how CommonUtils turns numbers into the short texts on screen, how it judges mail
 * addresses, where it puts midnight, and how it writes a text letter by letter. The constructor
 * replaces Label.Translate with fixed letters for the units of time, so the expected texts do not
 * depend on a language.
 */
using Engine;
using Engine.UI;
using Game.Frame;
using Game.UI;

namespace Game.Tests.UI;

public sealed class CommonUtilsTests : Scene
{
    public CommonUtilsTests()
    {
        // The tables are read in the first frame.
        Host.Step(0.1f);
        Label.Translate = static key =>
            key switch
            {
                "UI_common_time_d" => "D",
                "UI_common_time_h" => "H",
                "UI_common_time_m" => "M",
                _ => key,
            };
    }

    /// <summary>
    /// Negative time shows as zero and parts of a second are cut off. From a day on, the short form
    /// gives whole hours, but at least 1H for any rest: 30 and 119 minutes both show 1H. The full
    /// form keeps the minutes.
    /// </summary>
    [Theory]
    [InlineData(-5, "00:00:00", "00:00:00")]
    [InlineData(59_999, "00:00:59", "00:00:59")]
    [InlineData(86_399_000, "23:59:59", "23:59:59")]
    [InlineData(86_400_000, "1D", "1D 00:00")]
    [InlineData(86_400_000 + 30 * 60_000, "1D 1H", "1D 00:30")]
    [InlineData(86_400_000 + 119 * 60_000, "1D 1H", "1D 01:59")]
    public void CountdownsLoseDetailAsTheyGrow(long milliseconds, string text, string full)
    {
        Assert.Equal(text, CommonUtils.FormatLongToTimeStr(milliseconds));
        Assert.Equal(full, CommonUtils.FormatLongToTimeStr(milliseconds, usingFullFormat: true));
    }

    /// <summary>
    /// The unit is chosen before rounding up: 9,999,999 is below ten million, so it becomes 10000k
    /// and not 10m. The largest int must round up to 2148m without overflowing.
    /// </summary>
    [Theory]
    [InlineData(9999, "9999")]
    [InlineData(10_001, "11k")]
    [InlineData(9_999_999, "10000k")]
    [InlineData(12_345_678, "13m")]
    [InlineData(int.MaxValue, "2148m")]
    public void CoinCountsRoundUp(int coins, string text) => Assert.Equal(text, CommonUtils.GetFitableGoldFormat(coins));

    /// <summary>
    /// At most two decimals: 100 / 60 gives 1.67 and 5400 / 3600 gives 1.5.
    /// </summary>
    [Theory]
    [InlineData(59, "59s")]
    [InlineData(100, "1.67M")]
    [InlineData(5400, "1.5H")]
    public void EndlessEnergyShowsItsLength(int seconds, string text) =>
        Assert.Equal(text, CommonUtils.GetInfinityEnergyNumText(seconds));

    [Fact]
    public void MailAddressesAreCheckedWithoutGettingLost()
    {
        // Spaces around the address are accepted, a domain without a dot is not, and null is
        // refused without an exception.
        Assert.True(CommonUtils.IsEmail(" anna.b-c@mail.example.org "));
        Assert.False(CommonUtils.IsEmail("anna@home"));
        Assert.False(CommonUtils.IsEmail(null));
        // With a matcher that tries all ways, this one would run for ever.
        Assert.False(CommonUtils.IsEmail(new string('a', 5000)));
    }

    /// <summary>
    /// A second amount makes a range only if it is neither 0 nor equal to the first. The prefix
    /// goes before both ends, but endless energy shows lengths of time and drops it.
    /// </summary>
    [Theory]
    [InlineData(ResourceId.WildCard, 3, 0, "x", "x3")]
    [InlineData(ResourceId.WildCard, 2, 5, "x", "x2-x5")]
    [InlineData(ResourceId.Gold, 2100, 0, "", "2100")]
    [InlineData(ResourceId.infinity_energy, 1800, 3600, "x", "30M-1H")]
    [InlineData(ResourceId.None, 7, 7, "+", "+7")]
    public void RewardsShowHowManyOrHowLong(int id, int least, int most, string prefix, string text)
    {
        // Starts inactive, because the call also has to switch the label on.
        var label = new GameObject("Amount") { Active = false }.Add<Label>();
        CommonUtils.SetRewardIconAndCount(null, id, least, label, rewardMax: most, prefix: prefix);
        Assert.Equal(text, label.Text);
        Assert.True(label.Node.Active);
    }

    [Fact]
    public void MidnightIsThePlayersOwn()
    {
        Host.Zone = TimeZoneInfo.CreateCustomTimeZone("Test", TimeSpan.FromHours(5), "Test", "Test");
        // One in the morning of the tenth.
        Clock.StopAt(new DateTime(2024, 3, 9, 20, 0, 0, DateTimeKind.Utc));
        var now = CommonUtils.GetUtcNow();
        // The result is local midnight written as if it were UTC, so it reads as 11 March with no
        // offset taken off.
        Assert.Equal(new DateTime(2024, 3, 11), DateTime.UnixEpoch.AddSeconds(CommonUtils.GetLocalTomorrowTimestamp()));
        Assert.Equal(3_600_000, now - CommonUtils.ConvertUTCTimeToLocalZeroUTCTime(now));
        // It is 20:00 UTC on the ninth, so 44 hours back is 8 March 00:00 UTC.
        Assert.Equal(44 * 3600, now / 1000 - CommonUtils.GetYesterDayTimestamp());
    }

    [Fact]
    public void ATextIsWrittenLetterByLetterWithItsTagsWhole()
    {
        var label = new GameObject("Text").Add<Label>();
        CommonUtils.DOText(label, "a<b>b</b>c", 0.3f);
        var seen = new List<string>();
        for (var i = 0; i < 30; i++)
        {
            Host.Step(1 / 60f);
            // Many frames show the same text, so only changes are kept.
            if (seen.Count == 0 || seen[^1] != label.Text)
                seen.Add(label.Text);
        }
        // A tag appears together with the letter after it: "</b>" comes with "c", and no frame
        // shows half a tag.
        Assert.Equal(["", "a", "a<b>b", "a<b>b</b>c"], seen);
    }
}
