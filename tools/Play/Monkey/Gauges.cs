using Engine;
using Engine.Animation;
using Engine.Platform;
using Game.Frame;

namespace Play;

/// <summary>What must stay level over a long sitting, read each time she is at home.</summary>
sealed class Gauges
{
    // With fewer, caches that are still filling look like a leak.
    const int LeastReadings = 40;

    // Slack: what home may differ by, with another room and other events.
    static readonly (string Name, int Slack, Func<long> Read)[] All =
    [
        ("kB of heap", 6000, static () => GC.GetTotalMemory(forceFullCollection: true) / 1000),
        ("nodes", 600, static () => Count(Root.Node)),
        ("listeners", 25, static () => EventDispatcher.Instance.ListenerCount),
        ("tweens", 15, static () => Tweens.Count),
        ("routines", 8, static () => Routine.Count),
    ];

    readonly List<long[]> readings = [];

    public void Read() => readings.Add([.. All.Select(static gauge => gauge.Read())]);

    /// <summary>The first quarter fills the caches; the last must stand where the second did.</summary>
    public void Judge()
    {
        if (readings.Count < LeastReadings) return;
        var growing = All.Where((gauge, i) => Median(i, 3) > Median(i, 1) + gauge.Slack).Select(static gauge => gauge.Name).ToList();
        if (growing.Count > 0) throw new ScriptException($"ever more {string.Join(", ", growing)}. {Report()}");
    }

    public string Report() => readings.Count < LeastReadings ? "Memory: too short a sitting to judge"
        : "Memory at home, by quarters: " + string.Join("; ", All.Select((gauge, i) => $"{string.Join(' ', Enumerable.Range(0, 4).Select(quarter => Median(i, quarter)))} {gauge.Name}"));

    static long Count(GameObject node) => 1 + node.Children.Sum(Count);

    long Median(int gauge, int quarter)
    {
        var values = readings[(readings.Count * quarter / 4)..(readings.Count * (quarter + 1) / 4)].Select(reading => reading[gauge]).Order().ToList();
        return values[values.Count / 2];
    }
}
