using Engine;
using Engine.UI;
using Game.Config;
using Game.Debug;
using Game.UI;

namespace Game.Tests.UI;

/// <summary>Opens every window there is: no node, sprite, clip, sound or text may be missing.</summary>
public sealed class WindowContentTests : Scene
{
    [Fact]
    public void EveryWindowOpensCompleteWithAndWithoutData()
    {
        Host.Step(0.1f);
        var faults = new List<string>();
        foreach (var path in WindowSamples.Paths.ToArray())
        {
            Look(path, static path => UIManager.Instance.OpenWindow(path));
            Look(path, WindowSamples.Open);
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        void Look(string path, Action<string> open)
        {
            Lines.Clear();
            open(path);
            Host.Step(0.5f);
            if (UIManager.Instance.GetOpenedWindowByPath(path) is { } window)
                faults.AddRange(from label in window.Node.GetBelow<Label>()
                                where label.Key.StartsWith("UI_", StringComparison.Ordinal) && !LocaleConfigManager.Instance.Has(label.Key, "en")
                                select $"{path}: there is no text '{label.Key}'");
            UIManager.Instance.ClearAllWindows();
            Host.Step(0.5f);
            faults.AddRange(Lines.Select(line => $"{path}: {line}"));
        }
    }

    [Fact]
    public void EveryWindowHasTheSameFinish()
    {
        Host.Step(0.1f);
        var faults = new List<string>();
        foreach (var path in WindowSamples.Paths.ToArray())
        {
            WindowSamples.Open(path);
            Host.Step(1);
            faults.AddRange(WindowFinish.FaultsOf(UIRoot.Instance.mRoot));
            UIManager.Instance.ClearAllWindows();
            Host.Step(0.5f);
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    [Fact]
    public void EveryOtherTreeOfTheInterfaceLoads()
    {
        foreach (var path in Resources.FilesIn("UI").Where(static file => file.EndsWith(".xml", StringComparison.Ordinal)))
            GameObject.Instantiate(Resources.Load<GameObject>(path[..^4])!);
        Host.Step(0.1f);
        Assert.Empty(Lines);
    }
}
