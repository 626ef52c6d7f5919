using Engine;
using Game.Frame;
using Game.UI;

namespace Game.Ads;

/// <summary>A window's way to its videos: one at a time, and only what was watched to its end counts.</summary>
public sealed class VideoRequest(GameObject window)
{
    // Seconds of the game, which stands still while a video is shown.
    private const float Patience = 3;

    private double askedUntil;

    /// <summary>
    /// True until the last one answers. A video that never does sets the buttons free all the same; it still pays when it comes.
    /// </summary>
    public bool IsAsked => Time.Now < askedUntil;

    /// <summary>Shows a video; without one, or without its reward, the player is told so.</summary>
    public void Watch(RewardedVideoPositionEnum position, Action reward)
    {
        if (IsAsked)
            return;
        askedUntil = Time.Now + Patience;
        if (
            AdLogicManager.Instance.ShouldShowRV(position, withBI: true)
            && AdLogicManager.Instance.TryShowRewardedVideo(position, Answer)
        )
            return;
        askedUntil = 0;
        CommonUtils.Tell("UI_adstask_desc_02");

        void Answer(bool watched)
        {
            askedUntil = 0;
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
