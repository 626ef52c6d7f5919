/*
 * Reads one small season text, whose level rows are out of order, mixed with another season's and
 * interrupted by a null, and checks the ladder built from it. The same text with one piece
 * replaced gives the inputs that must be refused. The ladder's sums are then checked below, on,
 * between and beyond its thresholds.
 */
using System.Text.Json;
using Game.Events.Season;

namespace Game.Tests.Events;

public sealed class SeasonRulesTests
{
    private const string Text = """
        { "seasonactivityconfig": [{ "mapId": 7 }], "seasonmapconfig": [
          { "seasonId": 7, "seasonLevel": 4, "needPoint": 70, "referenceSliderValue": 1.5 }, null,
          { "seasonId": 8, "seasonLevel": 1, "needPoint": 99 },
          { "seasonId": 7, "seasonLevel": 3, "needPoint": 45, "referenceSliderValue": 0.6 },
          { "seasonId": 7, "seasonLevel": 2, "needPoint": 25, "referenceSliderValue": 0.4 },
          { "seasonId": 7, "seasonLevel": 1, "needPoint": 10, "referenceSliderValue": 0.1 }],
          "seasonuplevelconfig": [{ "SeasonId": 8, "AddLevel": 9 }, { "SeasonId": 7, "AddLevel": 2 }, { "SeasonId": 7, "AddLevel": 3 }] }
        """;

    [Fact]
    public void ATextGivesTheChosenSeasonInOrderAndItsCopyReadsBack()
    {
        var text = SeasonText.Read(Text);
        Assert.Equal([10, 25, 45, 70], SeasonText.ReadLevels(text.LevelRows).Rows.Select(row => row.NeedPoint));
        Assert.Equal((10, 2), (text.Ladder.First.NeedPoint, text.UpLevel!.AddLevel));
    }

    /// <summary>
    /// Each pair breaks one thing: level 3 renamed to 5 leaves a gap after level 2, and map 9 has
    /// no level rows.
    /// </summary>
    [Theory]
    [InlineData("\"mapId\": 7", "\"mapId\": 9")]
    [InlineData("\"seasonLevel\": 3", "\"seasonLevel\": 5")]
    [InlineData("\"needPoint\": 45", "\"needPoint\": \"many\"")]
    [InlineData("seasonactivityconfig", "other")]
    [InlineData("seasonmapconfig", "other")]
    [InlineData("3 }] }", "3")]
    public void AFaultyTextIsRefused(string sound, string faulty) =>
        Assert.ThrowsAny<JsonException>(() => SeasonText.Read(Text.Replace(sound, faulty)));

    /// <summary>
    /// With 12 tickets level 1 (10) is done and level 2 (25) runs. One level needs 25 - 12 = 13,
    /// five stop at the last level and need 70 - 12 = 58, and the track stands at 0.1 + 0.3 * 2 /
    /// 15 = 0.14.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 10, 70)]
    [InlineData(10, 2, 0.1f, 15, 60)]
    [InlineData(12, 2, 0.14f, 13, 58)]
    [InlineData(45, 4, 0.6f, 25, 25)]
    [InlineData(500, 4, 1, 0, 0)]
    public void TicketsStandAmongTheLevels(int tickets, int running, float track, int forOneLevel, int forFive)
    {
        var ladder = SeasonText.Read(Text).Ladder;
        Assert.Equal(running, ladder.Running(tickets));
        Assert.Equal(forOneLevel, ladder.ToAdvance(tickets, 1));
        Assert.Equal(forFive, ladder.ToAdvance(tickets, 5));
        Assert.Equal(track, ladder.Track(tickets), 0.0001f);
    }
}
