/*
 * Runs every developer command and option in one running game, with empty, odd and extreme inputs,
 * and collects what breaks. The main test starts the game at a place, then for each command runs
 * it, lets two frames pass, now and then checks that the save can be read, and returns to the
 * place. Errors from the log and exceptions go into one list, so a single run reports them all.
 * State is carried from command to command on purpose, which makes their order matter.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Desktop;
using Engine;
using Game.App;
using Game.Cards.Level;
using Game.Config;
using Game.Debug;
using Game.Frame;
using Game.Home;
using Game.Hotel;
using Game.UI;
using Sdk.Storage;

namespace Game.Tests.Debug;

/// <summary>One game takes all commands in a row, so each also meets what those before it have left.</summary>
public sealed class EveryCommandTests : IDisposable
{
    /// <summary>
    /// Seconds per frame. Settle thus passes 0.3 seconds, and Await gives up after 100 frames or 15
    /// seconds.
    /// </summary>
    private const float Frame = 0.15f;

    /// <summary>
    /// The empty pair must stay first: commands without input get only that one, and Run takes it
    /// as the sign to begin a tab's event.
    /// </summary>
    private static readonly (string First, string Second)[] Inputs =
    [
        ("", ""),
        ("2", "1"),
        ("<b>{0} ;/..", "x"),
        ("-1", "-7"),
        ("2147483647", "2147483647"),
    ];

    /// <summary>
    /// The first filling is the only one for actions that read no fields. The others include the
    /// ends of the int range and a text that looks like a path and a format.
    /// </summary>
    private static readonly (int Number, string Text)[] Fillings =
    [
        (0, ""),
        (2, UINameConst.Settings),
        (int.MinValue, "../{0}"),
        (int.MaxValue, "?"),
    ];

    // Where a small number means nothing.
    private static readonly Dictionary<string, (string, string)> Sensible = new()
    {
        ["Set item"] = ("3", "50003"),
        ["Add a card game's item"] = ("50003", "2"),
        ["Add a hotel item"] = ("601", "2"),
        ["Set a hotel booster"] = ("3", "605"),
        ["Start a hotel level"] = ("11005", "601"),
        ["Open level"] = ("20031", ""),
        ["Start an event"] = ("slot", "600"),
        ["End an event"] = ("slot", "60"),
        ["Clear a map's ticket"] = ("11", ""),
        ["Set the level of 70001"] = ("70001", "80005"),
    };

    // The tabs whose commands need their event.
    private static readonly Dictionary<string, string> Events = new()
    {
        ["Cooking contest"] = "cooking",
        ["Slot machine"] = "slot",
        ["Season"] = "season",
    };

    private readonly List<string> faults = [];
    /// <summary>
    /// Names the culprit in each fault, also for the log sink, so it is set before the command
    /// runs.
    /// </summary>
    private string doing = "the start";
    private int done;

    // These switches outlive a game.
    public void Dispose()
    {
        Log.LogsInfo = true;
        Log.IsEnabled = true;
        DebugCmdExecute.isFBFriendVersion = true;
        DebugCmdExecute.ShowDebugInfo = false;
    }

    /// <summary>
    /// The pattern is matched against names such as "Tab/Command (a, b)". The empty one takes
    /// everything, the second leaves out the Windows tab, and the third keeps only tabs that begin
    /// with Hotel, so options and the reload are not run there.
    /// </summary>
    [Theory]
    [InlineData(SceneType.Home, "")]
    [InlineData(SceneType.CardPass, "^(?!Windows/)")]
    [InlineData(SceneType.HotelGame, "^Hotel")]
    public void NothingTypedBreaksTheGameOrItsSave(SceneType place, string only)
    {
        // Set before the start, so that errors while starting are caught as well.
        Log.Sink = (level, text) =>
        {
            // This command lists the titles as an error.
            if (level == LogLevel.Error && !doing.Contains("Log a tab's titles", StringComparison.Ordinal))
                faults.Add($"{doing}: {text}");
        };
        Start(place);
        // The save that all other commands have made must load again, so the game restarts from it before it is cleared.
        (string Name, Action Act)[] all =
        [
            .. Commands(wiping: false),
            ("Loading the save", Reload),
            .. Options(),
            .. Commands(wiping: true),
        ];
        // The array is filled before the first command runs, so commands that appear during the
        // run are not included.
        foreach (var (name, act) in all.Where(each => Regex.IsMatch(each.Name, only)))
        {
            doing = name;
            try
            {
                act();
            }
            // A command may refuse a text by itself. The same exception out of a parser is a fault.
            catch (FormatException refusal) when (refusal.TargetSite?.DeclaringType?.Assembly == typeof(DebugCfg).Assembly)
            {
                // Goes straight on to the next command, without settling, counting or returning to
                // the place.
                continue;
            }
            catch (Exception error)
            {
                faults.Add($"{doing}: {error}");
            }
            // Gives delayed effects time to fail while their command is still the one named.
            Settle();
            // Reading the save takes longer than most commands.
            done++;
            // Checked after every twentieth command that was not refused, so the command at fault
            // may be any of the last twenty.
            if (done % 20 == 0 && !StorageManager.Instance.CanRead(StorageManager.Instance.ToJson()))
                faults.Add($"Up to {doing}: the save cannot be read");
            ReturnTo(place);
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// Of the Recorder tab only the first three commands are run. Wiping splits off "Clear the
    /// save", which has to come last.
    /// </summary>
    private static IEnumerable<(string, Action)> Commands(bool wiping) =>
        from tab in DebugModel.Instance.GetCfg()
        from command in tab.TitleStr == "Recorder" ? tab.Cfg.Take(3) : tab.Cfg
        where (command.Name == "Clear the save") == wiping
        from input in InputsOf(tab.TitleStr, command)
        select ($"{tab.TitleStr}/{command.Name} {input}", (Action)(() => Run(tab, command, input)));

    private static (string, string)[] InputsOf(string tab, DebugCfg command)
    {
        // An empty hint, or one that merely names a function key, means that the command reads
        // neither field.
        var takesNone =
            command.Hint.Length == 0
            || command.Hint.StartsWith("also F", StringComparison.Ordinal)
            || tab is "Windows" or "Recorder";
        if (takesNone)
            return Inputs[..1];
        return Sensible.TryGetValue(command.Name, out var sensible) ? [.. Inputs, sensible] : Inputs;
    }

    // The tab of an event begins with the event.
    private static void Run(DebugTabCfg tab, DebugCfg command, (string First, string Second) input)
    {
        // Holds once per tab, for its first command with the empty input, so the event is running
        // before the rest of the tab is tried.
        if (command == tab.Cfg[0] && input == Inputs[0] && Events.TryGetValue(tab.TitleStr, out var name))
            Begin(name);
        DebugModel.Run(command, input.First, input.Second);
    }

    private static void Begin(string eventName)
    {
        DebugModel.Run(DebugModel.Instance.Find("Start an event").Single(), eventName, "");
        Settle();
    }

    // Only a few actions read the fields.
    private static IEnumerable<(string, Action)> Options() =>
        from entry in DebugConsole.Options
        let action = entry.Member as MethodInfo
        where action is not null
        let reads = action.Name
            is nameof(DebugOptions.BuyShopId)
                or nameof(DebugOptions.AddSlotScore)
                or nameof(DebugOptions.EnterRoom)
        from filling in reads ? Fillings : Fillings[..1]
        select ($"Option {action.Name} {filling}", (Action)(() => RunOption(action, filling)));

    /// <summary>
    /// Fills all writable options first, as an action may read any of them. Numbers above zero
    /// switch the bools on, so 2 gives true and int.MinValue gives false.
    /// </summary>
    private static void RunOption(MethodInfo action, (int Number, string Text) filling)
    {
        var options = DebugOptions.Current;
        foreach (var field in DebugConsole.Options.Select(static entry => entry.Member).OfType<PropertyInfo>())
        {
            if (!field.CanWrite)
                continue;
            object value = field.GetValue(options) switch
            {
                int => filling.Number,
                bool => filling.Number > 0,
                _ => filling.Text,
            };
            field.SetValue(options, value);
        }
        // A delegate lets the action's own exception through. MethodInfo.Invoke would by default
        // wrap it in a TargetInvocationException, and a refusal would then count as a fault.
        action.CreateDelegate<Action>(options)();
    }

    private static void Reload()
    {
        // The amount of coins tells whether the save made by all the commands so far has really
        // come back.
        var coins = UserData.Instance.GetRes(ResourceId.Gold);
        DebugModel.CreateStorageSnapshot("all");
        DebugModel.ResetStorage("all");
        Settle();
        Await(SceneType.Home);
        // Await gives up silently, so the arrival has to be asserted. A failure here is caught by
        // the main loop and becomes a fault.
        Assert.True(IsAt(SceneType.Home));
        Assert.Equal(coins, UserData.Instance.GetRes(ResourceId.Gold));
    }

    /// <summary>
    /// The scene type alone is not enough: the place counts as reached only when its main window is
    /// open too.
    /// </summary>
    private static bool IsAt(SceneType place) =>
        SceneFsm.mInstance.GetCurrSceneType() == place && WindowOf(place) is { mIsOpen: true };

    private static UIWindow? WindowOf(SceneType place) =>
        place switch
        {
            SceneType.Home => UIMainGroupController.Instance,
            SceneType.CardPass => UIManager.Instance.GetOpenedWindowByPath(CardPassCtrl.Window),
            _ => ClientMgr.Instance.HotelGameUIController,
        };

    private static void Settle()
    {
        for (var frame = 0; frame < 2; frame++)
            Host.Frame(Frame);
    }

    /// <summary>
    /// Returns early once the place is reached, and without complaint when time runs out, so
    /// callers check IsAt themselves.
    /// </summary>
    private static void Await(SceneType place)
    {
        for (var frame = 0; frame < 100 && !IsAt(place); frame++)
            Host.Frame(Frame);
    }

    /// <summary>
    /// Replaces the running game by a new one with a prepared player who is past the beginning. The
    /// assertion ends the test, since no further command could be judged without the place.
    /// </summary>
    private void Start(SceneType place)
    {
        Host.Reset(1);
        GameProgram.Start(
            new GameOptions
            {
                EmptyStage = true,
                Debug = true,
                NoLessons = true,
                Meets = [],
                ReadsInStep = true,
                Server = new ServerChoice().Open(null, inStep: true),
            }
        );
        Settle();
        ReadyPlayers.Become(ReadyPlayers.Find("week2")!);
        GoTo(place);
        Assert.True(IsAt(place), $"After {doing} the game does not reach {place}.");
    }

    private static void GoTo(SceneType place)
    {
        // A level is opened from Home when no scene is running yet; otherwise it is opened from
        // wherever the game is.
        if (place == SceneType.Home || SceneFsm.mInstance.GetCurrSceneType() == SceneType.Non)
        {
            SceneFsm.mInstance.ChangeScene(SceneType.Home);
            Await(SceneType.Home);
        }
        if (place == SceneType.CardPass)
            LevelSamples.Open("20031");
        if (place == SceneType.HotelGame)
            Game.Hotel.HotelLevelStarter.Start(11005, []);
        Await(place);
    }

    /// <summary>
    /// Clears away what a command has left, in rising steps: close windows and panels, wait out a
    /// loading scene, go to the place, and as a last resort restart the game.
    /// </summary>
    private void ReturnTo(SceneType place)
    {
        // Works on a copy, because closing alters the stack. A window may already be gone through
        // the closing of another, hence the test of the window itself. The place's own window
        // stays open.
        foreach (var window in UIManager.Instance.Stack.Reverse().ToArray())
            if (window && window != WindowOf(place))
                window.CloseWindowWithinUIMgr();
        // A command may have switched this on, and texts would then show as keys in all that
        // follows.
        LocalizationManager.Instance.ShowsKeys = false;
        foreach (var panel in Root.Node.GetBelow<GuiPanel>().ToArray())
            panel.Node.Destroy();
        UIRoot.Instance.EffectRoot.TryFind("Capture")?.Destroy();
        if (SceneFsm.mInstance.GetCurrSceneType() is SceneType.Loading or SceneType.Login)
            Await(SceneType.Home);
        // After a wipe the player would be new in all later commands.
        if (Host.IsQuitting || !SetModel.Instance.FirstChangeName)
            Start(place);
        if (!IsAt(place))
            GoTo(place);
        // Reached when the scene change did not succeed in time; only a new game helps then.
        if (!IsAt(place))
            Start(place);
    }
}
