/*
 * Draws the running lesson step: the mask with its hole, the finger, the speaker's words and the
 * hint to tap. ShowMask stores the step's data in shown, and Say reads it to keep the words off
 * the hole, so ShowMask and ShowArrow come before Say. After that, Tick reads the executor's Data
 * in each frame and moves the hole and finger with their target. Presses on the mask go back to
 * the lesson manager through OnTouch.
 */
using Engine;
using Engine.UI;
using Game.Config.Hotel;
using Game.Guide;
using Game.UI;

namespace Game.Hotel;

/// <summary>Shows the running step over the level, with the pieces of the card lessons.</summary>
[WindowPath(Path)]
public sealed class HotelLessonWindow : HotelGuideWindow<HotelLessonWindow>
{
    public const string Path = "HotelUI/Lesson";

    private static readonly Vector2 BubbleFoot = new(154, -48);
    private static readonly Vector2 Below = new(0, -18);

    private HotelStepData shown;

    public HotelGuideTip Tip { get; private set; } = null!;

    private static HotelGameGuideManager Lessons => HotelGameGuideManager.Instance;

    public void ShowMask(HotelStepData data)
    {
        shown = data;
        var step = data.step;
        // No mask hides it; a radius above 0 opens a hole; a mask without a radius covers
        // everything.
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
        // PointTo calls Show just for an inactive arrow, so hiding it first lets its movement
        // start anew with the step.
        Arrow.Hide();
        if (!data.step.HasArrow)
            return;
        Arrow.PointTo(data.uiCenterPos, data.step.HoleRadius);
        // The ring marks the target when there is no mask whose hole could do so.
        Arrow.SetCircleVisible(!data.step.HasMask);
    }

    /// <summary>Shows the words of a step where they do not cover the hole and the finger.</summary>
    public void Say(HotelGGStep step)
    {
        TapContinue.Hide();
        if (step.DialogKey.Length == 0)
        {
            if (Npc.Node.Active)
                Npc.HideAnim();
            return;
        }
        Npc.NpcSay(step.DialogKey, GuidePiece.Pair(step.DialogPos), step.Character, Lessons.NpcScale, step.AnimaName);
        var space = new GuideSpace();
        space.Take(HotelGuideTip.Box);
        if (step.HoleRadius > 0)
            space.Take(GuideBox.About(shown.uiCenterPos, shown.HoleSize));
        if (step.HasArrow)
            space.Take(Arrow.Box);
        space.Place(Npc.Node, Npc.Box);
        // Comes after Place, because the hint hangs from where the words ended up. At a scale of
        // 0.5 it lies (77, -42) from them: half of BubbleFoot, plus Below unscaled.
        if (step.FinishType == (int)HotelGGEventTypeEnum.TouchAny)
            TapContinue.SetTapContinue(step.FixedDuration, Npc.Node.Position + BubbleFoot * Lessons.NpcScale + Below);
    }

    /// <summary>Closes the window; taps reach the level at once.</summary>
    public void Leave()
    {
        // FadeOut keeps the window open while its pieces disappear, so the mask must go before
        // that.
        Mask.Hide();
        FadeOut();
    }

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        Tip = Piece<HotelGuideTip>("GuideTip");
        Tip.Show();
    }

    protected override void Tick(float dt)
    {
        // While held, the pieces are just made invisible and keep their state, so they reappear as
        // they were.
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

    protected override void OnTouch(HotelGGTouchMaskEnum where, Vector2 place) => Lessons.OnTouchMaskEvent(where, place);
}
