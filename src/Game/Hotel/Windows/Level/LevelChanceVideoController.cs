/*
 * Adds a video as a second way to take the chance. A watched video passes through the same Decide
 * as a purchase, but takes the weaker chance and closes the window itself. The base class must
 * open first, since it sets the kind of chance that Panel depends on.
 */
using Game.Ads;
using Game.UI;
using Sdk.Network;
using AdEvent = Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;

namespace Game.Hotel;

/// <summary>Also offers a smaller chance for a video, once in a level.</summary>
public sealed class LevelChanceVideoController : LevelChanceController
{
    private VideoRequest video = null!;

    public void WatchAdTakeChance()
    {
        if (IsAnswered)
            return;
        // After one use the player just gets a message, and the paid offer stays open.
        if (Level.WatchAdReviveCount > 0)
            CommonUtils.Tell("UI_level_video_chance_level_out");
        else
        {
            HotelSounds.FadeEnd();
            video.Watch(RewardedVideoPositionEnum.Revive, () =>
            {
                Tell(AdEvent.CommonMonetizationEventRewardVideoDisplay);
                // The video ends later, when this window may be gone; the display is still
                // reported, but no chance is taken.
                if (this)
                    Decide(() =>
                    {
                        Level.TakeWeakenChance(CurrentChanceType);
                        // At once, because the level has stood still long enough.
                        CloseWindowWithinUIMgr();
                    });
            });
        }
    }

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        video = new VideoRequest();
        BindClick("Root/VideoButton", WatchAdTakeChance);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        base.OnOpenWindow(objs);
        // Its children bear the same names as the base panels, so Panel picks the matching one.
        foreach (var panel in GetItem("Root/VideoChance").Children)
            panel.Active = panel.Name == Panel;
        Tell(AdEvent.CommonMonetizationEventRewardVideoShouldDisplay);
    }

    // Besides what the gate tells of every video.
    private static void Tell(AdEvent what) =>
        BIManager.Instance.SendCommonMonetizationAdEvent(what, $"{RewardedVideoPositionEnum.Revive}");
}
