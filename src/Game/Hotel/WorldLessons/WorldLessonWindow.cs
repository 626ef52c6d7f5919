using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Common;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Guide;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// Shows the manager's step with the pieces of the card lessons, and leaves when there is none. A target that stays away ends the
/// lesson.
/// </summary>
[WindowPath(Path)]
public sealed class WorldLessonWindow : HotelGuideWindow<WorldLessonWindow>
{
    public const string Path = "HotelUI/WorldLesson";

    private static readonly Vector2 ContinueAt = new(154, -62);

    private HotelWorldGuideData data = new();
    private Tutorial? words;
    private GuideSpace space = new();
    private GuideAim aim = null!;

    public HotelGuideTouchAnywhere Anywhere { get; private set; } = null!;

    /// <summary>Whether the right touch would end the step now.</summary>
    public bool TakesTouches => Lessons.IsRunning && aim.TakesTouches;

    // A step that any touch ends may name nothing.
    private GameObject Pointed => data.target ?? Anywhere.Target;

    private static HotelWorldGuideManager Lessons => HotelWorldGuideManager.Instance;

    /// <summary>
    /// Shows a step. The screen stays dark between two steps. The words come at once, also before a hole and a finger with a delay.
    /// </summary>
    public void Show(HotelWorldGuideData step)
    {
        data = step;
        // A step without a target only speaks, so it misses none.
        aim = new GuideAim(() => step.target ?? Node, step.DelaySetTarget);
        space = new GuideSpace();
        words = HotelConfigManager.Instance.HotelTutorialConfigs.Find(row => row.Id == step.tutorialId);
        // Drawn over all open windows, but not on the stack, where another window could close it. Windows that open later are
        // drawn over it.
        UIRoot.Instance.BringToFront(Node);
        foreach (var piece in (GuidePiece[])[Npc, TapContinue, Arrow])
            piece.Hide();
        Anywhere.SetActive(step.canTouchAnywhere2FinishCurrentSubStep);
        if (step.showMask)
            Mask.HideMaskHole(step.isTransparent);
        else
            Mask.Hide();
        if (words is not null)
        {
            Say(words);
            if (step.showArrow)
                PointAt(Pointed);
            PlaceWords(words);
            Arrow.Hide();
        }
        Tick(0);
    }

    /// <summary>Does nothing, and keeps the key from the windows behind: unlike the card lessons, these have to be followed.</summary>
    public override bool OnBackKey() => Lessons.IsRunning;

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        Anywhere = Piece<HotelGuideTouchAnywhere>("GuideTouchAnywhere");
        Anywhere.OnTouchMaskEvent = OnTouch;
    }

    protected override void OnCloseWindow(bool destroy)
    {
        if (Lessons.Shown == data)
            Lessons.Abandon();
    }

    protected override void Tick(float dt)
    {
        if (!Lessons.IsRunning)
        {
            // Taps work at once, while the mask still fades.
            GetItem<Spotlight>("GuideMask/Mask").Touch = false;
            FadeOut();
            return;
        }
        var isNew = aim.Target is null;
        if (aim.Look(dt) is not null)
            Aim(isNew);
        else if (aim.IsLost)
            Lessons.Abandon();
    }

    protected override void OnTouch(HotelGGTouchMaskEnum where, Vector2 place)
    {
        if (TakesTouches)
            Lessons.OnTouchMaskEvent(where, place);
    }

    private void Aim(bool isNew)
    {
        // The steps follow each other at once, so the touch that ended the last one may have been a double click.
        if (isNew)
            aim.IgnoreTouches();
        if (data is { showMask: true, target: { } target })
            CutHole(target, isNew);
        if (data.showArrow)
            PointAt(Pointed);
        // A ring makes its own sound.
        if (isNew && (data.target is null || !data.hasCircle))
            AudioManager.Instance.PlaySound("sfx_ui_Common_Guide");
        if (words is not null)
            PlaceWords(words);
    }

    private void PointAt(GameObject target)
    {
        var box = GuideBox.Of(target);
        Arrow.WorldPointTo(
            box.Middle / GameObject.WorldUnit + new Vector2(data.arrowOffsetX, data.arrowOffsetY),
            Math.Max(box.Size.X, box.Size.Y) / 2,
            data.arrowPointFromLeft2Right
        );
    }

    private void CutHole(GameObject target, bool isNew)
    {
        var (middle, radius, rect) = HoleFor(target);
        if (!isNew)
            Mask.Follow(middle, radius, rect);
        else
        {
            Mask.ChangeTarget(middle, radius, data.gradient, data.isTransparent, data.hasCircle, rect);
            Mask.OffsetCircle(new Vector2(data.offsetX, data.offsetY));
        }
    }

    // A rectangle only for an oblong hole.
    private (Vector2 Middle, float Radius, Vector2? Rect) HoleFor(GameObject target)
    {
        var box = GuideBox.Of(target);
        var radius = data.radiusOffset + Math.Max(box.Size.X, box.Size.Y) * data.radiusScale;
        var rect = data.rectSize == Vector2.Zero ? box.Size : data.rectSize;
        return (box.Middle + data.HoleMarginPos, radius, data.rectMask ? rect : null);
    }

    private static Vector2 PlaceOf(Tutorial row) => row.Pos.Count < 2 ? Vector2.Zero : GuidePiece.Pair(row.Pos);

    private void Say(Tutorial row)
    {
        var place = PlaceOf(row);
        var scale = data.npcScale * HotelGameGuideManager.Instance.NpcScale;
        if (data.ActivityNpcSay)
            Npc.ActivityNpcSay(row.Tips, place, Sprites.Get($"{data.ActivityNpcAtlas}/{data.ActivityNpcSpriteName}"), scale);
        else
            Npc.NpcSay(row.Tips, place, row.Character, scale, row.AnimaName);
        if (row.Voice.Length > 0)
            AudioManager.Instance.PlaySound(row.Voice);
        if (data.canTouchAnywhere2FinishCurrentSubStep && !data.showArrow)
            TapContinue.SetTapContinue(Math.Max(data.DelaySetTarget, 0) + GuideAim.GateSeconds, Vector2.Zero);
    }

    // Clear of hole and finger, and anew only when these have moved.
    private void PlaceWords(Tutorial row)
    {
        var (middle, radius, rect) = data.target is { } target ? HoleFor(target) : default;
        if (!space.TryClear(middle))
            return;
        if (data.showMask)
            space.Take(GuideBox.About(middle, rect + new Vector2(2 * HotelGuideMask.Rim) ?? new Vector2(2 * radius)));
        if (Arrow.Node.Active)
            space.Take(Arrow.Box);
        Npc.Node.Position = PlaceOf(row);
        space.Place(Npc.Node, Npc.Box);
        TapContinue.SetTipsToLocalPos(Npc.Node.Position + ContinueAt * Npc.Node.Scale);
    }
}
