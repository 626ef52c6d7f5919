using System.Globalization;

namespace Game.Story;

/// <summary>Reads SubRip subtitles and hands them out as time goes on; it serves one showing.</summary>
public sealed partial class CGSubtitleParser(string? textAsset)
{
    private readonly List<SubtitleBlock> subtitles = Load(textAsset) ?? [];

    private enum ReadState
    {
        Index = 0,
        Time = 1,
        Text = 2,
    }

    /// <summary>Lines that are not valid numbers or times are skipped.</summary>
    public static List<SubtitleBlock>? Load(string? textAsset)
    {
        if (textAsset is null)
            return null;
        var lines = textAsset.Split(["\r\n", "\r", "\n"], StringSplitOptions.None);
        var blocks = new List<SubtitleBlock>();
        var block = SubtitleBlock.Blank;
        var state = ReadState.Index;
        foreach (var (at, line) in lines.Index())
        {
            switch (state)
            {
                case ReadState.Index when int.TryParse(line, CultureInfo.InvariantCulture, out var index):
                    block = SubtitleBlock.Blank with { Index = index };
                    state = ReadState.Time;
                    break;
                case ReadState.Time
                    when line.Replace(',', '.').Split("-->", StringSplitOptions.RemoveEmptyEntries) is [var start, var end]
                        && TimeSpan.TryParse(start, CultureInfo.InvariantCulture, out var from)
                        && TimeSpan.TryParse(end, CultureInfo.InvariantCulture, out var to):
                    block = block with { From = from.TotalSeconds, To = to.TotalSeconds };
                    state = ReadState.Text;
                    break;
                case ReadState.Text:
                    block = block with { Text = block.Text.Length > 0 ? $"{block.Text}\r\n{line}" : line };
                    // It ends at an empty line, or with the file.
                    if (line.Length > 0 && at < lines.Length - 1)
                        break;
                    blocks.Add(block);
                    state = ReadState.Index;
                    break;
            }
        }
        return blocks;
    }

    /// <summary>The subtitle at this time, the blank one in a gap, and null after the last.</summary>
    public SubtitleBlock? GetForTime(double time)
    {
        if (subtitles is [var over, ..] && over.To <= time)
            subtitles.RemoveAt(0);
        if (subtitles is not [var next, ..])
            return null;
        return time < next.From ? SubtitleBlock.Blank : next;
    }
}
