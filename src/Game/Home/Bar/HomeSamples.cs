using Game.Frame;
using Game.Homecoming;

namespace Game.Home;

/// <summary>The home bar of a player for whom everything is open.</summary>
public static class HomeSamples
{
    public static void FullBar()
    {
        if (UIMainGroupController.Show() is not { } bar)
            return;
        foreach (var column in Enum.GetValues<HomeColumn>())
            SampleButtons.Fill(column, bar.ParentOf(column));
        bar.ArrangeButtons();
        bar.SetLevelRushIcon(true, "icons/trophy");
        bar.InitDisplayAllEntry();
    }
}
