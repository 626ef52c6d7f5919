using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>Tabs, counted from 1, of which exactly one is on.</summary>
internal sealed class TabRow
{
    private readonly Toggle[] tabs;
    private int chosen;

    public TabRow(Action<int> choose, params GameObject[] nodes)
    {
        tabs = [.. nodes.Select(static node => node.Get<Toggle>()!)];
        foreach (var (index, tab) in tabs.Index())
            tab.Changed += _ =>
            {
                choose(index + 1);
                // The tab has switched itself. Whether the choice was taken decides which one is on.
                Show(chosen);
            };
    }

    public void Show(int number)
    {
        chosen = number;
        foreach (var (index, tab) in tabs.Index())
            tab.SetSilently(index + 1 == number);
    }
}
