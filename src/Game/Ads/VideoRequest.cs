using Engine;
using Game.Frame;
using Game.UI;

namespace Game.Ads;

/// <summary>Shows videos for a window: one at a time, and only those watched to the end count.</summary>
public sealed class VideoRequest
{
    // Seconds of game time, which stands still while a video is shown.
    private const float Patience = 3;

    private double askedUntil;

    /// <summary>
    /// True until the last video has ended. After a while the buttons work again even without an answer; a late one still pays.
    /// </summary>
    public bool IsAsked => Time.Now < askedUntil;

    /// <summary>Shows a video; without one the player is told so.</summary>
    public void Watch(RewardedVideoPositionEnum position, Action reward)
    {
        if (IsAsked)
            return;
        askedUntil = Time.Now + Patience;
        var isShown =
            AdLogicManager.Instance.ShouldShowRV(position, withBI: true)
            && AdLogicManager.Instance.TryShowRewardedVideo(position, Answer);
        if (isShown)
            return;
        askedUntil = 0;
        CommonUtils.Tell("UI_adstask_desc_02");

        void Answer(bool watched)
        {
            askedUntil = 0;
            if (watched)
                reward();
        }
    }

    /// <summary>
    /// Counts a watched video for the video gifts: called by the places whose videos count there. An error there must not stop the
    /// reward.
    /// </summary>
    public static void TellWatched(RewardedVideoPositionEnum position) =>
        EventDispatcher.Announce(EventEnum.CardPass_WatchRVSuccess, position);
}
