/*
 * Builds the lists of commands that DebugFeature plugs into the developer menu under "Common",
 * "Ads", "Levels" and "Windows". Each entry joins a caption, whose second line is a hint, with a
 * callback that gets the menu's inputs. The work itself is done elsewhere, in DebugCmdExecute,
 * LevelSamples, WindowSamples and the managers; only small steps that entries share stand here.
 */
using Engine;
using Game.Config;
using Game.Frame;
using Protocol;
using Sdk.Network;
using static Game.Frame.DebugCfg;

namespace Game.Debug;

/// <summary>The commands that belong to no feature: the tools' own switches, sample levels and sample windows.</summary>
internal static class DebugCommands
{
    private static DebugModel Model => DebugModel.Instance;

    public static IEnumerable<DebugCfg> Common() =>
        [
            new("Show or hide FPS\nalso F3", static (_, _) => Model.CloseFPS = !Model.CloseFPS),
            new("Hide or show the tools\nF1 still opens this menu", static (_, _) => Model.CloseDebug = !Model.CloseDebug),
            new("Show text keys\nuntil the game's next start", static (_, _) =>
            {
                LocalizationManager.Instance.ForceShowKey();
                SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Login);
            }),
            new("Frame rate by the device\n60, or 30 on a weak one", static (_, _) =>
                Root.Node.GetBelow<Sdk.Core.QualityManager>().ForEach(static each => each.MatchQuality())
            ),
            new("Turn the log off", static (_, _) => SwitchLog(false)),
            new("Turn the log on", static (_, _) => SwitchLog(true)),
            new("Clear the save", static (_, _) =>
            {
                // The game's own server has the save too, and would return it at the next sign-in.
                if (APIManager.Instance.Link is { IsInside: true })
                    APIManager.Instance.Send<CDeleteAccount, SDeleteAccount>(
                        new() { Confirm = true },
                        static _ => Clear(),
                        static (_, _, _) => Clear()
                    );
                else
                    Clear();

                // Serves as both the success and the failure callback of the request, so the local
                // save is cleared even when the server refuses. Without an inside link it runs at
                // once.
                static void Clear()
                {
                    DebugCmdExecute.ClearStorage();
                    AccountManager.Instance.Clear();
                }
            }),
        ];

    public static IEnumerable<DebugCfg> Adverts() =>
        [
            Closes("Play a video past the gate", static (_, _) => DebugCmdExecute.TryShowRewardedVideo()),
            Closes("Play an interstitial past the gate", static (_, _) => DebugCmdExecute.TryShowInterstitial()),
        ];

    /// <summary>
    /// The samples come from LevelSamples.Names, so a new name there gets its button without a
    /// change here. Their names and typed text go through the same OpenLevel.
    /// </summary>
    public static IEnumerable<DebugCfg> Levels() =>
        [
            Closes("Open level\nid, as 20031, or a layout file", static (level, _) => OpenLevel(level.Trim())),
            Closes("Bot plays well\nthe open level", static (_, _) => LevelBot.Start("well")),
            Closes("Bot plays badly\nthe open level", static (_, _) => LevelBot.Start("badly")),
            Closes("Show or hide two ropes", static (_, _) => TestRope.Switch()),
            .. LevelSamples.Names.Select(static name => Closes($"Sample: {name}", (_, _) => OpenLevel(name))),
        ];

    /// <summary>
    /// Splits each path into a caption of name and folder: "Debug/TestRoom" gives "TestRoom" above
    /// "Debug". The query is lazy and runs anew whenever the result is enumerated.
    /// </summary>
    public static IEnumerable<DebugCfg> Windows() =>
        from sample in WindowSamples.All.Append("Debug/TestRoom")
        where sample != DebugUiController.Path
        let name = Path.GetFileName(sample)
        let folder = sample[..^name.Length].TrimEnd('/')
        orderby name
        select Closes($"{name}\n{folder}", (_, _) => WindowSamples.Open(sample));

    /// <summary>
    /// Both flags change together, so turning the log on also turns on its information lines,
    /// whatever they were before.
    /// </summary>
    private static void SwitchLog(bool isOn)
    {
        Engine.Log.IsEnabled = isOn;
        Engine.Log.LogsInfo = isOn;
    }

    private static void OpenLevel(string name)
    {
        // An unknown name is reported by an exception, because a command returns nothing.
        // DebugConsole uses the same exception type for a refusal with a readable message.
        if (!LevelSamples.Open(name))
            throw new FormatException($"There is no level '{name}'.");
    }
}
