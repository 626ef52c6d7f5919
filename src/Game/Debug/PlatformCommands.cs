/*
 * Builds two tabs of the developer menu: one whose commands try out platform features, and one
 * that shows the calls PlatformRecorder has collected. Each command is a DebugCfg with a title and
 * a handler that receives the texts of the menu's two input fields. The recorder's entries are
 * made from the calls present when Recorder runs, so later calls need a new list. Capture and
 * Short are helpers for the picture command and for the entries' titles.
 */
using Engine;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.UI;
using Sdk.Plugins;
using static Game.Frame.DebugCfg;

namespace Game.Debug;

/// <summary>The tabs on which the platform layer is tried out and its recorder is read.</summary>
internal static class PlatformCommands
{
    /// <summary>
    /// The limit is applied after the calls are reversed, so the newest are kept: of 100 calls, the
    /// tab shows the 100th down to the 41st.
    /// </summary>
    private const int ShownCalls = 60;

    /// <summary>
    /// A number in brackets in a title is what an empty field stands for, and it is repeated as an
    /// argument of Number, so change both together: smoothing shows 1 to 8 (4) and passes 4, 1, 8.
    /// An unknown tab name throws a FormatException, while an empty one means Common.
    /// </summary>
    public static IEnumerable<DebugCfg> Platform() =>
        [
            // The name, then what it does.
            new("Vibrate\nkind 0 to 6 (a plain one)", static (kind, _) =>
            {
                // Reuses the component on the root node, so repeated clicks do not pile up copies.
                // An empty field gives the plain vibration; otherwise the number picks the kind.
                var demo = Root.Node.GetOrAdd<HapticsDemo>();
                if (kind.Length == 0)
                    demo.OnClickVibrate();
                else
                    demo.OnClickHaptics((HapticTypes)Number(kind, most: (int)HapticTypes.Heavy));
            }),
            Closes("Blur the room\n1 on, 0 off (1)", static (on, _) => QZ7Utils.EnableBlur(Number(on, 1) > 0)),
            Closes("Capture the room\nseconds of moving picture (0)", static (seconds, _) =>
                Capture(Number(seconds, 0, most: 60))
            ),
            new("Smooth the captures\nsamples, 1 to 8 (4)", static (samples, _) =>
                DebugCmdExecute.SetRenderTextureAntiAliasing(Number(samples, 4, 1, 8))
            ),
            new("Log a tab's titles\ntab (Common)", static (tab, _) =>
                DebugModel.OutputDebugCfgNameList(
                    DebugModel.Instance.GetCfg().Find(each => each.TitleStr == (tab.Length > 0 ? tab : "Common"))?.Cfg
                        ?? throw new FormatException($"There is no tab '{tab}'.")
                )
            ),
            Closes("Inspector\nalso F2", static (_, _) => InGameMemInspector.On = !InGameMemInspector.On),
            Closes("Options\nalso F4", static (_, _) => DebugConsole.Switch()),
            Closes("Inspector with frame rate", static (_, _) => new GameObject(nameof(ProfilePanel)).Add<ProfilePanel>()),
            Closes("Move the camera", static (_, _) => UIManager.Instance.OpenWindow(UINameConst.UICameraDebug)),
            Closes("Small command panel", static (_, _) => UIManager.Instance.OpenWindow(UIDebugPanelController.Path)),
            new("Fetch a friend's picture\nsee the log", static (_, _) => new GameObject(nameof(TestFB)).Add<TestFB>()),
            new("Call a delegate\ndynamically; see the log", static (_, _) => Root.Node.GetOrAdd<TestDelegate>().Test()),
            new("Wait\n10 seconds, unseen for 5", static (_, _) => WaitingManager.Instance.OpenWindow(10, 5)),
            new("Send a test statistic\ntwo texts; see Recorder", static (first, second) =>
                HotelBI.Instance.SendGameEvent(
                    Protocol.BiEventQuillane.Types.GameEventType.GameEventFteLoginTapFacebook,
                    first,
                    second
                )
            ),
            new("GetConfig\nthe oldest version that the server supports", static (_, _) =>
                DebugOptions.Current.APIManagerGetCofig()
            ),
            new("Switch the upgrades' test mode", static (_, _) =>
            {
                // The new state is worked out once, so the stored flag and the message shown
                // cannot disagree.
                var isOn = !DebugModel.Instance.IsOnUpgradeDebug;
                DebugModel.Instance.IsOnUpgradeDebug = isOn;
                CommonUtils.Tell(isOn ? "Open upgradeDebug" : "Cancel upgradeDebug");
            }),
            new("Name the second field\nsee the log", static (_, _) =>
                Log.Error(
                    DebugModel.Window?.InputText2.Node is { } field
                        ? $"{field.Name} {field.Parent?.Name}"
                        : throw new FormatException("The menu is not open.")
                )
            ),
        ];

    /// <summary>The latest call first; a click copies it.</summary>
    public static IEnumerable<DebugCfg> Recorder() =>
        [
            // The name, then what it does.
            new("Log the recorder", static (_, _) => Log.Info(string.Join('\n', PlatformRecorder.Instance.Calls))),
            new("Clear the recorder", static (_, _) => PlatformRecorder.Instance.Clear()),
            .. PlatformRecorder
                .Instance.Calls.Reverse()
                .Take(ShownCalls)
                .Select(static call => new DebugCfg(
                    $"{call.Service}: {call.Name}\n{call.At:HH:mm:ss} {Short(call.Details)}",
                    (_, _) => KorvelNativeBridge.Copy(call.ToString())
                )),
        ];

    /// <summary>
    /// Keeps a title's second line short. Up to 48 characters stay whole; from 49 on, the first 47
    /// and an ellipsis remain, which is 48 again.
    /// </summary>
    private static string Short(string details) => details.Length > 48 ? details[..47] + "…" : details;

    // A click removes the picture.
    private static void Capture(int seconds)
    {
        // The picture takes 0.4 of the canvas in each direction, and its frame is 16 units larger
        // both ways to leave a border.
        var size = Screen.Canvas * 0.4f;
        var frame = new GameObject("Capture", UIRoot.Instance.EffectRoot) { Size = size + new Vector2(16) };
        frame.Add<Image>();
        var picture = new GameObject("Picture", frame) { Size = size }.Add<Image>();
        // Zero seconds selects SceneRenderer2 for a still, and anything above selects
        // SceneRenderer for a moving picture. Both draw the main camera's view into the same
        // Image.
        var renderer =
            seconds > 0
                ? new SceneRenderer(frame.Name, CameraManager.MainCamera, picture)
                : new SceneRenderer2(frame.Name, CameraManager.MainCamera, picture);
        renderer.Render(seconds);
        // The frame itself is the button. The renderer is released before the frame is destroyed,
        // because the Image it was given is a child of that frame.
        frame.Add<Button>().Clicked += () =>
        {
            renderer.Dispose();
            frame.Destroy();
        };
    }
}
