using Bench;

// One line a figure: name, value, unit, and its target where it has one. Without a name everything is measured.
// "rest" sees home at rest in every room; numbers choose among them: "rest 1 6".
// "tour" goes through all scenes and windows; "scenes" and "windows" are its halves, and further words choose among them: "scenes
// season win".
// Measure on a quiet machine. Under "chrt" the runtime's workers outrank the game, and a long run can lock up.
// BENCH_PICTURES names a folder for a picture of each screen.
// A new bench is a row below, or one of InGame.Benches when it visits the game in its window. Its limit stands in Figure.
if (Settings.Read(args) is not { } settings)
    return 2;
using var screen = new VirtualScreen(settings.Window.Size);
(string Name, Action Run)[] benches =
[
    ("start", () => StartBench.Run(settings.Window)),
    ("consent", () => ConsentBench.Run(settings.Window)),
    .. InGame.Benches.Keys.Select(name => (name, (Action)(() => InGame.Run(name, args)))),
    ("still", () => StillBench.Run(settings.Window)),
    ("window", WindowBench.Run),
    ("server", ServerBench.Run),
    ("download", () => DownloadBench.Run(settings.Window)),
    ("net", NetworkBench.Run),
    ("table", TableBench.Run),
    ("hotel-rules", HotelRulesBench.Run),
];

// Without a name, "tour" measures the scenes and windows too.
var asked = settings.Words is [var first, ..]
    ? Array.FindAll(benches, bench => bench.Name == first)
    : Array.FindAll(benches, bench => bench.Name is not ("scenes" or "windows" or "rest"));
foreach (var bench in asked)
    bench.Run();
if (asked.Length > 0)
    return 0;
Console.Error.WriteLine($"There are: {string.Join(", ", benches.Select(bench => bench.Name))}.");
return 2;
