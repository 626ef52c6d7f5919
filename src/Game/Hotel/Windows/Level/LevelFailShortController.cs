/*
 * Marks the goals that failed, waits StaySeconds, plays the disappearing animation and,
 * LeaveSeconds later, closes and opens the offer of a chance. Control runs from OnOpenWindow
 * through LaterClose to OfferChance, each started by a delay.
 */
using Engine.Animation;
using Engine.UI;

namespace Game.Hotel;

/// <summary>Shows for a moment what went wrong, then opens the second chance.</summary>
public sealed class LevelFailShortController : LevelWindow
{
    public const string Path = "HotelUI/LevelFailShort";

    private const float StaySeconds = 2.2f;
    private const float LeaveSeconds = 0.7f;

    /// <summary>
    /// Stays true once set, so a second call of LaterClose replays the animation but schedules no
    /// second offer.
    /// </summary>
    private bool isLevelChanceOpening;

    /// <summary>The paused level waits for this window, so no other may close it.</summary>
    public override bool IsLocked => true;

    public void LaterClose()
    {
        Get<Animator>()!.Play("LevelFailShort_disappear");
        if (isLevelChanceOpening)
            return;
        isLevelChanceOpening = true;
        Tweens.Delay(LeaveSeconds, OfferChance, Node).SetReal();
    }

    protected override void PrivateAwake() => PopsIn = false;

    protected override void OnOpenWindow(object[] objs)
    {
        var goals = GetItem("Root/GoalGroup/Objectives");
        var text = GetItem<Label>("Root/DescribeText");
        var main = GetItem("MainObjective", goals);
        // The main goal appears only when no mishap explains the failure: 60 of 85 coins shows it,
        // but 60 of 85 with a dropped item does not.
        main.Active = Level.FaildReason.Count == 0 && Level.Current < Level.CompleteTarget;
        foreach (var objective in LevelGoals.Objectives)
            GetItem(LevelGoals.NodeOf(objective), main).Active = objective == Level.CompleteCondition;
        GetItem<Image>("Objective1/Coin", main).Sprite = HotelUtils.GetCurCoinSprite();
        foreach (var mishap in LevelGoals.Mishaps)
        {
            var hasHappened = Level.FaildReason.Contains(mishap);
            GetItem(LevelGoals.NodeOf(mishap), goals).Active = hasHappened;
            // Later mishaps overwrite the text, so a missed guest and a missed order give the
            // order's words. Without a mishap the label is left alone.
            if (hasHappened)
                text.Key = WordOf(mishap);
        }
        Tweens.Delay(StaySeconds, LaterClose, Node).SetReal();
    }

    private void OfferChance()
    {
        CloseWindowWithinUIMgr();
        HotelUtils.OpenLevelChanceUI();
    }

    /// <summary>
    /// MissGuest takes the default branch.
    /// </summary>
    private static string WordOf(eFaildConditionType mishap) =>
        mishap switch
        {
            eFaildConditionType.Drop => "UI_level_fail_loseitem",
            eFaildConditionType.MissOrder => "UI_level_fail_loseorder",
            _ => "UI_level_fail_loseguest",
        };
}
