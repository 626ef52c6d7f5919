using Sdk.Core;

namespace Game.Ads;

/// <summary>Rewarded videos. Until somebody gives it a player there are none, and no window offers one.</summary>
public sealed class AdLogicManager : Singletion<AdLogicManager>
{
    /// <summary>Shows a video and says whether it was watched to its end.</summary>
    public Action<RewardedVideoPositionEnum, Action<bool>>? Player { get; set; }

    /// <summary>The player is about to leave the game for a sign-in: her return is no moment for an advertisement.</summary>
    public bool specialOrder { get; set; }

    /// <summary>Told of each break at which an advert may be shown; it decides whether one is.</summary>
    public Action<InterstitialPosition>? Interstitials { get; set; }

    public void TryShowInterstitial(InterstitialPosition position) => Interstitials?.Invoke(position);

    /// <summary>Whether a video may be offered there now.</summary>
    public bool ShouldShowRV(RewardedVideoPositionEnum position) => Player is not null;

    /// <summary>Shows a video; the answer comes once.</summary>
    public void TryShowRewardedVideo(RewardedVideoPositionEnum position, Action<bool> callback)
    {
        var answered = false;
        if (Player is null) Answer(false);
        else Player(position, Answer);

        void Answer(bool watched)
        {
            if (answered) return;
            answered = true;
            callback(watched);
        }
    }
}
