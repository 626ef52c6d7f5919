/*
 * Gives the debug console its actions, readings and switches for trying out the game by hand. The
 * Option attribute on a member carries its group and label, and the member mostly hands the work
 * to a manager, DebugModel or DebugCmdExecute, where the changed state lives. Bag options that fix
 * an amount go through Set, and those that touch the old main record go through OldMain, which
 * throws when the save has none. Two actions read a property that has to be filled in first:
 * BuyShopId takes DlgName, and EnterRoom takes RoomId.
 */
using System.ComponentModel;
using Engine;
using Engine.Animation;
using Game.Ads;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.Rooms;
using Game.Social;
using Game.UI;
using Protocol;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Debug;

/// <summary>
/// The options of the console. Scripts know them by their names, of which some mislead: the label says what an option does.
/// An option that cannot act throws a <see cref="FormatException"/> with the reason.
/// </summary>
public sealed partial class DebugOptions : Singletion<DebugOptions>, INotifyPropertyChanged
{
    /// <summary>
    /// The group names are constants because attribute arguments must be known at compile time.
    /// Options that share a constant share a group, so changing its text here renames the group for
    /// all of them.
    /// </summary>
    public const string categoryUI = "Windows";
    public const string categoryCurrency = "Bag";
    public const string categoryAd = "Adverts";
    public const string categoryActivity = "Events";
    public const string categoryFunction = "Feature tests";
    public const string categoryProperty = "Switches and shortcuts";
    public const string categoryStorage = "Save data";
    public const string categoryOther = "State and other";
    public const string categoryBrimvane = "Weekend party";
    public const string categoryTest = "";

    /// <summary>
    /// The amount that the booster options set. Their labels spell out the 7 as well, so a new
    /// value here needs new labels too.
    /// </summary>
    private const int Boosters = 7;

    /// <summary>Raised by <see cref="OnPropertyChanged"/> only: no option does it by itself.</summary>
    public event PropertyChangedEventHandler? PropertyChanged;

    public static DebugOptions Current => Instance;

    /// <summary>
    /// Looked up at each use instead of being kept in a field, so an option works on the record
    /// that StorageManager returns at that moment.
    /// </summary>
    private static StorageHotel Hotel => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>
    /// Input for BuyShopId, which reads it when it runs.
    /// </summary>
    [Option(categoryUI, "Window name")]
    public string DlgName { get; set; } = "";

    /// <summary>
    /// Has nothing to do with a shop, despite its name: it closes the window whose name stands in
    /// DlgName.
    /// </summary>
    [Option(categoryUI, "Hide the window of that name", Sort = 1, Closes = true)]
    public void BuyShopId() => UIManager.Instance.CloseWindow(DlgName, false);

    [Option(categoryUI, "rate us", Closes = true)]
    public void OpenRateUsWindow() => UIInterface.Instance.ShowRateUsUI(false);

    [Option(categoryUI, "waiting hide", Closes = true)]
    public void showwaiting()
    {
        // The waiting screen is asked for with 5, and the hide is scheduled with 3, so hiding is
        // tried by an explicit call and not left to the first number.
        Global.ShowUIWaiting(5);
        Tweens.Delay(3, Global.HideUIWaiting);
    }

