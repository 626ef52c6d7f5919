using Engine;
using Engine.Drawing;
using Game.Debug;
using Game.Frame;
using Game.UI;
using SkiaSharp;

namespace Play;

/// <summary>
/// Where the monkey has been, and the warnings that it met. Each new window is drawn once; else only now and then a frame is.
/// </summary>
internal sealed class Travels
{
    private const int PictureEvery = 5000;
    private const int FramesToOpen = 6;

    private readonly SortedDictionary<string, int> visits = new(StringComparer.Ordinal);
    private readonly Dictionary<string, string> warnings = [];
    private List<string> open = [];
    private int untilPicture = PictureEvery;

    /// <summary>A window was opened.</summary>
    public event Action<UIWindow>? Met;

    public static string Where => string.Join(", ", Places());

    /// <summary>Called after each frame; returns the windows and the scene when they have changed.</summary>
    public string? Look()
    {
        untilPicture--;
        if (untilPicture == 0)
            Draw();
        var now = Places();
        if (now.SequenceEqual(open))
            return null;
        foreach (var place in now.Except(open))
        {
            if (!visits.ContainsKey(place))
                untilPicture = FramesToOpen;
            visits[place] = visits.GetValueOrDefault(place) + 1;
            if (UIManager.Instance.GetOpenedWindowByPath(place) is { } window)
                Met?.Invoke(window);
        }
        open = now;
        return string.Join(", ", now.Select(static place => place[(place.LastIndexOf('/') + 1)..]));
    }

    public void Warn(string text, string after)
    {
        lock (warnings)
            warnings.TryAdd(text, after.Trim());
    }

    public string Report()
    {
        var all = Enum.GetValues<SceneType>()
            .Where(static scene => scene != SceneType.Non)
            .Select(static scene => $"scene:{scene}")
            .Concat(WindowSamples.Paths);
        return $"Met: {string.Join(' ', visits.Select(static place => $"{place.Key}*{place.Value}"))}\nNever met: {string.Join(' ', all.Except(visits.Keys).Order(StringComparer.Ordinal))}"
            + string.Concat(warnings.Select(static warning => $"\nWarned: {warning.Key} (after {warning.Value})"));
    }

    private static List<string> Places() =>
        [
            $"scene:{SceneFsm.mInstance.GetCurrSceneType()}",
            .. UIManager.Instance.Shown.Select(static window => window.WindowName),
        ];

    private void Draw()
    {
        untilPicture = PictureEvery;
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Size.X, (int)Screen.Size.Y));
        // All the game's own drawing code runs; filling pixels is the slow part.
        surface.Canvas.ClipRect(SKRect.Create(Screen.Size.X / 2, Screen.Size.Y / 2, 16, 16));
        Renderer.Draw(surface.Canvas);
    }
}
