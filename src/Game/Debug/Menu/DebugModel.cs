using Engine;
using Game.Events.Cooking;
using Game.Events.Slot;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.Debug;

/// <summary>The tabs of the developer menu, made of the commands that the features bring.</summary>
public sealed partial class DebugModel : Manager<DebugModel>
{
    /// <summary>Makes an open menu show a tab anew, given its index, or else all tabs.</summary>
    public const string REFRESH_UI = "DebugModelRefreshUI";

    private const string Snapshots = "Snapshots";

    // What the features bring beyond the first tabs stands on these, by the topic that they name. Another topic gets a tab of its
    // own.
    private static readonly (string Tab, string[] Topics)[] FurtherTabs =
    [
        ("Levels", ["Common", "Levels"]),
        ("Rooms, lessons", ["Home", "Lessons"]),
        ("Hotel levels", ["Hotel"]),
        ("Store, adverts", ["Store", "Offers", "Ads", "News"]),
        ("Events, gifts", ["Events", "Piggy bank", "Cooking", "Slot machine", "Season", "Branch map", "Sign-in"]),
        ("People", ["Player groups", "Post cards", "Profile", "Account, mail"]),
        (Snapshots, [Snapshots]),
        ("Windows", ["Windows"]),
        ("Platform", ["Platform", "Downloads"]),
        ("Recorder", ["Recorder"]),
    ];

    /// <summary>Hides the menu's button and all readouts.</summary>
    public bool CloseDebug { get; set; }

    /// <summary>Hides the readouts of frame rate and network.</summary>
    public bool CloseFPS { get; set; } = true;

    /// <summary>The tab to show anew when a snapshot was taken or deleted.</summary>
    public int m_storageCfgIndex => Math.Max(GetCfg().FindIndex(static tab => tab.TitleStr == Snapshots), 0);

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

    // Each has its own order.
    private (string Title, Func<List<DebugCfg>> Make)[] FirstTabs =>
        [
            ("Hotel", GetHotelCfgs),
            ("Common", GetCommonCfg),
            ("Home", GetHomeCfgs),
            ("Player groups", GetHotelUserGroupCfgs),
            ("Store events", GetShopCfgs),
            ("Piggy bank", GetPiggyBankCfg),
            ("Cooking contest", CookingModel.GetDebugCfg),
            ("Slot machine", SlotActivityModel.GetDebugCfg),
            ("Season", GetSeasonMapCfg),
            ("Branch map", GetMapEctypeCfg),
            ("30-day sign-in", GetHotelDay30Cfgs),
            ("Post cards", GetPostcardCfgs),
            ("Portrait, name", GetUserProfileCfgs),
            ("Event centre", Events.Activity.Model.GetDebugCfg),
        ];

    /// <summary>All tabs, made anew: titles may tell the state of the game.</summary>
    public List<DebugTabCfg> GetCfg()
    {
        if (!GameOptions.Current.Debug)
            return [];
        List<DebugTabCfg> tabs = [.. FirstTabs.Select(static (tab, index) => new DebugTabCfg(tab.Title, tab.Make(), index))];
        var placed = tabs.SelectMany(static tab => tab.Cfg).Select(static command => command.Name).ToHashSet();
        var plugs = Sockets.Instance.DebugCommands;
        var known = FurtherTabs.SelectMany(static tab => tab.Topics);
        var others = plugs.Select(static plug => plug.Tab).Except(known).Select(static topic => (topic, new[] { topic }));
        foreach (var (title, topics) in FurtherTabs.Concat(others))
        {
            // A snapshot may have the name of a command.
            var rest = topics
                .SelectMany(topic => plugs.Where(plug => plug.Tab == topic))
                .SelectMany(static plug => plug.Make())
                .Where(command => command is DebugCfgStorage || !placed.Contains(command.Name))
                .ToList();
            if (rest.Count > 0)
                tabs.Add(new(title, rest, tabs.Count));
        }
        return tabs;
    }

    /// <summary>
    /// The commands of this title, or of this first line of it, with or without "Tab/" before. One that stands on several tabs counts
    /// once.
    /// </summary>
    public List<DebugCfg> Find(string title)
    {
        var found =
            from tab in GetCfg()
            from command in tab.Cfg
            where title == command.TitleStr || title == command.Name || title == $"{tab.TitleStr}/{command.Name}"
            select command;
        return [.. found.DistinctBy(static command => (command.TitleStr, command.ClickCallBack.Method))];
    }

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

    /// <summary>Logs the titles as they would be written in code, at the level of errors.</summary>
    public static void OutputDebugCfgNameList(IEnumerable<DebugCfg> commands) =>
        Log.Error(
            "All entries of a list: \n"
                + string.Concat(commands.Select(static command => $"\"{command.TitleStr.ReplaceLineEndings("\\n")}\",\n"))
        );
}
