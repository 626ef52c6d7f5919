using System.Globalization;
using System.Text.RegularExpressions;
using Engine.Platform;

namespace Play;

/// <summary>The clock on the wall while a script plays: it goes with the frames, however fast they come, and can jump.</summary>
internal sealed partial class PlayClock(DateTime start)
{
    // The server reads it from other threads.
    private long ticks = start.Ticks;

    public DateTime Now => new(Interlocked.Read(ref ticks), DateTimeKind.Utc);

    public void Pass(TimeSpan span) => Interlocked.Add(ref ticks, span.Ticks);

    /// <summary>Reads "26h", "1d12h" or "-90s".</summary>
    public static TimeSpan Span(string text)
    {
        var match = SpanForm().Match(text);
        if (!match.Success)
            throw new ScriptException($"'{text}' is no span of time, as 45s, 10m, 26h or 1d12h");
        var span = new TimeSpan(Part("d"), Part("h"), Part("m"), Part("s"));
        return text[0] == '-' ? -span : span;

        int Part(string unit) =>
            match.Groups[unit] is { Success: true } part ? int.Parse(part.Value, CultureInfo.InvariantCulture) : 0;
    }

    [GeneratedRegex("^-?(?=[0-9])((?<d>[0-9]{1,4})d)?((?<h>[0-9]{1,5})h)?((?<m>[0-9]{1,6})m)?((?<s>[0-9]{1,8})s)?$")]
    private static partial Regex SpanForm();
}