    /// <summary>
    /// The notice has no close button and locks the system's back action, which leaves its OK
    /// button as the way on. The work is therefore in OKCallback, and opening the notice changes
    /// none of the flags below.
    /// </summary>
    [Option(categoryUI, "Notice of the server's save", Closes = true)]
    public void OpenForceServerWindow() =>
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = "UI_profile_force_use_server_profile_desc",
                HasCloseButton = false,
                IsLockSystemBack = true,
                IsHighSortingOrder = true,
                OKCallback = static () =>
                {
                    // Marks the client as not initialised and clears the first-in-room flag, then
                    // matches the language again. This runs only once OK is pressed.
                    SceneFsm.mInstance.ClientInited = false;
                    Whereabouts.Instance.IsFirstInRoom = false;
                    LocalizationManager.Instance.MatchLanguage();
                },
            }
        );

    /// <summary>
    /// Replaces the balance and does not add to it: with 250,000 coins in the bag, this leaves
    /// 100,000.
    /// </summary>
    [Option(categoryCurrency, "100,000 hotel coins")]
    public void _100000_Coin() => Set(100_000, ResourceId.Coin);

    [Option(categoryCurrency, "10Star")]
    public void _10_Star() => Set(10, ResourceId.Star);

    [Option(categoryCurrency, "10,000 diamonds")]
    public void _10000_Diamond() => Set(10_000, ResourceId.Diamond);

    [Option(categoryCurrency, "100 energy")]
    public void _100_Energy() => Set(100, ResourceId.Energy);

    [Option(categoryCurrency, "No hotel coins")]
    public void ClearCoin() => Set(0, ResourceId.Coin);

    [Option(categoryCurrency, "No stars")]
    public void ClearStar() => Set(0, ResourceId.Star);

    [Option(categoryCurrency, "No energy")]
    public void ClearEnergy() => Set(0, ResourceId.Energy);

    [Option(categoryCurrency, "No diamonds")]
    public void ClearCash() => Set(0, ResourceId.Diamond);

    /// <summary>
    /// Adds to the balance, unlike the option for 10 stars: a player with 5 stars has 15 after this
    /// one and 10 after the other.
    /// </summary>
    [Option(categoryCurrency, "+10Star")]
    public void _Add_Star() => UserData.Instance.AddRes(ResourceId.Star, 10, new());

    [Option(categoryCurrency, "7 combo helpers")]
    public void _Add_ComboHelper() => Set(Boosters, ResourceId.combo_helper);

    [Option(categoryCurrency, "7 super cookware")]
    public void _Add_QuickHelper() => Set(Boosters, ResourceId.quick_helper);

    [Option(categoryCurrency, "7 double income")]
    public void _Add_DoublePrice() => Set(Boosters, ResourceId.double_price);

    [Option(categoryCurrency, "7 instant cooking")]
    public void _Add_InstanceCook() => Set(Boosters, ResourceId.instant_cook);

    [Option(categoryCurrency, "7 small candies")]
    public void _Add_Candy() => Set(Boosters, ResourceId.magic_candy);

    [Option(categoryCurrency, "7 big candies")]
    public void _Add_Cake() => Set(Boosters, ResourceId.magic_rainbow_cake);

    /// <summary>
    /// The amount is in seconds: 60 × 60 = 3600 is the hour that the label names.
    /// </summary>
    [Option(categoryCurrency, "+1 hour of unlimited energy")]
    public void _Add_Infinite_Energy() => Set(3600, ResourceId.infinity_energy);

    /// <summary>
    /// Passes all four resources in one call, so the counters are refreshed once, after the last of
    /// them is zero.
    /// </summary>
    [Option(categoryCurrency, "No fragments")]
    public void _Clear_Fragment() =>
        Set(
            0,
            ResourceId.fragment_combo_helper,
            ResourceId.fragment_double_price,
            ResourceId.fragment_instant_cook,
            ResourceId._fragment_begin
        );

    /// <summary>
    /// Empties the boosters' record in the hotel save directly, without Set, so it is not limited
    /// to the boosters that have an option above.
    /// </summary>
    [Option(categoryCurrency, "No cooking boosters")]
    public void ResetCookingBoost() => Hotel.BoostsData.Clear();

    [Option(categoryAd, "Reset the pauses", Closes = true)]
    public void ResetAds() => AdLogicManager.Instance.ResetAdCD();

    [Option(categoryAd, "Clear counts and pauses", Closes = true)]
    public void ClearAdCountAndCD() => AdsCommands.ClearCountsAndPauses();

    [Option(categoryAd, "Advert status")]
    public string GetAdmobRewardBufferCount => DebugCmdExecute.GetAdBufferStatus();

    [Option(categoryFunction, "Save conflict", Closes = true)]
    public void ProfileConflictEvent() => Account.AccountFeature.MeetOwnSave(isForced: true);

    [Option(categoryFunction, "Signed in elsewhere", Closes = true)]
    public void AccountLoginOtherDeviceEvent() => Account.AccountFeature.SignInElsewhere();

    [Option(categoryFunction, "Share the invitation")]
    public void Share() => ShareModel.Instance.MessagerInvite();

    [Option(categoryFunction, "Reminder in 5 s")]
    public void SendNotification() => DebugCmdExecute.SendNotification();

    /// <summary>
    /// The answer comes later, through one of two callbacks. A reply shows its JSON, or {} when the
    /// configuration is missing or its text is null or empty; a failure shows the code followed
    /// directly by the text.
    /// </summary>
    [Option(categoryFunction, "Ask the server for a configuration")]
    public void APIManagerGetCofig() =>
        APIManager.Instance.Send<CGetConfig, SGetConfig>(
            new() { Route = "minSupportAppVer" },
            static reply => CommonUtils.Tell(reply.Config?.Json is { Length: > 0 } json ? json : "{}"),
            static (code, text, _) => CommonUtils.Tell($"{code}{text}")
        );

    [Option(categoryFunction, "Send friends a request")]
    public void AppRequest() => FacebookManager.Instance.AppRequest("Come play this great game (test message)!");

    /// <summary>
    /// Flips the shared On flag, so a second use turns the inspector off again. The inspector's
    /// command on the platform tab flips the same flag.
    /// </summary>
    [Option(categoryFunction, "Inspector", Closes = true)]
    public void InGameMemInspect() => InGameMemInspector.On = !InGameMemInspector.On;

    /// <summary>
    /// Keeps no value of its own: it reads and writes Log.LogsInfo, which CloseLog also sets to
    /// false.
    /// </summary>
    [Option(categoryProperty, "Write the log")]
    public bool DebuglogSwitch
    {
        get => Log.LogsInfo;
        set => Log.LogsInfo = value;
    }

    [Option(categoryStorage, "Clear the saved data")]
    public void ClearStorage() => DebugCmdExecute.ClearStorage();

    [Option(categoryStorage, "Wipe the save and start again", Closes = true)]
    public void DeleteAllStorage() => DebugModel.ResetStorage();

    [Option(categoryStorage, "No lessons in hotel levels")]
    public void CloseGameGuide() => DebugModel.CloseGameGuide();

    [Option(categoryStorage, "No world lessons")]
    public void CloseWorldGuide() => DebugModel.CloseWorldGuide();

    [Option(categoryStorage, "No hotel lessons at all")]
    public void CloseGuide() => DebugModel.CloseGuide();

    /// <summary>
    /// Needs the old main record, so on a save without one it throws before anything is cleared.
    /// </summary>
    [Option(categoryStorage, "Reset the wheel")]
    public void ResetSpin() => OldMain().Spin.Clear();

    [Option(categoryStorage, "Reset the old story record")]
    public void ResetDialog() => OldMain().DialogData.FinishedDialog.Clear();

    [Option(categoryStorage, "Clear the rooms")]
    public void ClearChapterRoomStorage() => StorageManager.Instance.GetStorage<StorageHome>().Clear();

    [Option(categoryStorage, "Forget when windows last popped up")]
    public void ClearPopupInterval() => DebugCmdExecute.ClearPopupInterval();

    [Option(categoryOther, "Several sounds at once")]
    public void PlayGetCoinSound()
    {
        // Starts all seven sounds in one pass without waiting for any to end, which is what makes
        // them overlap.
        foreach (
            var sound in (string[])
                ["sfx_get_coin", "sfx_get_like", "sfx_combo3", "sfx_combo4", "sfx_combo5", "sfx_combo6", "sfx_combo7"]
        )
            AudioManager.Instance.PlaySound(sound);
    }

    [Option(categoryOther, "List the downloaded files", Closes = true)]
    public void DownloadFileInfo()
    {
        // Paths are listed relative to this folder to keep the lines short. If the folder does not
        // exist, the list stays empty, and the steps below still copy and log an empty text and
        // show the message.
        var folder = FilePathTools.persistentDataPath_Platform;
        var lines = new List<string>();
        if (Directory.Exists(folder))
            foreach (var path in FilePathTools.GetFiles(folder))
                lines.Add(
                    $"file {Path.GetRelativePath(folder, path)}: last modifytime:{File.GetLastWriteTime(path)}: size:{new FileInfo(path).Length}"
                );
        var text = string.Join('\n', lines);
        KorvelNativeBridge.Copy(text);
        Log.Info(text);
        UIInterface.Instance.ShowMsgBox(new PopupInfo { content = "The output is done and copied to the clipboard." });
    }

    [Option(categoryOther, "Notice of a full disk", Closes = true)]
    public void ShowStorageFullPanel() =>
        UIInterface.Instance.ShowMsgBox(new PopupInfo { content = Engine.UI.Label.Translate("UI_storage_full_notice_text") });

    [Option(categoryOther, "playerid")]
    public string playerid => Utils.PlayerIdToString(StorageManager.Instance.GetStorage<StorageCommon>().PlayerId);

    [Option(categoryOther, "DeviceInfo")]
    public string ANDROID_DEVICEINFO =>
        $"ANDROID_ID:{KorvelNativeBridge.getAndroidID()},DEVICEID:{KorvelNativeBridge.getDeivceId()}";

    [Option(categoryTest, "Notice: find a level", Closes = true)]
    public void TestCookingGuide() =>
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData { DescString = "UI_game_level_tips_1", OKButtonText = "UI_gallery_go_level" }
        );

    /// <summary>
    /// Input for EnterRoom. It starts at 0, and any number is accepted here because the check is
    /// made on entering.
    /// </summary>
    [Option(categoryTest, "Room id")]
    public int RoomId { get; set; }

    [Option(categoryTest, "Enter that room", Closes = true)]
    public void EnterRoom()
    {
        // Both checks come before any call to RoomManager, so a refused request leaves the room
        // state as it was.
        if (!SceneFsm.mInstance.IsAtHome)
            throw new FormatException("Rooms are entered from home.");
        // Rejects a number that the room configuration does not know, with a readable reason
        // instead of a failure deeper in the room code.
        if (!Config.Rooms.DataVisiter.Instance.GetRooms().ContainsKey(RoomId))
            throw new FormatException($"There is no room {RoomId}.");
        // The id is recorded first, then the room is entered with the same id. Keep this order and
        // pass the same value to both.
        RoomManager.Instance.SetEnterRoomId(RoomId);
        RoomManager.Instance.EnterRoom(RoomId);
    }

    /// <summary>
    /// Passes through to a static field of DebugCmdExecute, so the value is shared with any code
    /// that reads that field and does not belong to this object.
    /// </summary>
    [Option(categoryTest, "Build for the social network: no lessons")]
    public bool IsFBVersion
    {
        get => DebugCmdExecute.isFBVersion;
        set => DebugCmdExecute.isFBVersion = value;
    }

    [Option(categoryTest, "Build with friends")]
    public bool IsFBFriendVersion
    {
        get => DebugCmdExecute.isFBFriendVersion;
        set => DebugCmdExecute.isFBFriendVersion = value;
    }

    [Option(categoryTest, "Show debug information")]
    public bool ShowDebugInfo
    {
        get => DebugCmdExecute.ShowDebugInfo;
        set => DebugCmdExecute.ShowDebugInfo = value;
    }

    [Option("Common", "Open the developer menu", Closes = true)]
    public void OpenCookGM()
    {
        AudioManager.Instance.PlaySound("sfx_button_s");
        DebugUiController.Open();
    }

    [Option("System", "Drop all pins")]
    public void UnPin() => DebugConsole.DropPins();

    [Option("System", "Turn the log off")]
    public void CloseLog() => Log.LogsInfo = false;

    /// <summary>
    /// Does nothing while nobody listens. Code that changes an option's value and wants listeners
    /// to know has to call this with the property's name.
    /// </summary>
    public void OnPropertyChanged(string propertyName) => PropertyChanged?.Invoke(this, new(propertyName));

    /// <summary>
    /// Overwrites the amount of each given resource with the same count, then refreshes the
    /// counters once at the end. For example, Set(0, a, b) makes two SetRes calls and one refresh.
    /// </summary>
    private static void Set(int count, params int[] resources)
    {
        foreach (var resource in resources)
            UserData.Instance.SetRes(resource, count, new());
        DebugCmdExecute.RefreshCounters();
    }

    /// <summary>
    /// Turns a missing record into the exception that the options use to give a reason, so callers
    /// can use the result without a null check.
    /// </summary>
    private static StorageMain OldMain() =>
        StorageManager.Instance.TryGetStorage<StorageMain>() ?? throw new FormatException("This game's save has no such record.");
}
