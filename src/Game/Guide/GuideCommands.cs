using Game.Frame;
using Game.Home;

namespace Game.Guide;

/// <summary>The lessons in the developer menu.</summary>
internal static class GuideCommands
{
    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    public static IEnumerable<DebugCfg> All() =>
    [
        new("Learn all lessons", static (_, _) => LearnAll()),
        new("Forget lessons\nname or id; none: all", static (name, _) => Array.ForEach(name.Length > 0 ? [Named(name)] : Enum.GetValues<QZ7GameGuideType>(), Guides.ClearGuide)),
        new("Show lesson\nname or id", static (name, _) => Guides.OpenGameGuideWindow(Named(name))) { ClosesMenu = true },
    ];

    public static void LearnAll()
    {
        foreach (var guide in Enum.GetValues<QZ7GameGuideType>()) Guides.SetState(guide, QZ7GuideState.Over);
        Guides.CloseGameGuideWindow();
    }

    public static void ShowSample()
    {
        UIMainGroupController.Show();
        Guides.OpenGameGuideWindow(QZ7GameGuideType.CardPass);
    }

    private static QZ7GameGuideType Named(string name) => Enum.TryParse<QZ7GameGuideType>(name, true, out var guide) && Guides.GetGuideConfig(guide) is not null
        ? guide : throw new FormatException($"There is no lesson '{name}'.");
}
