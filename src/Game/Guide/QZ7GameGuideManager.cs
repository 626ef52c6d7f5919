using Engine.Animation;
using Game.Cards.Rules;
using Game.Config.General;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Guide;

/// <summary>
/// Features ask here for their lessons when they are due. A lesson without a row or a target, or one that is learned, is skipped,
/// so that the game never waits for it.
/// </summary>
public sealed partial class QZ7GameGuideManager : Singletion<QZ7GameGuideManager>
{
    public const string Window = "CardCommonUI/Prefabs/GameGuidePanel";

    // For this visit to the screen: the lessons that the player has learned, those that she has closed, and those without a
    // target.
    private readonly HashSet<QZ7GameGuideType> learnedHere = [];
    private readonly HashSet<QZ7GameGuideType> declinedHere = [];
    private readonly HashSet<QZ7GameGuideType> lostHere = [];
    private bool hadAnotherKind;

    // The row that opens in the next frame.
    private GuideConfig? delayed;

    /// <summary>Called with each row that leaves the screen, learned or not.</summary>
    public event Action<GuideConfig>? StepGone;

    /// <summary>The id of the level that is played; null for none. The card game sets it.</summary>
    public static Func<int?> PlayedLevel { get; set; } = static () => null;

    /// <summary>True while nothing lies over the home screen.</summary>
    public static bool IsOnlyHomeOpen => HomeBar.IsAlone;

    /// <summary>
    /// Whether a lesson is being given: ask this before another one begins. It stays true in the frame between two steps, when
    /// <see cref="CheckGuideIsRunning"/> sees none on the screen.
    /// </summary>
    public bool IsRunning { get; private set; }

    /// <summary>Whether the player is still new enough for lessons.</summary>
    public bool IsGuide => Saved.CurrentSolitaireLevel < CardPassModle.GetNormalPassFinalLevel();

    private static StorageSolitaire Saved => StorageManager.Instance.GetStorage<StorageSolitaire>();

    public void Init()
    {
        IsRunning = false;
        BeginVisit();
    }

    /// <summary>Called when the player comes home or to a level: lessons that she has closed may be offered again.</summary>
    public void BeginVisit()
    {
        learnedHere.Clear();
        declinedHere.Clear();
        lostHere.Clear();
        hadAnotherKind = false;
    }

    /// <summary>Called for a lesson of another kind, or for something else that is as new to the player.</summary>
    public void NoteOtherLesson() => hadAnotherKind = true;

    /// <summary>Whether the player has seen other lessons than these on this visit. One new thing at a time is enough.</summary>
    public bool HadOtherLesson(params QZ7GameGuideType[] steps) =>
        hadAnotherKind || learnedHere.Concat(declinedHere).Except(steps).Any();

    public GuideConfig? GetGuideConfig(QZ7GameGuideType guide) => GameGuideModel.Instance.GetTableGuideConfigById((int)guide);

    /// <summary>Whether the lesson can be given now.</summary>
    public bool CheckDoGuide(QZ7GameGuideType guide)
    {
        if (GameOptions.Current.NoLessons || declinedHere.Contains(guide) || lostHere.Contains(guide) || !CheckHomeGuide(guide))
            return false;
        var row = GetGuideConfig(guide)!;
        return CheckConditionAllow(row) && LessonSocket.TargetOf(row) is not null;
    }

    /// <summary>The same for a lesson that follows another.</summary>
    public bool CheckDoGuide(QZ7GameGuideType guide, QZ7GameGuideType front) =>
        GetState(front) == QZ7GuideState.Over && CheckDoGuide(guide);

    /// <summary>The same on the home screen, while no window is open over it.</summary>
    public bool CheckDoMainUIGuide(QZ7GameGuideType guide) => CheckDoGuide(guide) && IsOnlyHomeOpen;

    /// <summary>Whether there is such a lesson and it is not learned yet.</summary>
    public bool CheckHomeGuide(QZ7GameGuideType guide) =>
        GetGuideConfig(guide) is not null && GetState(guide) != QZ7GuideState.Over;

    /// <summary>Gives the lesson if it can be given, in place of one that shows; true when it was.</summary>
    public bool DoGuide(QZ7GameGuideType guide)
    {
        if (!CheckDoGuide(guide))
            return false;
        OpenGameGuideWindow(guide);
        IsRunning = true;
        return true;
    }

    public bool DoGuide(QZ7GameGuideType guide, QZ7GameGuideType front) =>
        GetState(front) == QZ7GuideState.Over && DoGuide(guide);

