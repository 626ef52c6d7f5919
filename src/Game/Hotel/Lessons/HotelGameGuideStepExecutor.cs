/*
 * Carries one lesson step from its beginning to its end. OnStepBegan starts the clock, sets up the
 * mask and arrow from Data, runs the step's two actions and shows its words. OnGameEvent and
 * OnTouchMaskEvent then set IsStepFinished, and IsFinished adds the two ends that need no event: a
 * time limit and an immediate finish. KeepTime has to run in each frame, because both time tests
 * count from StartTimestamp, which it moves on while the lessons are held. Data is worked out anew
 * at each read, so reading it again follows a target that moves.
 */
using System.Globalization;
using Engine;
using Engine.Animation;
using Game.Common;
using Game.Config.Hotel;
using Game.Frame;
using Game.Guide;
using static Game.Hotel.HotelGGEventTypeEnum;
using static Protocol.BiEventQuillane.Types;
using static Protocol.BiEventQuillane.Types.GameEventType;
using Act = Game.Hotel.HotelGGStepActionTypeEnum;
using Bind = Game.Hotel.HotelGGHoleBindTypeEnum;

namespace Game.Hotel;

/// <summary>One step of a lesson: changes the level, points at something, speaks, and knows when it is done.</summary>
public sealed partial class HotelGameGuideStepExecutor(HotelGGStep step, HotelGameGuideManager mgr)
{
    private const int FirstGuestServed = 215;

    // From the feet up to a point about which a hole shows the face and the order above it.
    private static readonly Vector2 Brow = new(0, -115);

    /// <summary>
    /// By step id, what OnStepBegan reports. A step that is missing here reports nothing when it
    /// begins.
    /// </summary>
    private static readonly Dictionary<int, GameEventType> Statistics = new()
    {
        [202] = GameEventFteStoryeTarget,
        [203] = GameEventFteStoryeGuest,
        [206] = GameEventFteStoryReception,
        [211] = GameEventFteActWaiter1,
        [215] = GameEventFteStoryWaiter2,
        [401] = GameEventFteHighlightEntry12,
        [408] = GameEventFteStoryGold,
        [603] = GameEventFteStoryThrow,
        [607] = GameEventFteStoryDrinkMachinedrinkMachine,
        [806] = GameEventFteStoryLikes,
        [1101] = GameEventFteStoryKitchen,
        [1104] = GameEventFteStoryFood,
        [1502] = GameEventFteStoryMagic,
        [2203] = GameEventFteStoryPhonograp,
        [2303] = GameEventFteHighlightStart122,
    };

    /// <summary>
    /// Owned is the count before the gift, stored by Run and compared by TakeGiftBack. Null while
    /// the step has given nothing.
    /// </summary>
    private (int Id, int Owned)? gift;
    /// <summary>
    /// When KeepTime last ran, or when the step began if it has not run yet.
    /// </summary>
    private double lookedAt;

    /// <summary>Moves on by the time that a window holds the level.</summary>
    public double StartTimestamp { get; private set; }

    public HotelGGStep StepInfo => step;

    public bool IsStepFinished { get; private set; }

    /// <summary>
    /// FixedDuration delays this just for TouchAny and TouchHole steps; for the others
    /// IfPassDuration is true from the start.
    /// </summary>
    public bool TakesTouches => !IsStepFinished && !mgr.IsHeld && IfPassDuration(step.FinishType);

    /// <summary>The booster at which the step points: the sweets, unless it names the helping hand.</summary>
    public int Booster => step.HoleBindValue == BoosterItems.HelpingHand ? BoosterItems.HelpingHand : BoosterItems.Sweets;

    /// <summary>Where the hole must be now.</summary>
    public HotelStepData Data => new(step, (Target() ?? Vector2.Zero) + GuidePiece.Pair(step.HoleMarginPos), Counter?.Size);

    private HotelGGEventTypeEnum Finish => (HotelGGEventTypeEnum)step.FinishType;

    private static HotelGameUIController? Hud => ClientMgr.Instance.HotelGameUIController;

    // Counters get a hole of their own shape, because a circle of that width would also show the rooms below.
    private GuideBox? Counter
    {
        get
        {
            // Null, also while there is no HUD, leaves CounterSize empty, and the hole is then
            // round.
            var counter = (Bind)step.HoleBindType switch
            {
                Bind.Objective => Hud?.TsObjective.Parent,
                Bind.GuestCount => Hud?.TsPeople.Parent,
                Bind.LoveProgressBar => Hud?.LoveProgressbar?.Node,
                _ => null,
            };
            return counter is null ? null : GuideBox.Of(counter);
        }
    }

