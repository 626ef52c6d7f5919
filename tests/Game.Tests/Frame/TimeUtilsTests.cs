/*
 * Checks how TimeUtils writes durations and converts stamps, with the clock stopped and the zone
 * set by hand so that the results are fixed.
 */
using Engine;
using Game.Frame;

namespace Game.Tests.Frame;

public sealed class TimeUtilsTests
{
    /// <summary>
    /// Smaller units are cut off, not rounded: 7199 seconds are 1h59m59s and show as 1h59m.
    /// </summary>
    [Theory]
    [InlineData(59, "0m59s", "0m")]
    [InlineData(-59, "0m-59s", "0m")]
    [InlineData(3600, "1h00m", "1h")]
    [InlineData(-3600, "-1h00m", "-1h")]
    [InlineData(7199, "1h59m", "1h")]
    [InlineData(86399, "23h59m", "23h")]
    [InlineData(90061, "1d01h", "1d")]
    public void DurationsShowTheirTwoLargestUnits(int seconds, string text, string shortText)
    {
        Assert.Equal(text, TimeUtils.GetTimeString(seconds));
        Assert.Equal(shortText, TimeUtils.GetTimeString(seconds, shortStr: true));
    }

    [Fact]
    public void StampsCountUniversalTimeInSummerToo()
    {
        const long Noon = 1_782_907_200;
        Clock.StopAt(new DateTime(2026, 7, 1, 12, 0, 0, DateTimeKind.Utc));
        Host.Zone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(3), "East", "East");
        Assert.Equal(Noon * 1000UL, TimeUtils.GetTimeStampMilliseconds());
        // Local midnight at three hours east is 21:00 UTC the day before, 15 hours before noon
        // UTC.
        Assert.Equal(Noon - 15 * 3600UL, TimeUtils.GetDayTimeStamp(2026, 7, 1) / 1000);
        Assert.Equal("2026-07-01  15:00:00", TimeUtils.GetDateByTimeStamp(Noon * 1000));
    }
}
