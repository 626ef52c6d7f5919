using Engine;
using Game.Frame;
using Game.UI;

namespace Game.Ads;

/// <summary>A window's way to its videos: one at a time, and only what was watched to its end counts.</summary>
public sealed class VideoRequest(GameObject window)
{
    /// <summary>True until the last one answers.</summary>
    public bool IsAsked { get; private set; }

    /// <summary>Shows a video; without one, or without its reward, the player is told so.</summary>
    public void Watch(RewardedVideoPositionEnum position, Action reward)
    {
        if (IsAsked || AdLogicManager.Instance.IsPlaying)
            return;
        IsAsked = true;
        if (
            AdLogicManager.Instance.ShouldShowRV(position, withBI: true)
            && AdLogicManager.Instance.TryShowRewardedVideo(position, Answer)
        )
            return;
        IsAsked = false;
        CommonUtils.Tell("UI_adstask_desc_02");

        void Answer(bool watched)
        {
            IsAsked = false;
            if (watched)
                reward();
            else if (window)
                CommonTipsCtrl.Instance.OpenTips("UI_ads_unfinished");
        }
    }

    /// <summary>Lets the tasks count a watched video. Whoever fails at that keeps nobody's reward back.</summary>
    public static void TellWatched(RewardedVideoPositionEnum position) =>
        EventDispatcher.Announce(EventEnum.CardPass_WatchRVSuccess, position);
}
