using System.Text.Json;
using System.Text.Json.Serialization;
using Google.Protobuf;
using Server.Calls;

namespace Server.Content;

/// <summary>A message that is handed out by the date, once or again and again.</summary>
internal class Scheduled<T> : IJsonOnDeserialized
    where T : IMessage<T>, new()
{
    private const long Never = 253_402_214_400_000; // The last day of the year 9999.

    public string Id { get; init; } = "";

    /// <summary>The start of the first run, in UTC unless it says otherwise.</summary>
    public DateTime From { get; init; } = DateTime.UnixEpoch;

    /// <summary>How long a run lasts; 0 is for ever.</summary>
    public double Days { get; init; }

    /// <summary>How long after its end rewards can still be fetched.</summary>
    public double RewardDays { get; init; }

    /// <summary>Days from one start to the next; 0 for a single run.</summary>
    public double EveryDays { get; init; }

    /// <summary>All but id and times, which each run fills in.</summary>
    public T Message { get; } = new();

    /// <summary>For messages with a field <c>config</c>: its JSON, written as JSON and not as a text.</summary>
    public JsonElement? Config { get; init; }

    /// <summary>Files of tables whose sheets go into <c>config</c>, below those that stand in <see cref="Config"/>.</summary>
    public List<string> ConfigFiles { get; } = [];

    /// <summary>The run that is on, reward time included, or else the next; null when all is over.</summary>
    public Run? CurrentOrNext(long now)
    {
        var start = From.Kind == DateTimeKind.Unspecified ? DateTime.SpecifyKind(From, DateTimeKind.Utc) : From;
        var first = new DateTimeOffset(start).ToUnixTimeMilliseconds();
        if (Days == 0)
            return new(Id, first, Never, Never);
        var length = Span(Days);
        var open = Span(Days + RewardDays);
        var every = Span(EveryDays);
        if (now < first + open)
            return At(first);
        if (every == 0)
            return null;
        var runsOver = (now - first - open) / every + 1;
        return At(first + runsOver * every);

        Run At(long time) => new(every == 0 ? Id : $"{Id}-{time / 1000}", time, time + length, time + open);
    }

    public Run? Current(long now) => CurrentOrNext(now) is { } run && run.Start <= now ? run : null;

    void IJsonOnDeserialized.OnDeserialized()
    {
        if (Id.Length == 0 || Days < 0 || RewardDays < 0)
            throw new JsonException("An entry has no id, or a span below 0.");
        if (EveryDays != 0 && (Days == 0 || EveryDays < Days + RewardDays))
            throw new JsonException($"The runs of \"{Id}\" overlap.");
    }

    private static long Span(double days) => (long)Math.Round(days * Call.Day);
}
