using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Guide;
using Game.Home;
using Game.UI;

namespace Game.Hotel;

/// <summary>Shows the running step over the level, with the pieces of the card lessons. The pause button works through it.</summary>
[WindowPath(Path)]
public sealed class HotelLessonWindow : UIWindow
{
    public const string Path = "HotelUI/Lesson";

    // A mask cuts a hole of four fifths of its target's size each way.
    private const float HoleShare = 0.8f, LeaveSeconds = 0.3f, Edge = 14;

    private static readonly Vector2 TipSize = new(320, 52), BubbleFoot = new(154, -48), Below = new(0, -18);
    private static readonly GuideConfig Hole = new(), Ringed = new() { IsCircle1 = true };

    private GameObject target = null!;
    private GameGuideNpcSay npc = null!;
    private GameGuideTip tip = null!;
    private GameGuideTapContinue tapContinue = null!;
    private Tween? leaving;

    public static HotelLessonWindow? I => UIManager.Instance.GetOpenedWindowByPath<HotelLessonWindow>(Path);

    public GameGuideMask Mask { get; private set; } = null!;

    public GameGuideArrow Arrow { get; private set; } = null!;

    private static HotelGameGuideManager Lessons => HotelGameGuideManager.Instance;

    private static Vector2 TipPlace => (TipSize - Screen.Canvas) / 2 + new Vector2(Edge);

    /// <summary>The one that stands, or a new one in place of one that is leaving.</summary>
    public static HotelLessonWindow? Open()
    {
        if (I is { leaving: not null } old) old.CloseWindowWithinUIMgr();
        return I ?? UIManager.Instance.OpenWindow<HotelLessonWindow>(UIWindowType.Fixed);
    }

    public void ShowMask(HotelStepData data)
    {
        var step = data.step;
        Aim(data);
        if (!step.HasMask) Mask.Hide();
        else if (step.HoleRadius > 0) Mask.ChangeTarget(target, step.HasCircle ? Ringed : Hole, step.IsTransparentMask);
        else Mask.ChangeTarget(Vector2.Zero, 0, isTransparent: step.IsTransparentMask);
        if (step is { HasMask: true, HoleGradient: > 0 }) Mask.SetGradient1((int)step.HoleGradient);
    }

    public void ShowArrow(HotelStepData data)
    {
        Arrow.Hide();
        if (!data.step.HasArrow) return;
        Aim(data);
        Arrow.ArrowToRectTransform(target, Vector2.Zero);
        Arrow.SetCircleVisible(!data.step.HasMask);
    }

    /// <summary>The words step aside for hole and finger.</summary>
    public void Say(HotelGGStep step)
    {
        tapContinue.Hide();
        if (step.DialogKey.Length == 0)
        {
            if (npc.Node.Active) npc.HideAnim();
            return;
        }
        npc.NpcSay(step.DialogKey, GuidePiece.Pair(step.DialogPos), step.Character, Lessons.NpcScale, step.AnimaName);
        List<GuideBox> taken = [GuideBox.About(TipPlace, TipSize)];
        if (step.HoleRadius > 0) taken.Add(GuideBox.About(target.CanvasPosition, new Vector2(2 * step.HoleRadius)));
        if (step.HasArrow) taken.Add(Arrow.Box);
        npc.Node.Position += npc.Box.WayClearOf(taken);
        if (step.FinishType == (int)HotelGGEventTypeEnum.TouchAny)
            tapContinue.SetTapContinue(step.FixedDuration, npc.Node.Position + BubbleFoot * Lessons.NpcScale + Below);
    }

    /// <summary>Taps reach the level again at once.</summary>
    public void Leave()
    {
        if (leaving is not null) return;
        Mask.Hide();
        foreach (var piece in (GuidePiece[])[Arrow, npc, tip, tapContinue]) piece.PlayCloseAnimation();
        leaving = Tweens.Delay(LeaveSeconds, () => CloseWindowWithinUIMgr(), Node).SetReal();
    }

    /// <summary>The level's own screen takes it, and pauses.</summary>
    public override bool OnBackKey() => false;

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = PopsIn = false;
        target = GetItem("Target");
        (Mask, tip, npc) = (Piece<GameGuideMask>("GuideMask"), Piece<GameGuideTip>("GuideTip"), Piece<GameGuideNpcSay>("GuideNpc"));
        (tapContinue, Arrow) = (Piece<GameGuideTapContinue>("GuideTapContinue"), Piece<GameGuideArrow>("GuideArrow"));
        Mask.OnTouchMaskEvent = OnTouch;
        tip.Node.Size = TipSize;
        tip.SetTipsToLocalPos(TipPlace, Vector2.Zero, "UI_hotel_lesson_tip");
        tip.Show();
    }

    protected override void Tick(float dt)
    {
        Node.GetOrAdd<Group>().Alpha = Lessons.IsHeld ? 0 : 1;
        tip.Node.Position = TipPlace;
        if (Lessons.GuideStepExecutor is not { StepInfo: { HoleRadius: > 0 } step } running) return;
        Aim(running.Data);
        if (step.HasMask) Mask.Follow(target, null, Hole);
        if (step.HasArrow) Arrow.ArrowToRectTransform(target, Vector2.Zero);
    }

    private static void OnTouch(GameGuideTouchMaskEnum where, Vector2 pixel)
    {
        var isWithin = where == GameGuideTouchMaskEnum.Within;
        if (!isWithin && ClientMgr.Instance.HotelGameUIController is { } hud && GuideBox.Of(hud.PauseBtn).Holds(Camera.Interface.ScreenToCanvas(pixel))) hud.OnClickPauseBtn();
        else Lessons.OnTouchMaskEvent(isWithin ? HotelGGTouchMaskEnum.Within : HotelGGTouchMaskEnum.Outside, pixel);
    }

    private void Aim(HotelStepData data) => (target.CanvasPosition, target.Size) = (data.uiCenterPos, new Vector2(data.step.HoleRadius / HoleShare));

    private T Piece<T>(string name) where T : GuidePiece, new()
    {
        var piece = GetItem(name).Add<T>();
        piece.Hide();
        return piece;
    }
}
