using Engine;
using Engine.Audio;
using Sdk.Core;

namespace Sdk.Plugins;

public static partial class KorvelNativeBridge
{
    // High enough that no check finds the system too old.
    private const int ApiLevel = 34;

    private static ISocialNetwork Social => SDK.GetInstance().SocialNetwork;

    public static string AndroidVersionName => GetVersionName();

    public static int AndroidVersionCode => GetVersionCode();

    public static string AndroidDeviceType => getDeviceType();

    public static string getDeviceType() => DeviceHelper.GetDeviceType();

    /// <summary>The game reads no number of the hardware.</summary>
    public static string getIMEI() => "";

    /// <inheritdoc cref="getIMEI"/>
    public static string getMacAddress() => "";

    public static int GetAndroidSDKVersion() => ApiLevel;

    public static string Paste() => Host.Device.Clipboard;

    /// <summary>The game does not look for other programs.</summary>
    public static bool IsAppInstalled(string packageName)
    {
        Record("isAppInstalled", packageName);
        return false;
    }

    public static void OpenFacebookAndroid(string facebookUrl, string pageId)
    {
        Record("openFacebookPage", facebookUrl, pageId);
        if (facebookUrl.Length > 0)
            Host.Device.OpenUrl(facebookUrl);
    }

    public static void OpenTwitterAndroid(string name, string pageId) => Record("openTwitterPage", name, pageId);

    public static void OpenInstagramAndroid(string name, string pageId) => Record("openInstagramPage", name, pageId);

    public static bool FBMessagerShare(
        string linkUrl,
        string imageUrl,
        string pageId,
        string title,
        string subTitle,
        string buttonText
    ) => Social.ShareInMessage(linkUrl, imageUrl, pageId, title, subTitle, buttonText);

    public static bool isFaceBookAccessTokenActive() => Social.IsAccessTokenActive;

    public static bool isFacebookDataAccessExpired() => Social.IsDataAccessExpired;

    /// <summary>Calls back with 1 when the access is valid again, else with 0.</summary>
    public static void ReauthorizeFacebookDataAccess(Action<int>? callback) =>
        Social.ReauthorizeDataAccess(_ => callback?.Invoke(isFacebookDataAccessExpired() ? 0 : 1));

    public static bool IsUserNotificationEnabled() => true;

    public static bool IsNotificationPermissionOpen() => true;

    public static void OpenNotifycationSetting() => Record("openNotificationSetting");

    public static void ShowPrivacy(
        string title,
        string message,
        string linkTitle,
        string linkUrl,
        string agreeTitle,
        string cancelTitle,
        string gameObjectName
    ) => Record("popupPrivacy", title, message, linkTitle, linkUrl, agreeTitle, cancelTitle, gameObjectName);

    public static void RequestInAppUpdate() => Record("RequestAppUpdate");

    public static void OpenSettingIOS() => Record("openSetting");

    public static void OpenAppStoreRate(string rateUrl) => Record("openAppStoreRate", rateUrl);

    public static void ShowRateUsViewController(
        string url,
        string title,
        string message,
        string rateButtonText,
        string laterButtonText,
        string noButtonText,
        string gameObjectName
    ) => Record("showRateUs", url, title, message, rateButtonText, laterButtonText, noButtonText, gameObjectName);

    /// <summary>The game does not track the player, so it needs no permission.</summary>
    public static bool NeedTrackingAuthorization() => false;

    public static int ATTStatus() => -1;

    public static void RequestTrackingAuthorization(string gameObjectName) =>
        Record("requestTrackingAuthorization", gameObjectName);

    /// <summary>Only recorded: the engine finds its sounds by name.</summary>
    public static void InitSound(string path) => Record("initSoundPool", path);

    /// <summary>Decodes a sound in advance. Returns 1, or -1 when there is no such sound.</summary>
    public static int LoadSound(string soundName)
    {
        Sound.Preload(soundName);
        return Sound.Has(soundName) ? 1 : -1;
    }

    public static void ReleaseSoundPool() => Record("releaseSoundPool");

    public static void TestSound() => Record("testSound");

    /// <summary>The sound's id; -1 while sounds are switched off.</summary>
    public static int PlaySound(string soundName, bool loop) => Sound.EffectsOff ? -1 : Sound.Play(soundName, loop: loop);

    public static void StopSound(int soundId) => Sound.Stop(soundId);

    public static void PauseAllSound() => Sound.PauseEffects(true);

    public static void ResumeAllSound() => Sound.PauseEffects(false);

    public static void RequestAndLoadRVAd() => Record("requestAndLoadRVAd");

    /// <inheritdoc cref="IsInterstitialAdReady"/>
    public static bool IsRVAdReady() => false;

    public static void TryShowRVAd() => Record("tryShowRVAd");

    /// <summary>Empty: a computer has no such key chain.</summary>
    public static string GetDataFromKeyChain(string key) => "";

    /// <summary>Keeps nothing, and records only the key, because the data may be a secret.</summary>
    public static void SaveDataToKeyChain(string key, string data) => Record("saveDataToKeyChain", key);

    public static bool IOSSAvailableFourteenFive() => false;

    public static string getAndroidID() => getDeivceId();
}
