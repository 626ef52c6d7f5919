using Engine;
using Engine.UI;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Home;
using Game.UI;

namespace Game.Startup;

/// <summary>
/// What must be ready before the player comes home, in order: each step may use what those above it loaded. They run again
/// after another save replaced this one, so each must be repeatable.
/// </summary>
public static class StartupSteps
{
    /// <summary>One step. Files are read beside the frames; models are made between two of them.</summary>
    public sealed record Step(string Name, Action Run, bool Aside = false);

    public static IReadOnlyList<Step> All { get; } =
    [
        .. ConfigFiles.AtStart.Select(static file => new Step(file.ResourcePath ?? "", () => file.InitConfig(), Aside: true)),
        new("texts", static () => LocaleConfigManager.Instance.InitConfigs(), Aside: true),
        new("levels", static () => CardPassModle.Instance.InitConfigPre(static path => Resources.Has<string>(path) ? Resources.Load<string>(path) : null), Aside: true),
        new("labels", Label.TranslateAll),
        new("map", static () => CardPassMapModle.Instance.Init()),
        new("wallet", static () => SolitaireClientManager.Instance.InitConfigPre()),
        new("stars", HomeCurrency.Init),
        new("harvest", static () => HavrestMgr.Instance.Init()),
        new("curtains", static () => CommonCutSceneCtrl.Instance.Init()),
    ];

    /// <summary>Runs a step; one that fails is logged and the game goes on without it.</summary>
    public static void Run(Step step)
    {
        try { step.Run(); }
        catch (Exception error) { Log.Error($"Start-up step '{step.Name}'", error); }
    }
}
