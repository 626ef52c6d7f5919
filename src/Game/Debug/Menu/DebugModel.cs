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

    // The commands of daily use, by the first lines of their titles.
    private static readonly string[] CommonNames =
    [
        "Hide or show the tools",
        "Show or hide FPS",
        "Set coins",
        "Set item",
        "Clear the save",
        "Show text keys",
    ];

    /// <summary>Hides the menu's button and all readouts.</summary>
    public bool CloseDebug { get; set; }

    /// <summary>Hides the readouts of frame rate and network.</summary>
    public bool CloseFPS { get; set; } = true;

    public bool IsOnUpgradeDebug { get; set; }

    /// <summary>The tabs as they were at the first <see cref="Init"/>; the menu shows those of <see cref="GetCfg"/>.</summary>
    public List<DebugTabCfg>? Cfg { get; private set; }

    /// <summary>Commands that were not put into a group yet.</summary>
    public List<DebugCfg> NewDebugCfgList { get; } = [];

    /// <summary>The groups, for scripts and partners: the menu itself has only tabs.</summary>
    public Dictionary<DebugTabEnum, List<DebugCfg>> NewDebugConfig { get; } = [];

    /// <summary>The tab to show anew when a snapshot was taken or deleted.</summary>
    public int m_storageCfgIndex => Math.Max(Tabs.IndexOf(Snapshots), 0);

    public static void CloseGameGuide() => Hotel.HotelGameGuideManager.Instance.SwitchOff();

    public static void CloseWorldGuide() => Hotel.HotelWorldGuideManager.Instance.SwitchOff();

    public static void CloseGuide()
    {
        CloseGameGuide();
        CloseWorldGuide();
    }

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

    public void Init()
    {
        if (Cfg is not null)
            return;
        InitDebugConfig();
        Cfg = GetCfg();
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

    /// <summary>Sorts the commands of the general tabs into those of daily use and the rest.</summary>
    public void InitDebugConfig()
    {
        foreach (var tab in (string[])[Common, News, PiggyBank, Snapshots])
            AddDebugConfgList(CommandsOf(tab));
        Group(
            DebugTabEnum.Common,
            [.. CommonNames.Select(name => NewDebugCfgList.Find(command => command.Name == name)?.TitleStr ?? name)]
        );
        if (NewDebugCfgList.Count > 0)
            Group(DebugTabEnum.NotGroup, [.. NewDebugCfgList.Select(static command => command.TitleStr)]);
    }

    public void AddDebugConfgList(IEnumerable<DebugCfg> commands) => NewDebugCfgList.AddRange(commands);

    /// <summary>Moves the first waiting command of this title into a group that exists.</summary>
    public void AddOneConfig(DebugTabEnum tab, string title)
    {
        var index = NewDebugCfgList.FindIndex(command => command.TitleStr == title);
        if (index < 0)
            return;
        NewDebugConfig[tab].Add(NewDebugCfgList[index]);
        NewDebugCfgList.RemoveAt(index);
    }

    /// <summary>Logs the titles as they would be written in code.</summary>
    public static void OutputDebugCfgNameList(IEnumerable<DebugCfg> commands) =>
        Log.Info(
            "All that the list holds: \n"
                + string.Concat(commands.Select(static command => $"\"{command.TitleStr.ReplaceLineEndings("\\n")}\",\n"))
        );

    private static List<DebugCfg> CommandsOf(string tab) =>
        [.. Sockets.Instance.DebugCommands.Where(plug => plug.Tab == tab).SelectMany(static plug => plug.Make())];

    private void Group(DebugTabEnum group, string[] titles)
    {
        NewDebugConfig[group] = [];
        foreach (var title in titles)
            AddOneConfig(group, title);
    }
}