    /// <summary>
    /// Gives the player the item that a lesson needs, once. If she has closed the lesson and used the item without it, the lesson
    /// counts as learned, and the result is false.
    /// </summary>
    public bool Equip(QZ7GameGuideType guide, bool hasOne, Action give)
    {
        if (hasOne)
            return true;
        var isFirst = GetState(guide) == QZ7GuideState.Lock;
        StorageManager.Instance.InOneWrite(() =>
        {
            if (isFirst)
                give();
            SetState(guide, isFirst ? QZ7GuideState.Running : QZ7GuideState.Over);
        });
        return isFirst;
    }

    public void EndGuide(QZ7GameGuideType guide)
    {
        SetState(guide, QZ7GuideState.Over);
        learnedHere.Add(guide);
        IsRunning = false;
        if (GameGuideWindow.I is { } window && window.CheckIsRunningGuideId((int)guide))
            window.FadeOut();
    }

    public QZ7GuideState GetState(QZ7GameGuideType guide) =>
        GetGuideConfig(guide) is null ? QZ7GuideState.Lock : (QZ7GuideState)Saved.GuideData.GetValueOrDefault((int)guide);

    public void SetState(QZ7GameGuideType guide, QZ7GuideState state)
    {
        if (GetGuideConfig(guide) is not null)
            Saved.GuideData[(int)guide] = (int)state;
    }

    /// <summary>Forgets that the lesson was given.</summary>
    public void ClearGuide(QZ7GameGuideType guide) => Saved.GuideData.Remove((int)guide);

    /// <summary>Whether a lesson is on the screen.</summary>
    public bool CheckGuideIsRunning() => IsRunning && GameGuideWindow.I is not null;

    /// <summary>Also true in the frame between two steps, when no window is open.</summary>
    public bool CheckIsRunningGuideId(QZ7GameGuideType guide)
    {
        if (!IsRunning)
            return false;
        return GameGuideWindow.I is { } window ? window.CheckIsRunningGuideId((int)guide) : delayed?.Id == (int)guide;
    }

    /// <summary>Shows the step whether it is due or not.</summary>
    public void OpenGameGuideWindow(QZ7GameGuideType guide)
    {
        if (GetGuideConfig(guide) is { } row)
            OpenGameGuideWindow(row);
    }

    public void OpenGameGuideWindow(GuideConfig row)
    {
        delayed = null;
        LessonSocket.TargetOf(row)?.Open?.Invoke(row);
        // An open lesson is closed first, so that it opens on top. In its old place in the stack it would close the windows that
        // have opened over it.
        if (GameGuideWindow.I is { } window && UIManager.Instance.Stack is [.., var top] && top != window)
            UIManager.Instance.CloseWindow(Window);
        UIManager.Instance.OpenWindow(Window, row);
    }

    /// <summary>Shows the step in the next frame, unless another one, or none, is asked for before.</summary>
    public void DelayStartGuide(GuideConfig? row)
    {
        delayed = row;
        Tweens.Delay(0, () =>
        {
            if (row is not null && delayed == row)
                OpenGameGuideWindow(row);
        });
    }

    /// <summary>Closes the step, which is not learned yet.</summary>
    public void CloseGameGuideWindow()
    {
        if (GameGuideWindow.I is not { } window)
            return;
        window.FadeOut();
        IsRunning = false;
    }

    /// <summary>Called when the player closes a lesson: it is not offered again until her next visit.</summary>
    internal void Decline(QZ7GameGuideType guide)
    {
        declinedHere.Add(guide);
        CloseGameGuideWindow();
        EventDispatcher.Queue(EventEnum.OnLessonDeclined);
    }

    /// <summary>Called when the window closes. The lessons go on if a row, perhaps the same again, opens in the next frame.</summary>
    internal void OnWindowClosed(GuideConfig? row)
    {
        if (row != delayed)
            TellStepGone(row);
        if (delayed is null)
            IsRunning = false;
    }

    internal void TellStepGone(GuideConfig? row)
    {
        if (row is not null)
            StepGone?.Invoke(row);
    }

    /// <summary>
    /// Called when a step's target is missing. A lesson that blocks the screen while it looks for one is not tried again on this
    /// visit.
    /// </summary>
    internal void Lose(GuideConfig row)
    {
        if (row.IsClickMaskBg)
            lostHere.Add((QZ7GameGuideType)row.Id);
        CloseGameGuideWindow();
    }

    // A lesson about one level is not given in another one.
    private static bool CheckConditionAllow(GuideConfig row) =>
        row.Condition1 != (int)GameGuideConditionTypeEnum.CardPassStart || PlayedLevel() is not { } pass || pass == row.Param1;
}
