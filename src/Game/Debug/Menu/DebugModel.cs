using Engine;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.Debug;

/// <summary>Gathers the commands that the features bring into the tabs of the developer menu.</summary>
public sealed partial class DebugModel : Manager<DebugModel>
{
    /// <summary>Makes an open menu show a tab anew, given its index, or else all tabs.</summary>
    public const string REFRESH_UI = "DebugModelRefreshUI";

    private const string Common = "Common";
    private const string PiggyBank = "Piggy bank";
    private const string News = "News";
    private const string Snapshots = "Snapshots";

    // A tab is there once a feature brings commands for it. Those of other names follow in the order of plugging.
    private static readonly string[] TabOrder =
    [
        "Hotel",
        Common,
        "Home",
        "Levels",
        "Lessons",
        "Sign-in",
        "Store",
        "Offers",
        "Ads",
        "Player groups",
        "Events",
        PiggyBank,
        "Cooking",
        "Slot machine",
        "Season",
        "Branch map",
        "Post cards",
        "Profile",
        "Account, mail",
        "Downloads",
        News,
        Snapshots,
        "Windows",
        "Platform",
        "Recorder",
    ];

    /// <summary>Hides the menu's button and all readouts.</summary>
    public bool CloseDebug { get; set; }

    /// <summary>Hides the readouts of frame rate and network.</summary>
    public bool CloseFPS { get; set; } = true;

    /// <summary>The tab to show anew when a snapshot was taken or deleted.</summary>
    public int m_storageCfgIndex => Math.Max(Tabs.IndexOf(Snapshots), 0);

    public static void CloseGameGuide() => Hotel.HotelGameGuideManager.Instance.SwitchOff();

    public static void CloseWorldGuide() => Hotel.HotelWorldGuideManager.Instance.SwitchOff();

    /// <summary>The menu, while there is one.</summary>
    public static DebugUiController? Window => UIManager.Instance.GetUIWindow<DebugUiController>(DebugUiController.Path);

    /// <summary>Commands need the tables, and the models that are made of them.</summary>
    public static bool IsPastLoading
    {
        get
        {
            // With these options the game begins without its loading screen.
            if (GameOptions.Current.EmptyStage || GameOptions.Current.Level.Length > 0)
                return true;
            var scenes = SceneFsm.mInstance;
            return scenes.ClientInited && scenes.GetCurrSceneType() is not (SceneType.Loading or SceneType.Login);
        }
    }

    private static List<string> Tabs
    {
        get
        {
            var plugged = Sockets.Instance.DebugCommands.Select(static plug => plug.Tab).ToArray();
            return GameOptions.Current.Debug ? [.. TabOrder.Intersect(plugged).Union(plugged)] : [];
        }
    }

    /// <summary>All tabs, made anew: titles may tell the state of the game.</summary>
    public List<DebugTabCfg> GetCfg() => [.. Tabs.Select(static (tab, index) => new DebugTabCfg(tab, CommandsOf(tab), index))];

    /// <summary>The commands of this title, or of this first line of it, with or without "Tab/" before.</summary>
    public List<DebugCfg> Find(string title) =>
        [
            .. from tab in GetCfg()
            from command in tab.Cfg
            where title == command.TitleStr || title == command.Name || title == $"{tab.TitleStr}/{command.Name}"
            select command,
        ];

    /// <exception cref="FormatException">The command cannot use what was typed.</exception>
    public static void Run(DebugCfg command, string first, string second)
    {
        if (command.NeedsHome && !SceneFsm.mInstance.IsAtHome && SceneFsm.mInstance.GetCurrSceneType() != SceneType.Non)
            throw new FormatException("This works at home only.");
        command.ClickCallBack(first, second);
        if (command.ClosesMenu)
            Window?.CloseWindowWithinUIMgr();
    }

    /// <summary>The same for a window, with the sentence to show there; false when the command has refused.</summary>
    public static bool TryRun(DebugCfg command, string first, string second, out string answer)
    {
        try
        {
            Run(command, first, second);
            answer = $"Done: {command.Name}";
            return true;
        }
        catch (FormatException refusal)
        {
            answer = refusal.Message;
            return false;
        }
    }

    /// <summary>Logs the titles as they would be written in code.</summary>
    public static void OutputDebugCfgNameList(IEnumerable<DebugCfg> commands) =>
        Log.Info(
            "All that the list holds: \n"
                + string.Concat(commands.Select(static command => $"\"{command.TitleStr.ReplaceLineEndings("\\n")}\",\n"))
        );

    private static List<DebugCfg> CommandsOf(string tab) =>
        [.. Sockets.Instance.DebugCommands.Where(plug => plug.Tab == tab).SelectMany(static plug => plug.Make())];
}
