using Sdk.Network;
using static Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;

namespace Game.Ads;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class AdLogicManager
{
    public bool ShouldShowRVWithoutWarm(string placementId) => ShouldShowRV(placementId);

    /// <summary>Unix seconds of the last start.</summary>
    public long GetRVWatchInteralLastTime(RewardedVideoPositionEnum position) => UserGroupModel.TimeIn(StartTimes, position);

    public bool TryShowOfferWallInternal(
        string placementId,
        string name,
        int wait_request_millisecond,
        Action<bool>? show_pre_callback,
        Action<bool>? show_post_callback
    )
    {
        if (!ShouldShowOfferWall(placementId))
            return false;
        Announce(CommonMonetizationEventOfferwallAdDisplay, placementId);
        return Ads.ShowOfferwall(name, wait_request_millisecond, show_pre_callback, succeeded =>
        {
            if (succeeded)
                BIManager.Instance.SendCommonMonetizationAdEvent(CommonMonetizationEventOfferwallAdDisplaySuccess, placementId);
            show_post_callback?.Invoke(succeeded);
        });
    }
}
