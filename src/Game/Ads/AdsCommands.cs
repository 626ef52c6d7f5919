/*
 * Puts readouts and two groups of commands for adverts, segments and related services into the
 * developer menu. Plug registers them; the arrays of commands are built by Adverts, Services and
 * Segments when the menu asks for them. The commands act on the live gate, segment model, saved
 * counts and advert network, so their effects last beyond the menu. Opens and Tells adapt simple
 * functions to the menu's form, and Tells also shows the text that comes back.
 */
using System.Reflection;
using Engine;
using Engine.Data;
using Game.Config.General;
using Game.Frame;
using Game.UI;
using Sdk.Plugins;
using Sdk.Storage;
using static Game.Frame.DebugCfg;
using UserGroupConfigManager = Game.Config.AdGroups.UserGroupConfigManager;

namespace Game.Ads;

/// <summary>The developer menu's commands for adverts and segments.</summary>
public static class AdsCommands
{
    /// <summary>
    /// Serves both as the default of the command that allows breaks and as the limit that the
    /// interstitial command sets when there is none.
    /// </summary>
    private const int BreaksADay = 3;

    // The kind of goods that ends them, and the level from which both come.
    private const int NoAds = 15;
    private const int FirstBreak = 20036;

    private static AdLogicManager Gate => AdLogicManager.Instance;

    private static UserGroupModel Group => UserGroupModel.Instance;

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>
    /// The cast holds because AdsFeature installs a HouseAdNetwork at launch; with another kind of
    /// network the commands that set a failure would throw.
    /// </summary>
    private static HouseAdNetwork Network => (HouseAdNetwork)SDK.GetInstance().AdNetwork;

    public static void Plug(Sockets game)
    {
        game.Readout("Ad exposures", static () => $"{Gate.ValidShouleTotalCnt}");
        game.Readout("Rewarded video", static () => AdsManager.Instance.RewardVideoStatus);
        game.Readout("Interstitial", static () => AdsManager.Instance.InterstitialStatus);
        game.Readout("Adverts", DescribeLoaded);
        // Both lists appear under one heading, adverts first.
        game.Commands("Ads", static () => [.. Adverts(), .. Services()]);
        game.Commands("Player groups", Segments);
    }

    private static string DescribeLoaded() =>
        $"videos: {AdsManager.Instance.RewardBufferCount}, interstitials: {AdsManager.Instance.InterstitialBufferCount}";

    /// <summary>
    /// Begins a new day for the segment model, sets the saved watch count of each place to zero and
    /// then lifts the pauses. The places themselves stay in the save.
    /// </summary>
    public static void ClearCountsAndPauses()
    {
        Group.BeginDay();
        // The keys are copied first, so that the loop does not walk the collection it writes to.
        foreach (var place in Saved.AdVideoWatchTime.Keys.ToArray())
            Saved.AdVideoWatchTime[place] = 0;
        Gate.ResetAdCD();
    }

    /// <summary>Lets adverts come at breaks, so many a day, and sells their end, until the tables are read again.</summary>
    public static void AllowBreaks(int aDay)
    {
        // Changes the loaded rows themselves, so all code that reads these tables sees the new
        // limit at once.
        foreach (var row in Group.Breaks.Values)
            row.LimitPerDay = aDay;
        // Only goods of the kind that ends adverts are touched; other rows keep their level.
        foreach (var row in QZ7CfgGameConfigManager.Instance.ShopExtensionList.Where(static row => row.ProductType == NoAds))
            row.UnlockLevel = FirstBreak;
    }

