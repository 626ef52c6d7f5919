using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config.Hotel;
using Game.Guide;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// Shows the running step over the level, with the pieces of the card lessons. The pause button works through it.
/// </summary>
[WindowPath(Path)]
public sealed class HotelLessonWindow : UIWindow
{
    public const string Path = "HotelUI/Lesson";

    private const float LeaveSeconds = 0.3f;

    private static readonly Vector2 BubbleFoot = new(154, -48);
    private static readonly Vector2 Below = new(0, -18);

    private HotelGuideNpcSay npc = null!;
    private HotelGuideTip tip = null!;
    private GameGuideTapContinue tapContinue = null!;
    private Tween? leaving;
    private HotelStepData shown;

    public static HotelLessonWindow? I => UIManager.Instance.GetOpenedWindowByPath<HotelLessonWindow>(Path);

    public HotelGuideMask Mask { get; private set; } = null!;

    public HotelGuideArrow Arrow { get; private set; } = null!;

    private static HotelGameGuideManager Lessons => HotelGameGuideManager.Instance;

    /// <summary>The open window, or a new one if that is closing.</summary>
    public static HotelLessonWindow? Open()
    {
        if (I is { leaving: not null } old)
            old.CloseWindowWithinUIMgr();
        return I ?? UIManager.Instance.OpenWindow<HotelLessonWindow>(UIWindowType.Fixed);
    }

    public void ShowMask(HotelStepData data)
    {
        shown = data;
        var step = data.step;
        if (!step.HasMask)
            Mask.Hide();
        else if (step.HoleRadius > 0)
            Mask.ChangeTarget(
                data.uiCenterPos,
                step.HoleRadius,
                (int)step.HoleGradient,
                step.IsTransparentMask,
                step.HasCircle,
                data.CounterSize
            );
        else
            Mask.HideMaskHole(step.IsTransparentMask);
    }

    public void ShowArrow(HotelStepData data)
    {
        Arrow.Hide();
        if (!data.step.HasArrow)
            return;
        Arrow.PointTo(data.uiCenterPos, data.step.HoleRadius);
        Arrow.SetCircleVisible(!data.step.HasMask);
    }

    /// <summary>Shows the words of a step where they do not cover the hole and the finger.</summary>
    public void Say(HotelGGStep step)
    {
        tapContinue.Hide();
        if (step.DialogKey.Length == 0)
        {
            if (npc.Node.Active)
                npc.HideAnim();
            return;
        }
        npc.NpcSay(step.DialogKey, GuidePiece.Pair(step.DialogPos), step.Character, Lessons.NpcScale, step.AnimaName);
        List<GuideBox> taken = [HotelGuideTip.Box];
        if (step.HoleRadius > 0)
            taken.Add(GuideBox.About(shown.uiCenterPos, shown.HoleSize));
        if (step.HasArrow)
            taken.Add(Arrow.Box);
        npc.Node.Position += npc.Box.WayClearOf(taken);
        if (step.FinishType == (int)HotelGGEventTypeEnum.TouchAny)
            tapContinue.SetTapContinue(step.FixedDuration, npc.Node.Position + BubbleFoot * Lessons.NpcScale + Below);
    }

    /// <summary>Closes the window; taps reach the level at once.</summary>
    public void Leave()
    {
        if (leaving is not null)
            return;
        Mask.Hide();
        foreach (var piece in (GuidePiece[])[Arrow, npc, tip, tapContinue])
            piece.PlayCloseAnimation();
        leaving = Tweens.Delay(LeaveSeconds, () => CloseWindowWithinUIMgr(), Node).SetReal();
    }

    /// <summary>Left to the level's own screen, which pauses.</summary>
    public override bool OnBackKey() => false;

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        Mask = Piece<HotelGuideMask>("GuideMask");
        tip = Piece<HotelGuideTip>("GuideTip");
        npc = Piece<HotelGuideNpcSay>("GuideNpc");
        tapContinue = Piece<GameGuideTapContinue>("GuideTapContinue");
        Arrow = Piece<HotelGuideArrow>("GuideArrow");
        Mask.OnTouchMaskEvent = OnTouch;
        tip.Show();
    }

    protected override void Tick(float dt)
    {
        Node.GetOrAdd<Group>().Alpha = Lessons.IsHeld ? 0 : 1;
        if (Lessons.GuideStepExecutor is not { } running || running.StepInfo.HoleRadius <= 0)
            return;
        var step = running.StepInfo;
        shown = running.Data;
        if (step.HasMask)
            Mask.Follow(shown.uiCenterPos, step.HoleRadius, shown.CounterSize);
        if (step.HasArrow)
            Arrow.PointTo(shown.uiCenterPos, step.HoleRadius);
    }

    private static void OnTouch(HotelGGTouchMaskEnum where, Vector2 pixel)
    {
        if (
            where == HotelGGTouchMaskEnum.Outside
            && ClientMgr.Instance.HotelGameUIController is { } hud
            && GuideBox.Of(hud.PauseBtn).Holds(Camera.Interface.ScreenToCanvas(pixel))
        )
            hud.OnClickPauseBtn();
        else
            Lessons.OnTouchMaskEvent(where, pixel);
    }

    private T Piece<T>(string name)
        where T : GuidePiece, new()
    {
        var piece = GetItem(name).Add<T>();
        piece.Hide();
        return piece;
    }
}
