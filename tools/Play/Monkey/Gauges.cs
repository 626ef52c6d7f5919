using Engine;
using Engine.Animation;
using Engine.Platform;
using Game.Frame;
using Game.Rooms.Decorating;
using Game.UI;

namespace Play;

/// <summary>Measures what must not grow in a long session, each time the player is at home.</summary>
internal sealed class Gauges
{
    // With fewer, caches that are still filling look like a leak.
    private const int LeastReadings = 40;

    private readonly (string Name, int Slack, Func<long> Read)[] all;
    private readonly List<long[]> readings = [];
    private readonly List<WeakReference<UIWindow>> windows = [];

    // Slack: what home may differ by, with another room, other events and what was loaded for them.
    public Gauges() =>
        all = [
            ("kB of heap", 6000, static () => GC.GetTotalMemory(forceFullCollection: true) / 1000),
            ("closed windows held", 12, () => Held().Count()),
            ("nodes", 600, static () => Count(Root.Node)),
            ("listeners", 25, static () => EventDispatcher.Instance.ListenerCount),
            ("tweens", 10, static () => Tweens.Count),
            ("routines", 5, static () => Routine.Count),
        ];

    /// <summary>Remembers a window, to check that it is freed from memory once it was closed.</summary>
    public void Watch(UIWindow window)
    {
        if (!windows.Exists(known => known.TryGetTarget(out var same) && same == window))
            windows.Add(new(window));
    }

    public void Read()
    {
        readings.Add([.. all.Select(static gauge => gauge.Read())]);
        windows.RemoveAll(static known => !known.TryGetTarget(out _));
    }

    /// <summary>The first quarter fills the caches; the last must come down to where the second did.</summary>
    public void Judge()
    {
        if (readings.Count < LeastReadings)
            return;
        var growing = all.Where((gauge, i) => Lowest(i, 3) > Lowest(i, 1) + gauge.Slack)
            .Select(static gauge => gauge.Name)
            .ToList();
        if (growing.Count > 0)
            throw new ScriptException($"ever more {string.Join(", ", growing)}. {Report()}");
    }

    public string Report() =>
        readings.Count < LeastReadings
            ? "Memory: too short a sitting to judge"
            : "Memory at home, the lowest of each quarter: "
                + string.Join(
                    "; ",
                    all.Select(
                        (gauge, i) =>
                            $"{string.Join(' ', Enumerable.Range(0, 4).Select(quarter => Lowest(i, quarter)))} {gauge.Name}"
                    )
                )
                + $"\nHeld: {string.Join(' ', Held().CountBy(static name => name).Select(static held => $"{held.Key}*{held.Value}"))}";

    // A room and its bubbles grow with what she buys for it.
    private static long Count(GameObject node) =>
        node.Get<UIDecorationMainController>() is null && node != UIDecorationMainController.CurrentRoom?.transform
            ? 1 + node.Children.Sum(Count)
            : 1;

    // The kinds of closed windows that are still in memory: a node that was destroyed counts as false.
    private IEnumerable<string> Held() =>
        windows
            .Select(static known => known.TryGetTarget(out var window) && !window ? window!.GetType().Name : null)
            .OfType<string>();

    private long Lowest(int gauge, int quarter) =>
        readings[(readings.Count * quarter / 4)..(readings.Count * (quarter + 1) / 4)].Min(reading => reading[gauge]);
}
