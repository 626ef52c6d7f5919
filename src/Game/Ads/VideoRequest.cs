using Engine;
using Engine.Animation;
using Game.Frame;
using Game.UI;

namespace Game.Ads;

/// <summary>A window's way to its videos: one at a time, and only what was watched to its end counts.</summary>
public sealed class VideoRequest(GameObject window)
{
    /// <summary>Seconds after which a video that never answered can be asked for again.</summary>
    private const float NoAnswer = 3;

    /// <summary>True until the last one answers.</summary>
    public bool IsAsked { get; private set; }

    /// <summary>Shows a video; without one the player is told so.</summary>
    public void Watch(RewardedVideoPositionEnum position, Action reward)
    {
        if (IsAsked) return;
        if (!AdLogicManager.Instance.ShouldShowRV(position))
        {
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "UI_adstask_desc_02" });
            return;
        }
        IsAsked = true;
        var guard = Tweens.Delay(NoAnswer, () => IsAsked = false, window);
        AdLogicManager.Instance.TryShowRewardedVideo(position, watched =>
        {
            guard.Kill();
            IsAsked = false;
            if (watched) reward();
        });
    }

    /// <summary>Lets the tasks count a watched video.</summary>
    public static void TellWatched(RewardedVideoPositionEnum position) =>
        EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.CardPass_WatchRVSuccess, position));
}