    /// <summary>
    /// The number in brackets in a title repeats the default that is passed to Number, so change
    /// the two together. A command that the gate refuses ends in an exception whose message gives
    /// the reason.
    /// </summary>
    private static DebugCfg[] Adverts() =>
        [
            // The name, then what it does.
            Opens("Try a video\nplace (1)", static place =>
            {
                // The returned value says whether the gate let the video begin; the callback
                // reports later how it went and only writes to the log.
                var isShown = Gate.TryShowRewardedVideo((RewardedVideoPositionEnum)Number(place, 1), static (success, text) =>
                    Log.Info($"success {success} , string = {text}")
                );
                if (!isShown)
                    throw new FormatException("The gate refuses a video there.");
            }),
            Opens("Try an interstitial\nplace (1)", static place =>
            {
                // Steps in only if no break has a limit above zero in effect, that is, if all
                // limits are 0. If one row has 2 and the rest 0, the tables stay as they are.
                if (Group.Breaks.Values.All(static row => row.LimitPerDay == 0))
                    AllowBreaks(BreaksADay);
                // Here a refusal comes through the callback, not as a returned value, so the
                // exception is thrown from inside it.
                Gate.TryShowInterstitial((InterstitialEnumeration)Number(place, 1), static isShown =>
                {
                    if (!isShown)
                        throw new FormatException("The gate refuses an interstitial there.");
                });
            }),
            new("Let adverts come at breaks\na day (3)", static (aDay, _) => AllowBreaks(Number(aDay, BreaksADay))),
            Opens("Show the banner\nwidth (720)", static width =>
            {
                // The width is set before the banner is asked for, so that this banner already
                // uses it. The least width accepted is 320.
                AdsManager.Instance.SetBannerWidth(Number(width, 720, least: 320));
                Gate.TryShowBannerInternal(Constants.Placements[0]);
            }),
            Opens("Show the rectangle", static _ => Gate.TryShowMrecrInternal(Constants.Placements[0])),
            Opens("Hide banner and rectangle", static _ =>
            {
                AdsManager.Instance.HideBanner();
                AdsManager.Instance.HideMrec();
            }),
            new("Let adverts work", static (_, _) =>
            {
                // Undoes both ways of steering adverts: the trouble set by the two commands below
                // and a player that was put on the gate.
                Network.Failure = HouseAdNetwork.Trouble.None;
                Gate.Player = null;
            }),
            new("Let adverts fail to load", static (_, _) => Network.Failure = HouseAdNetwork.Trouble.NothingLoads),
            new("Let adverts fail to show", static (_, _) => Network.Failure = HouseAdNetwork.Trouble.NothingShows),
            new("Clear advert counts and pauses", static (_, _) => ClearCountsAndPauses()),
            new("Reset advert pauses", static (_, _) => Gate.ResetAdCD()),
            new("Reset interstitial counts", static (_, _) => Gate.DEBUG_Reset_Interstitial()),
            Tells("Show the interstitials", static _ =>
                $"The tables of the adverts come from: {(UserGroupConfigManager.Instance.ConfigFromRemote ? "Remote" : "Local")},{Gate.DEBUG_Get_InterstitialInfo()}"
            ),
            Tells("Show a video's place\nplace (1)", static place => Describe((RewardedVideoPositionEnum)Number(place, 1))),
            new("Reset a video's count\nplace (1)", static (place, _) =>
                Group.ResetRewardedVideoWatchCount((RewardedVideoPositionEnum)Number(place, 1))
            ),
            Tells("Show what is loaded", static _ =>
                $"{DescribeLoaded()}\n{AdsManager.Instance.RewardVideoStatus}{AdsManager.Instance.InterstitialStatus}"
            ),
        ];

    /// <summary>
    /// Gives one line such as "CardPassReward: 2 of 5 today, 30000 ms apart, play count 7". The
    /// counts come partly from the gate and partly from the segment model.
    /// </summary>
    private static string Describe(RewardedVideoPositionEnum place) =>
        $"{place}: {Gate.GetRewardVideoWatchCount(place)} of {Group.GetRewardedVideoWatchCap(place)} today, "
        + $"{Group.GetRewardedVideoCDinMilliseconds(place)} ms apart, play count {Group.GetRewardedVideoPlayCount(place)}";

    /// <summary>
    /// Setting the segment lets negative numbers through to the model, which decides whether it
    /// accepts them. If it does not, the command returns null and Tells shows nothing.
    /// </summary>
    private static DebugCfg[] Segments() =>
        [
            // The name, then what it does.
            Tells("Show the segment", static _ => Group.DebugGetUserGroup()),
            Tells("Set the segment\n0 to 4", static group =>
                Group.DebugSetUserGroup(Number(group, least: int.MinValue)) ? Group.DebugGetUserGroup() : null
            ),
            Tells("Show the predicted purchases", static _ =>
            {
                var remote = Sdk.Assets.ChangeableConfig.Instance;
                // The fetch is not awaited, so the lines below show the values held at this
                // moment; a later run may show newer ones.
                remote.FetchDataAsync(fetchImmediately: false);
                var text = "";
                foreach (var kind in (string[])["most_likely", "middle", "least_likely"])
                {
                    var key = "purchase_probability_" + kind;
                    // Only "1" and "true", in capitals or not, count as predicted. A missing value
                    // or any other text gives False.
                    var isPredicted = remote.GetRemoteStringValue(key)?.ToLowerInvariant() is "true" or "1";
                    text += $"{key} : {isPredicted}\n";
                }
                return text;
            }),
            new("Ask the server for segments", static (_, _) => Group.GetRemoteConfig()),
            Tells("Show the segment's Christmas bundles", static _ => Group.DebugGetBundlesString()),
            Tells("Show the segment's Valentine bundles", static _ => Group.DebugGetBundlesStringValentine2021()),
            Tells("Show the segment's blossom bundles", static _ => Group.DebugGetBundleSakura()),
            Tells("Show the segment's bundles for a return", static _ => Group.DebugGetBundleRecall()),
            Tells("Choose the segment's bundles", static _ => ChooseBundles()),
            Tells("Take the segment's balloon and second chance", static _ =>
            {
                // The balloon is set up before it is read. If there is no balloon or no game
                // configuration, its line ends after the colon.
                Group.InitBalloon();
                return $"Balloon: {Group.NextBalloon()?.Type}\nSecond chance: {Group.GetConfigGame()?.ReviveType}";
            }),
            Tells("Show a kept choice\nmodule (all)", static module => Group.DebugCacheGet(NumberOr0(module))),
            Tells("Clear a kept choice\nmodule (all)", static module => Group.DebugCacheClear(NumberOr0(module))),
        ];

