using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config.General;
using Game.Frame;
using Game.UI;

namespace Game.Guide;

/// <summary>
/// Shows one step of a lesson over the game and ends it at the right touch. When the target is missing or disappears, the step
/// closes and is not learned yet.
/// </summary>
[WindowPath(QZ7GameGuideManager.Window)]
public sealed partial class GameGuideWindow : UIWindow
{
    private const float CloseSeconds = 0.42f;

    // Seconds to wait for the feature to be ready.
    private const float NoticePatience = 5;

    private GuideConfig? guideConfig;

    // Asked for while the present row disappears; it follows when the window has closed.
    private GuideConfig? next;
    private LessonTarget? lesson;
    private GuideStep step = null!;
    private GuideAim aim = new(static () => null);
    private bool closeAnimationPlaying;
    private bool isNoticed;
    private bool staysDark;

    /// <summary>The window while it is open.</summary>
    public static GameGuideWindow? I => UIManager.Instance.GetOpenedWindowByPath<GameGuideWindow>(QZ7GameGuideManager.Window);

    /// <summary>The node that the step points at, once there is one.</summary>
    public GameObject? Target => aim.Target;

    /// <summary>Whether the right touch would end the step now.</summary>
    public bool TakesTouches =>
        aim.TakesTouches && !closeAnimationPlaying && gameGuideTapContinue.IsAllowClick && !step.EndsByPlaying && IsTargetReady;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private Group Touch => Node.GetOrAdd<Group>();

    private bool IsTargetReady => !step.WaitsForNotice || isNoticed || aim.Age > NoticePatience;

    public bool CheckIsRunningGuideId(int guideId) => (next ?? guideConfig)?.Id == guideId;

    /// <summary>Lets the pieces disappear, and closes. Only a row that is asked for after this call follows.</summary>
    public void FadeOut()
    {
        next = null;
        Touch.BlocksPointers = lesson is not { IsMove: true };
        if (closeAnimationPlaying)
        {
            KeepDark(false);
            return;
        }
        closeAnimationPlaying = true;
        Touch.Interactable = false;
        pieces.ForEach(static piece => piece.PlayCloseAnimation());
        Tweens.Delay(CloseSeconds, CloseGuide, Node);
    }

    public override void CloseWindowWithinUIMgr(bool destroy = true) => FadeOut();

    /// <summary>
    /// Counts as a tap where the pelican only talks. Any other step is closed, because the player does not want it; so is one that
    /// would still keep her waiting.
    /// </summary>
    public override bool OnBackKey()
    {
        if (guideConfig is null || closeAnimationPlaying)
            return true;
        if (!guideConfig.IsAddTapCountinue || !IsTargetReady)
            Guides.Decline((QZ7GameGuideType)guideConfig.Id);
        else if (TakesTouches)
            End();
        return true;
    }

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        CreatePieces();
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.CardPass_GMSettleCardPass, _ => FadeOut());
        AddEvent<GuideConfig>(EventEnum.NoticeSpecialGuideEnd, OnNoticeSpecialGuideEnd);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (!Read(objs, out GuideConfig row))
            FadeOut();
        else if (closeAnimationPlaying && row.Id != (int)QZ7GameGuideType.JackPotCardShow)
            FollowWith(row);
        else if (row != guideConfig || closeAnimationPlaying)
            ShowGuidePanel(row);
        // The same row may be asked for again: a level offers its first lesson after every card. The statistics hear of each time.
        else if (Target is not null)
            GuideSteps.Appear(row);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        Node.KillTweens();
        Guides.OnWindowClosed(guideConfig);
        guideConfig = null;
        next = null;
        closeAnimationPlaying = false;
        staysDark = false;
    }

    protected override void Tick(float dt)
    {
        if (guideConfig is null || closeAnimationPlaying)
            return;
        var isNew = Target is null;
        if (aim.Look(dt) is { } target)
        {
            if (isNew)
                AddGuideComponent(target, guideConfig);
            else
                FollowGently(target, guideConfig, dt);
        }
        else if (aim.IsLost)
            Guides.Lose(guideConfig);
    }

    private void ShowGuidePanel(GuideConfig row)
    {
        // The jackpot's lesson does not wait until the one before it has disappeared.
        Node.KillTweens();
        closeAnimationPlaying = false;
        Touch.Interactable = Touch.BlocksPointers = true;
        next = null;
        Guides.TellStepGone(guideConfig);
        guideConfig = row;
        lesson = LessonSocket.TargetOf(row);
        step = GuideSteps.Of(row);
        aim = new GuideAim(() => lesson?.Find(row), lesson?.Delay ?? 0);
        isNoticed = false;
        foreach (var piece in pieces)
            if (piece != gameGuideMask || !staysDark)
                piece.Hide();
        staysDark = false;
        // Blocks the screen until the target is there.
        if (row.IsClickMaskBg)
            gameGuideTouchAnywhere.Show(isAlpha: false, row.IsRaycastLocationInValid);
    }

    private void OnTouchMaskEvent(GameGuideTouchMaskEnum kind, Vector2 screenPos)
    {
        if (!TakesTouches)
            return;
        var place = Camera.Interface.ScreenToCanvas(screenPos);
        // What lies beside the target can be tapped too, so the round hole about it counts for nothing.
        if (lesson?.Beside is not null && !GuideBox.Of(Target!).Holds(place))
            kind = GameGuideTouchMaskEnum.Outside;
        if (
            kind == GameGuideTouchMaskEnum.Within
            || guideConfig!.CompleteCondition == (int)GameGuideCompleteConditionEnum.TouchScene
        )
            End();
        else if (lesson?.Beside is { } beside)
            beside(place);
        // After a tap beside the hole, the next may be an accident too.
        else if (kind == GameGuideTouchMaskEnum.Outside)
            aim.IgnoreTouches();
    }

    // Closes first, because what follows the lesson may bring the next row, or close this window.
    private void End()
    {
        FadeOut();
        GuideSteps.End(guideConfig!);
    }

    // A feature reports that the player has turned a card, which ends that lesson, or that the target has stopped moving.
    private void OnNoticeSpecialGuideEnd(GuideConfig row)
    {
        if (closeAnimationPlaying)
            return;
        if (row.CompleteCondition == (int)GameGuideCompleteConditionEnum.ClickHandCard && row.Id == guideConfig?.Id)
            End();
        else if (row.CompleteCondition == (int)GameGuideCompleteConditionEnum.TouchScene)
            isNoticed = true;
    }

    // The screen stays dark between two steps that both darken it.
    private void FollowWith(GuideConfig row)
    {
        next = row;
        Touch.BlocksPointers = true;
        KeepDark(HasShade(row) && HasShade(guideConfig) && gameGuideMask.Node.Active);
    }

    private void KeepDark(bool stays)
    {
        if (stays == staysDark)
            return;
        staysDark = stays;
        if (stays)
            gameGuideMask.Stay();
        else
            gameGuideMask.PlayCloseAnimation();
    }

    private static bool HasShade(GuideConfig? row) => row is { IsAddMask: true } && LessonSocket.TargetOf(row)?.Beside is null;

    private void CloseGuide()
    {
        if (next is { } row && staysDark && UIManager.Instance.Stack is [.., var top] && top == this)
        {
            closeAnimationPlaying = false;
            next = null;
            // Cleared, so that the same row can begin once more.
            if (row == guideConfig)
                guideConfig = null;
            Guides.OpenGameGuideWindow(row);
            return;
        }
        if (next is not null)
            Guides.DelayStartGuide(next);
        base.CloseWindowWithinUIMgr();
    }
}
