using Engine;
using Game.Common;
using Game.Frame;
using Game.Prompts;
using Game.Reminders;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Debug;

/// <summary>Small operations and switches that several tools for developers use.</summary>
public static class DebugCmdExecute
{
    /// <summary>For scripts: the game itself does not ask for it.</summary>
    public static bool ShowDebugInfo { get; set; }

    /// <summary>In a build for the social network there are no lessons.</summary>
    public static bool isFBVersion
    {
        get => Guide.GuideSubSystem.Instance.SkipsAll;
        set => Guide.GuideSubSystem.Instance.SkipsAll = value;
    }

    /// <summary>For scripts: the game itself does not ask for it.</summary>
    public static bool isFBFriendVersion { get; set; } = true;

    public static void QuitApp() => Host.Quit();

    public static void TryShowInterstitial() =>
        AdsManager.Instance.PlayInterstitial(static () => Log.Info("PlayInterstitial is showing"));

    public static void TryShowRewardedVideo() => AdsManager.Instance.PlayReward(static _ => Log.Info("PlayReward is showing"));

    public static string GetAdBufferStatus() =>
        $"chaping:{AdsManager.Instance.InterstitialStatus},video:{AdsManager.Instance.RewardVideoStatus}_{AdsManager.Instance.RewardBufferCount}";

    /// <summary>Updates the counters after a change that did not go through the wallets.</summary>
    public static void RefreshCounters()
    {
        foreach (
            var change in (string[])
                [EventEnum.CHANGE_GOLD, EventEnum.STAR_CHANGED, EventEnum.CHANGE_DIAMOND, EventEnum.CHANGE_ENERGY]
        )
            EventDispatcher.Queue(change);
    }

    public static void ClearPopupInterval() => PopupSubSystem.Instance.ClearPopupIntervalTime();

    /// <summary>Plans the daily reminders five seconds ahead, when they are switched on.</summary>
    public static void SendNotification() => NotificationSubsystem.Instance.CreateLocalNotification(5);

    public static void SetRenderTextureAntiAliasing(int level)
    {
        RenderTextureFactory.Instance.SetAntiAliasing(level);
        CameraManager.ReRenderAll();
    }

    /// <summary>Forgets the save and all preferences, the mark of the first start among them.</summary>
    public static void ClearStorage() => StorageManager.Instance.ClearAll();
}
