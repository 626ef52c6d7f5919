using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Platform;
using Engine.UI;

namespace Bench;

/// <summary>A screen as full as a card level at its liveliest: how long its frames take, and what they leave behind.</summary>
public static class LevelBench
{
    public static void Run()
    {
        Host.Reset(1);
        using var window = Window.TryOpen(new WindowOptions { Title = "Bench" }, out var problem);
        if (window is null)
        {
            Console.Error.WriteLine(problem);
            return;
        }
        var labels = Build();
        var times = new List<double>();
        for (var frame = 0; frame < 900; frame++)
        {
            labels[frame % labels.Count].Text = Texts[frame % Texts.Length];
            var start = Stopwatch.GetTimestamp();
            window.Frame(wait: false);
            if (frame >= 300) times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Figure.Print("frame.level.median", Figure.Median(times), "ms");
        Figure.Print("frame.level.p95", Figure.Share(times, 0.95), "ms");

        foreach (var node in Root.Node.Children.ToArray()) Quieten(node);
        Host.Step(3);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 100; frame++) { Root.Changed(); window.Frame(wait: false); }
        Figure.Print("frame.level.alloc", (GC.GetAllocatedBytesForCurrentThread() - before) / 100.0, "B");
        if (Environment.GetEnvironmentVariable("BENCH_PICTURE") is { } file) window.Save(file);
    }

    private static readonly string[] Texts = [.. Enumerable.Range(0, 997).Select(static number => $"{number * 1013:N0}")];

    private static List<Label> Build()
    {
        Add("backgrounds/table-beach", Vector2.Zero).KeepShape = false;
        for (var i = 0; i < 60; i++)
        {
            var card = Add("cards/front", new(-550 + i % 12 * 100, 250 - i / 12 * 90));
            card.Node.Rotation = i * 7 % 40 - 20;
            var rank = new GameObject("Rank", card.Node) { Size = new(60, 60) }.Add<Label>();
            (rank.Text, rank.Color) = ((i % 9 + 2).ToString(), new Color(204, 56, 67));
            card.Node.RotateTo(card.Node.Rotation + 15, 1 + i % 5 * 0.2f).SetLoops(-1, true);
        }
        var coins = new GameObject("Coins").Add<Particles>();
        coins.Sprites = [Resources.Load<Sprite>("icons/coin")!];
        (coins.Rate, coins.Life, coins.Area) = (200, new(1, 1), new(1000, 500));
        var labels = new List<Label>();
        for (var i = 0; i < 30; i++)
        {
            var label = new GameObject("Label") { Anchored = new(-600 + i % 15 * 85, i < 15 ? 345 : -345), Size = new(80, 40) }.Add<Label>();
            (label.Style, label.Text) = ("number", Texts[i]);
            labels.Add(label);
        }
        return labels;
    }

    private static Image Add(string sprite, Vector2 place)
    {
        var image = new GameObject(sprite) { Anchored = place }.Add<Image>();
        image.Show(sprite);
        image.SetNativeSize();
        return image;
    }

    private static void Quieten(GameObject node)
    {
        node.KillTweens();
        if (node.Get<Particles>() is { } particles) particles.Rate = 0;
    }
}
