using System.Collections;
using Engine;
using Engine.UI;
using Game.Account;
using Game.Config;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types.GameEventType;

namespace Game.Startup;

/// <summary>
/// Signs the player in as soon as it opens and sends them home. Without a server the game goes on all the same.
/// </summary>
[WindowPath("HotelUI/Login")]
public sealed class LoginController : UIWindow
{
    // The highest type of an item that helps in a level.
    private const int LastBooster = 2000;

    // Seconds to wait for a silent server. Then the game goes on, and a later answer is shown at home.
    private const float Patience = 30;

    private Button play = null!;
    private GameObject social = null!;
    private GameObject second = null!;

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        play = BindClick("ButtonGroup/PlayButton", OnClickPlayButton);
        second = BindClick("ButtonGroup/AppleButton", static () => AppleLoginController.Open()?.InitFromLogin()).Node;
        social = BindClick("ButtonGroup/FacebookButton", static () =>
        {
            HotelBI.Instance.SendGameEvent(GameEventFteLoginTapFacebook);
            AppleLoginController.ConnectSocial(
                static () =>
                {
                    SignIn.Announce();
                    Whereabouts.Instance.BeforeEnterHome();
                },
                static () => HotelBI.Instance.SendGameEvent(GameEventLoginFacebookFailed)
            );
        }).Node;
        AddEvent(EventEnum.LOGIN_STATE_CHANGED, _ => OnLoginStateChanged());
    }

    protected override void OnOpenWindow(object[] objs)
    {
        SolitaireBIManager.Instance.SendGameEvent("GameEventFteEnterLoginScreen");
        StorageManager.RunOnce(static () =>
        {
            Welcome();
            Whereabouts.Instance.FirstEnterGame = true;
        });
        CheckAndFixMapData(StorageManager.Instance.GetStorage<StorageHotel>().Maps);
        OnLoginStateChanged();
        OnClickPlayButton();
    }

    private void OnLoginStateChanged()
    {
        var isOpen = !AccountManager.Instance.HasBindFacebook();
        second.Active = isOpen && AppleLoginManager.Instance.CanShowAppleLogin();
        social.Active = isOpen && !AppleLoginManager.Instance.IsCurrentPlatformSupported();
    }

    private void OnClickPlayButton()
    {
        SolitaireBIManager.Instance.SendGameEvent("GameEventFteEnterLoginPlay");
        play.Interactable = false;
        if (SignIn.Begin() is { } signIn)
            StartRoutine(GoHomeAfter(signIn));
        else
            Whereabouts.Instance.BeforeEnterHome();
    }

    private static IEnumerator GoHomeAfter(Routine signIn)
    {
        WaitingManager.Instance.OpenWindow(Patience, 0.5f);
        for (var waited = 0f; ; waited += Time.RealDelta)
        {
            var isAsking = ChooseProgressController.IsOpenWindow || SignInController.IsOpenWindow;
            UiLoadingController.Instance?.ShowBar(!isAsking);
            if (isAsking)
                waited = 0;
            else if (signIn.IsDone || waited > Patience)
                break;
            yield return null;
        }
        WaitingManager.Instance.CloseWindow();
        Whereabouts.Instance.BeforeEnterHome();
    }

    // Gives one of every item that helps in a level, and the first star.
    private static void Welcome()
    {
        Gifts.Grant(
            QZ7CfgGameConfigManager.Instance.HotelItemConfigList.Where(HelpsInALevel).Select(static item => $"{item.Id}|1"),
            new(ItemChangeReason.CreateProfile)
        );
        StarModel.Instance.SetStarNumber(1);
        // These are the hotel game's coins, which its wallet has by now. This only reports them.
        Tell("Coin", HotelConfigManager.Instance.HotelGlobalConfig.CoinInitialAmount);
        Tell("DecorationCoin", 1);
        StorageManager.Instance.GetStorage<StorageHotel>().IsNewPirce = true;

        static void Tell(string item, int amount) =>
            SolitaireBIManager.Instance.SendItemChangeEvent(item, amount, amount, new(ItemChangeReason.CreateProfile));
    }

    private static bool HelpsInALevel(HotelItemConfig item)
    {
        var isMoney = (CardItemType)item.ItemType is CardItemType.Gold or CardItemType.Star or CardItemType.Dollar;
        return CardPassItemModle.IsCardItem(item.Id) && !isMoney && item.ItemType <= LastBooster;
    }

    /// <summary>A ready-made player has agreed to the terms and had her welcome, on her first day.</summary>
    internal static void MakePast(ReadyPlayer player)
    {
        PrivacyModel.Instance.SetPrivacyAgreed(true);
        StorageManager.RunOnce(Welcome);
        StorageManager.Instance.GetStorage<StorageHotel>().LocalFirstRunTimeStamp = (ulong)(
            Utils.GetTimeStamp() - player.Days * TimeSpan.MillisecondsPerDay
        );
    }

    /// <summary>Old saves can hold a hotel map several times. What the player has opened stays.</summary>
    public static void CheckAndFixMapData(IList<StorageMap> maps)
    {
        var twice = maps.GroupBy(static map => map.MapId)
            .Where(static same => same.Count() > 1)
            .Select(static same => same.Key)
            .ToHashSet();
        for (var i = maps.Count - 1; i >= 0; i--)
        {
            if (maps[i].Unlock || !twice.Contains(maps[i].MapId))
                continue;
            Log.Warning($"Map {maps[i].MapId} stood twice in the save");
            maps.RemoveAt(i);
        }
    }
}