    /// <summary>0 is the left one.</summary>
    public static void PressHand(int hand)
    {
        if (hand == 0)
            Hud?.OnClickLeftHandBtn();
        else
            Hud?.OnClickRightHandBtn();
    }

    public void OnStepBegan()
    {
        if (Statistics.TryGetValue(step.StepId, out var told))
            HotelBI.Instance.SendGameEvent(told);
        StartTimestamp = Time.Now;
        lookedAt = StartTimestamp;
        // Without a level the step still has its report and its clock, but no mask, voice, action
        // or words.
        if (mgr.LevelCollection is not { } level)
            return;
        level.SceneCtr.SetAllowClickDesk(step.FreeClick);
        level.SceneCtr.SetAllowDoubleClickDesk(step.AllowDoubleClick);
        if (step.Voice.Length > 0)
            AudioManager.Instance.PlaySound(step.Voice);
        // The mask and arrow come before Say, which places the words around the hole and the
        // finger.
        mgr.InitMask(Data);
        mgr.InitArrow(Data);
        Run(level, (Act)step.ActionType1, step.ActionParm1);
        Run(level, (Act)step.ActionType2, step.ActionParm2);
        HotelLessonWindow.I?.Say(step);
    }

    public bool IsFinished()
    {
        // A DelayEndTime of 0 or less means no limit. With 3, a step that began at 10 ends at 13,
        // or at 15 if it was held for 2 seconds in between.
        var isTimeUp = step.DelayEndTime > 0 && Time.Now - StartTimestamp >= step.DelayEndTime;
        return isTimeUp || IsStepFinished || Finish == Immediately;
    }

    public void OnStepEnded()
    {
        // This step reports twice: its entry in Statistics when it begins, and this event when it
        // ends.
        if (step.StepId == FirstGuestServed)
            HotelBI.Instance.SendGameEvent(GameEventFteFirstTreatGuest);
    }

    public void OnGameEvent(HotelGGEventTypeEnum eType, int paramId)
    {
        // The kind must be the one the step waits for and also stand in EndSteps. TouchAny and
        // TouchHole do not stand there, so an event of those kinds cannot replace a press on the
        // mask.
        if (eType != Finish || !LessonEvents.EndsStep(eType))
            return;
        // An empty list accepts any id. With "12,15" the ids 12 and 15 end the step; an entry that
        // is not a number becomes null, which equals no id.
        if (step.FinishParm1.Length == 0 || step.FinishParm1.Split(',').Any(id => Number(id) == paramId))
            IsStepFinished = true;
    }

    public void OnTouchMaskEvent(HotelGGTouchMaskEnum result)
    {
        if (!IfPassDuration(step.FinishType))
            return;
        // The && binds first: TouchAny accepts a press anywhere, TouchHole just one within the
        // hole. Steps with another finish pass the time test above but match neither.
        if (Finish == TouchAny || Finish == TouchHole && result == HotelGGTouchMaskEnum.Within)
            IsStepFinished = true;
    }

    /// <summary>False while it is too early for a touch to end the step. Other events are never too early.</summary>
    public bool IfPassDuration(int finishEvent) =>
        (HotelGGEventTypeEnum)finishEvent is not (TouchAny or TouchHole) || Time.Now - StartTimestamp >= step.FixedDuration;

    /// <summary>Called each frame: the pause window does not use up the time of a step.</summary>
    internal void KeepTime()
    {
        // Adds just the time since the last call, so lookedAt must be renewed below in frames that
        // are not held too. Otherwise the first held frame would add all the time since the step
        // began.
        if (mgr.IsHeld)
            StartTimestamp += Time.Now - lookedAt;
        lookedAt = Time.Now;
    }

    /// <summary>Takes the gift of an interrupted step back: it comes again with the step.</summary>
    internal void TakeGiftBack()
    {
        // With 2 owned before, the gift makes 3 and this sets 2 again. If the player has already
        // used it, the count is back at 2 and stays.
        if (gift is { } given && HotelItemModel.Instance.ItemNumber(given.Id) > given.Owned)
            HotelItemModel.Instance.SetItemNumber(given.Id, given.Owned);
    }

    private static int? Number(string text) => int.TryParse(text, out var number) ? number : null;

