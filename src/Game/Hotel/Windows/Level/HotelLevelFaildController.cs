/*
 * Ends a lost level in one of three ways. Each button hands its own step to End, which runs it
 * inside Answer and then queues GAME_END. Upgrade and close share Exit and differ only in the
 * IsFailUpgrade flag, while retry sets IsRetryUINow and sends no exit event.
 */
using Engine.UI;
using Game.Config;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>A level is lost for good: its goals, the coins that the player keeps, and the ways on.</summary>
[WindowPath(UINameConst.LevelFail)]
public sealed class HotelLevelFaildController : LevelWindow
{
    /// <summary>First goes home, where the window with the level's goals and boosters opens.</summary>
    public void OnClickRetry() =>
        End(static () =>
        {
            // Set before Leave, so that the flag already stands when the leaving begins.
            GameStaticMemberManager.Instance.IsRetryUINow = true;
            HotelWindows.Leave();
        });

    public void OnClickUpgrade() => Exit(toUpgrades: true);

    public void OnClickClose() => Exit(toUpgrades: false);

    protected override void PrivateAwake()
    {
        BindClick("Root/ButtonGroup/RetryButton", OnClickRetry);
        BindClick("Root/ButtonGroup/ContinueButton", OnClickUpgrade);
        BindClick("Root/BGGroup/CloseButton", OnClickClose, "sfx_ui_Common_Cancel");
        EventDispatcher.Queue(EventEnum.HOTEL_LEVEL_FAILD);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        var kept = Paid;
        // Hidden while upgrades are locked, and on an activity map even when they are unlocked.
        GetItem("Root/ButtonGroup/ContinueButton").Active =
            HotelUnlockModel.Instance.IsUpgradeUnlock() && !HotelMapModel.Instance.IsActivityMap(ClientMgr.Instance.CurMapId);
        // With nothing kept, the note takes a text without a number.
        GetItem<Label>("Root/Note").Text =
            kept > 0 ? LocalizationManager.Say("UI_hotel_fail_kept", kept) : Label.Translate("UI_hotel_fail_again");
        LevelGoals.ShowOutcome(GetItem("Root/ObjectivesGroup/Objectives"), Level);
        GetItem<Engine.Animation.Character>("Root/Pelican/Figure").Play("sad");
        Appear();
    }

    private void Exit(bool toUpgrades) =>
        End(() =>
        {
            // Sent before Leave, because the id comes from the current level.
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventFailExit, $"{Level.Config.LevelId}");
            GameStaticMemberManager.Instance.IsFailUpgrade = toUpgrades;
            HotelWindows.Leave();
        });

    private void End(Action way) =>
        Answer(() =>
        {
            way();
            EventDispatcher.Queue(EventEnum.GAME_END, false);
        });
}