    /// <summary>
    /// Makes the choice for all four occasions first and only then reads the counts and
    /// descriptions, so the text shows the new choice and not an earlier one.
    /// </summary>
    private static string ChooseBundles()
    {
        Group.InitBundleXmas();
        Group.InitBundleValentine2021();
        Group.InitBundleSakura();
        Group.InitBundleRecall();
        return $"""
            Christmas ({Group.GetBundleConfigs().Count}): {Group.DebugGetBundlesString()}
            Valentine ({Group.GetBundleConfigsValentine2021().Count}): {Group.DebugGetBundlesStringValentine2021()}
            Blossom ({Group.GetBundleSakura().Count}): {Group.DebugGetBundleSakura()}
            Return ({Group.GetBundleRecall().Count}): {Group.DebugGetBundleRecall()}
            """;
    }

    /// <summary>
    /// The push and short link commands need a StandInBackEnd; with any other back end they do
    /// nothing. For the short link only the query is typed, and UriBuilder supplies the rest of the
    /// address from its defaults.
    /// </summary>
    private static DebugCfg[] Services() =>
        [
            // The name, then what it does.
            new("Set the consent test device\nid", static (id, _) => Preferences.SetString("UMP_TEST_DEVICE", id)),
            new("Reset the advert consent", static (_, _) => UmpManager.Instance.Reset()),
            new("Open a link\naddress", static (link, _) => DeepLinkPlugin.Instance.OnLinkActivated(link)),
            new("Receive a push token\ntoken", static (token, _) =>
                (SDK.GetInstance().BackEnd as StandInBackEnd)?.SendToken(token)
            ),
            new("Receive a push message\ntext", static (text, _) =>
                (SDK.GetInstance().BackEnd as StandInBackEnd)?.SendMessage(text)
            ),
            new("Receive a short link\nquery", static (query, _) =>
                (SDK.GetInstance().BackEnd as StandInBackEnd)?.SendLink(new UriBuilder { Query = query }.Uri)
            ),
            new("Call the device\nname of the call (lists them); its text", static (name, text) =>
                CommonUtils.Tell(CallDevice(name, text))
            ),
            new("Arrive by an invitation\ncode", static (code, _) =>
                SDK.GetInstance().adjustPlugin?.OnAttributionChanged(new("stand-in", "Invite", clickLabel: code))
            ),
        ];

    // The text is used for every argument that is a string.
    private static string CallDevice(string name, string text)
    {
        // Only public static methods can be called from the menu.
        var calls = typeof(KorvelNativeBridge).GetMethods(BindingFlags.Public | BindingFlags.Static);
        // Capitals do not matter, and of several methods with the same name the first found is
        // taken. A name that matches nothing, an empty one included, puts the list on the
        // clipboard.
        if (Array.Find(calls, call => call.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is not { } asked)
        {
            Host.Device.Clipboard = string.Join('\n', calls.Select(static call => call.Name));
            return "The names of the calls are on the clipboard.";
        }
        // Parameters that are not strings get null, which reflection turns into the default of a
        // value type: for a method with a string and an int, the text "abc" gives "abc" and 0.
        object?[] arguments = [.. asked.GetParameters().Select(each => each.ParameterType == typeof(string) ? text : null)];
        // A method without a result shows "done", and so does one that returns null.
        return $"{asked.Name}: {asked.Invoke(null, arguments) ?? "done"}";
    }

    /// <summary>
    /// For commands with one input; the menu's second input is dropped.
    /// </summary>
    private static DebugCfg Opens(string title, Action<string> open) => Closes(title, (input, _) => open(input));

    /// <summary>
    /// Null means that there is nothing to say and shows no message; empty text is still shown.
    /// </summary>
    private static DebugCfg Tells(string title, Func<string, string?> read) => Opens(title, input =>
        {
            if (read(input) is { } text)
                CommonUtils.Tell(text);
        });
}
