using Engine;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>
/// Stands in for a phone's own functions. The desktop answers where it can; other calls go to the <see cref="PlatformRecorder"/>.
/// </summary>
public static partial class KorvelNativeBridge
{
    public const string Service = "native";

    public static string GetVersionName() => DeviceHelper.GetAppVersion();

    public static int GetVersionCode() => DeviceHelper.GetVersionCode();

    /// <summary>The id of this installation; unlike the save's, it does not travel with the account.</summary>
    public static string getDeivceId() => DeviceHelper.Facts.UniqueIdentifier;

    public static ScreenOrientation GetScreenOrientation() =>
        Screen.Size.X >= Screen.Size.Y ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;

    public static void Copy(string text) => Host.Device.Clipboard = text;

    /// <summary>There is no such app: pages open in the browser.</summary>
    public static bool IsFacebookInstalled() => false;

    public static void RequestAndLoadInterstitialAd() => Record("requestAndLoadInterstitialAd");

    /// <summary>Always false: the game has only its own videos.</summary>
    public static bool IsInterstitialAdReady() => false;

    public static void TryShowInterstitialAd() => Record("tryShowInterstitialAd");

    private static void Record(string name, params string[] arguments) =>
        PlatformRecorder.Instance.Record(Service, name, string.Join(", ", arguments));
}