    private static Vector2? Middle(GameObject? node) => node is null ? null : GuideBox.Of(node).Middle;

    /// <summary>
    /// Null without a map or level, or when the target is not there now. Data then falls back to
    /// the canvas's zero point plus the step's margin.
    /// </summary>
    private Vector2? Target()
    {
        if (ClientMgr.Instance.MapBaseController is not { } map || mgr.LevelCollection is not { } level)
            return null;
        var floor = level.SceneCtr;
        var value = step.HoleBindValue;
        return (Bind)step.HoleBindType switch
        {
            Bind.Area => map.GetAreaWorldPosById(value),
            Bind.Hand => Middle(value == 0 ? Hud?.LeftHandBtn : Hud?.RightHandBtn),
            Bind.Item => Middle(Hud?.BoosterButton(Booster)),
            Bind.Npc => Face(value == 0 ? floor.Receptionist : floor.Waiter),
            Bind.Objective or Bind.GuestCount or Bind.LoveProgressBar => Counter?.Middle,
            Bind.Guest => Face(floor.GetGuestByID(value)),
            Bind.GuestInGold => Face(level.GetGoldOrderGuest()),
            Bind.GuestInSlot => Face(level.GetCallSlotGuest()),
            Bind.CancelMove => Middle(Hud?.ClearStepBtn),
            Bind.GuestInLevelRush => Face(level.GetLevelRushOrderGuest()),
            Bind.MoreCoinOrderGuest => Face(level.CurMoreCoinOrderGuest),
            Bind.VIPGuest => Face(level.GetCurVipGuest()),
            _ => null,
        };

        // Brow is added before the conversion because it is measured on the map, where up is
        // negative; on the canvas up is positive.
        Vector2? Face(Character? person) => map.View.ViewOf(person) is { } view ? map.ToCanvas(view.Feet + Brow) : null;
    }

    private void Run(HotelLevelCollection level, Act action, string text)
    {
        var floor = level.SceneCtr;
        var number = Number(text);
        // There is no default: an unknown action, or one whose parameter fails its guard, does
        // nothing.
        switch (action)
        {
            case Act.PauseGame or Act.ResumeGame:
                mgr.MakePause = action == Act.PauseGame;
                if (mgr.MakePause)
                    level.Pause();
                else
                    level.Resume();
                break;
            case Act.WaitForSeconds:
                // The invariant culture reads "1.5" alike in all device languages. Text that
                // cannot be read leaves 0 seconds, so the end still comes and a step waiting for
                // it does not hang.
                _ = float.TryParse(text, CultureInfo.InvariantCulture, out var seconds);
                // The level id is read when the delay runs out, not when the step begins.
                Tweens.Delay(seconds, () => floor.Guide(WaitForSecondsEnd, ClientMgr.Instance.CurLevelId)).SetReal();
                break;
            case Act.PauseTime:
                level.PauseTime();
                break;
            case Act.ResumeTime:
                level.ResumeTime();
                break;
            case Act.PickTwoItems when number > 0 && floor.GetItem(number.Value) is { } goods:
                // Both hands are emptied first, so that the same goods can then be taken twice.
                floor.Waiter.ThrowItem(HandType.LeftHand);
                floor.Waiter.ThrowItem(HandType.RithtHand);
                floor.Waiter.TakeItem(goods);
                floor.Waiter.TakeItem(goods);
                break;
            case Act.RoomDirty:
                floor.AllRoomDirty();
                break;
            case Act.CallRoomService:
                // Unlike the actions with a guard, this one also runs without a readable number,
                // and then passes 0.
                floor.TriggerGuestCallService(number ?? 0);
                break;
            case Act.FreeItem when number is { } id:
                // Must be counted before AddItem, or TakeGiftBack would take the gift for
                // something already owned.
                gift = (id, HotelItemModel.Instance.ItemNumber(id));
                HotelItemModel.Instance.AddItem(id, 1, new(ItemChangeReason.Fte), disEvent: false);
                Hud?.RefreshBoosters();
                break;
            case Act.GuestLeaveRoom when number is { } id:
                floor.TriggerGuestLeaveRoom(id);
                break;
            case Act.ShowRepeatLike:
                level.ShowRepeatLike();
                break;
            case Act.HideRepeatLike:
                level.HideRepeatLike();
                break;
            case Act.DropItem when number is { } hand:
                PressHand(hand);
                break;
        }
    }
}
