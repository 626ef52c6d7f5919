/*
 * A home bar button that opens the ladder of videos and shows a reminder while a video can be
 * watched. Switch adds it to the left column or takes it away; Awake then ties the click and the
 * ad placement to it.
 */
using Engine;
using Engine.UI;
using Game.Ads;
using Game.Frame;
using Game.Homecoming;
using Game.Unlocks;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>Opens the ladder of videos from the home bar. Only the developer menu adds this button.</summary>
public sealed class RewardVideoButton : Component
{
    private GameObject reminder = null!;

    public static void Switch()
    {
        if (HomeBar.Instance is not { } bar)
            return;
        // The button is found by its name, which must stay equal to the class name. Otherwise a
        // second call would add another button instead of removing the first.
        if (bar.ParentOf(Frame.HomeColumn.Left).TryFind(nameof(RewardVideoButton)) is { } shown)
            shown.Destroy();
        else
            UI.UIRoot.CreateButton<RewardVideoButton>("UI/Osk3UI/MainUI/RewardVideoButton", bar.ParentOf(Frame.HomeColumn.Left));
    }

    protected override void Awake()
    {
        reminder = Node.Find("Reminder")!;
        Get<Button>()!.OnClick(ClickOnRewardVideo);
        AdRewardedVideoPlacementMonitor.Bind(Node, RewardedVideoPositionEnum.AdTask);
    }

    /// <summary>
    /// Asked each frame, so the reminder appears by itself when a pause ends or a video becomes
    /// ready.
    /// </summary>
    protected override void Update(float dt) => reminder.Active = WatchVideoTaskModel.Instance.CanWatchAd();

    private static void ClickOnRewardVideo()
    {
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventAdtaskIconTap, $"{RFMModel.Instance.GetClientTypeByRFM()}");
        HotelVideosFeature.OpenLadder();
    }
}
