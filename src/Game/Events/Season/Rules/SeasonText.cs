using System.Text.Json;
using Game.Config.Season;
using Sdk.Core;

namespace Game.Events.Season;

/// <summary>The part of the event's text for the season that it selects.</summary>
/// <param name="LevelRows">Its levels as they were sent, in order, kept on the device for after its end.</param>
public sealed record SeasonText(int MapId, SeasonLadder Ladder, SeasonUpLevelConfig? UpLevel, string LevelRows)
{
    /// <summary>
    /// Throws a <see cref="JsonException"/> that says what is wrong. A sheet that is missing stays as the season had it before.
    /// </summary>
    public static SeasonText Read(string text, SeasonText? before = null)
    {
        using var document = RowReader.Parse(text);
        var file = document.RootElement;
        if (file.ValueKind != JsonValueKind.Object || !file.TryGetProperty("seasonactivityconfig", out var chosen))
            throw new JsonException("it names no season");
        if (RowReader.Read<TableSeasonActivityConfig>(chosen).FirstOrDefault() is not { } selected)
            throw new JsonException("it names no season");
        var mapId = selected.MapId;
        // The text of another season does not count for this one.
        if (before?.MapId != mapId)
            before = null;
        var offer = RowsOf("seasonuplevelconfig") is { } offers
            ? RowReader.Read<SeasonUpLevelConfig>(offers).Find(row => row.SeasonId == mapId)
            : before?.UpLevel;
        if (RowsOf("seasonmapconfig") is not { } levels)
        {
            if (before is null)
                throw new JsonException("it has no levels");
            return before with { UpLevel = offer };
        }
        var own = RowReader
            .ReadWithTexts<TableSeasonMapConfig>(levels)
            .FindAll(each => each.Row.SeasonId == mapId)
            .OrderBy(static each => each.Row.SeasonLevel)
            .ToList();
        var texts = own.Select(static each => each.Text.GetRawText());
        return new(mapId, LadderOf(own.Select(static each => each.Row)), offer, $"[{string.Join(',', texts)}]");

        JsonElement? RowsOf(string sheet) =>
            file.TryGetProperty(sheet, out var rows) && rows.ValueKind == JsonValueKind.Array && rows.GetArrayLength() > 0
                ? rows
                : null;
    }

    /// <summary>Reads <see cref="LevelRows"/> back, and throws likewise.</summary>
    public static SeasonLadder ReadLevels(string levelRows)
    {
        using var document = RowReader.Parse(levelRows);
        return LadderOf(RowReader.Read<TableSeasonMapConfig>(document.RootElement));
    }

    private static SeasonLadder LadderOf(IEnumerable<SeasonMapConfig> rows)
    {
        var sorted = rows.OrderBy(static row => row.SeasonLevel).ToList();
        return sorted.Count > 0 && sorted.Index().All(static each => each.Item.SeasonLevel == each.Index + 1)
            ? new(sorted)
            : throw new JsonException("its levels do not count up from 1");
    }
}
