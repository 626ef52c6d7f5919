using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Account;

/// <summary>Shows the player what the services report about her account.</summary>
public sealed partial class SDKEventsHandler : Manager<SDKEventsHandler>
{
    private bool isSignedInElsewhere;

    // The game begins again after the notice.
    private bool isToRestart;

    /// <summary>True while a question is open or waits.</summary>
    public bool IsAsking => StorageManager.Instance.InConflict || isSignedInElsewhere || isToRestart;

    private static SceneType Scene => SceneFsm.mInstance.GetCurrSceneType();

    // A running purchase must end first, because its goods are part of the progress that the player compares.
    private static bool MayAsk =>
        !SDK.GetInstance().iapManager.IsBuying && SceneFsm.mInstance.ClientInited && Scene != SceneType.Loading;

    private static bool IsBetweenLevels =>
        Scene is SceneType.Login or SceneType.Home or SceneType.HomeQZ7 && !Whereabouts.Instance.IsStartPlay;

    protected override void Awake()
    {
        HearReports();
        EventManager.Instance.Subscribe<ProfileReplacedEvent>(OnReplaced);
        EventManager.Instance.Subscribe<AccountLoginOtherDeviceEvent>(OnOtherDevice);
    }

    // Checked every frame, so that a question comes again if a change of scene has closed its window.
    protected override void Update(float dt)
    {
        if (isToRestart)
        {
            if (UIManager.Instance.IsWindowOpen(NoticeController.Path))
                return;
            isToRestart = false;
            Whereabouts.Restart();
        }
        else if (IsAsking && MayAsk && !ChooseProgressController.IsOpenWindow)
        {
            if (StorageManager.Instance.InConflict)
                Choose(StorageManager.Instance.InConflictProfile!);
            // After this notice the game begins again, which would cost her the level that she plays.
            else if (IsBetweenLevels)
                Tell("UI_errmsg_duplicate_login_native");
        }
    }

    internal static void Choose(Protocol.Profile theirs)
    {
        var storage = StorageManager.Instance;
        if (!storage.CanRead(theirs.Json))
            storage.ResolveProfileConfict(theirs, useServer: false);
        // A player who has neither won a level nor paid has nothing to lose here.
        else if (storage.GetStorage<StorageSolitaire>().CurrentSolitaireLevel == 0 && !UserUtils.IsUserPayed())
            storage.ResolveProfileConfict(theirs, useServer: true);
        else
            ChooseProgressController.Open(theirs);
    }

    private void OnReplaced(ProfileReplacedEvent replaced)
    {
        SolitaireBIManager.Instance.SendGameEvent("GameEventChooseProfileForce");
        SceneFsm.mInstance.ClientInited = false;
        Hotel.HotelGameGuideManager.Instance.RollBack(need: false);
        Hotel.HotelWorldGuideManager.Instance.Dispose();
        SetModel.Instance.Init();
        LocalizationManager.Instance.MatchLanguage();
        if (Scene == SceneType.Login)
            return;
        if (replaced.clear)
            Whereabouts.Restart();
        else
            Tell("UI_profile_force_use_server_profile_desc");
    }

    private void OnOtherDevice(AccountLoginOtherDeviceEvent _)
    {
        // Before home the sign-in has not happened yet.
        if (Scene is SceneType.Loading or SceneType.Login)
            return;
        // The server inside the game knows no other device, so an expired sign-in is simply renewed. With a valid one, the notice
        // comes from the developer menu.
        if (APIManager.Instance.Link is { IsInside: true } && !AccountManager.Instance.HasLogin)
            return;
        // Otherwise this computer would sign the other one out again half a minute later.
        AccountManager.Instance.HoldsAutoLogin = true;
        isSignedInElsewhere = true;
    }

    private void Tell(string text)
    {
        isSignedInElsewhere = false;
        isToRestart = true;
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = text,
                HasCloseButton = false,
                IsLockSystemBack = true,
                IsHighSortingOrder = true,
            }
        );
    }
}
