/*
 * Adds a second hole, "Circle2", to the mask and opens the sizes of both holes to callers.
 * ChangeTarget sets up the first target through the overload for one target, then places, widens
 * and rings the second. Follow places both again from the row, and closes the other holes when
 * there is no second target. Shifts gather in circle2Offset until ChangeTarget gets a second
 * target again.
 */
using Engine;
using Game.Config.General;

namespace Game.Guide;

public abstract partial class GuideMask
{
    /// <summary>
    /// Added to the row's Circle2Pos at each Follow, so that a shift outlasts the next placing.
    /// </summary>
    private Vector2 circle2Offset;

    /// <summary>How many rings show.</summary>
    public enum ShowCircleCount
    {
        None = 0,
        One = 1,
        Two = 2,
    }

    private GuideHole hole2
    {
        get
        {
            // Made on first use: even reading a size of the second hole puts one into the list.
            if (others.Count == 0)
                others.Add(new GuideHole());
            return others[0];
        }
    }

    /// <summary>The radius that the first hole settles at; 0 without one.</summary>
    public float targetRadius1
    {
        get => hole1.Radius;
        set => hole1.Radius = value;
    }

    /// <summary>The radius that it shows now.</summary>
    public float currentRadius1
    {
        get => hole1.Current;
        set => hole1.Current = value;
    }

    /// <summary>How wide its soft edge is now.</summary>
    public float currentGradient1
    {
        get => hole1.Edge;
        set => hole1.Edge = value;
    }

    public float targetRadius2
    {
        get => hole2.Radius;
        set => hole2.Radius = value;
    }

    public float currentRadius2
    {
        get => hole2.Current;
        set => hole2.Current = value;
    }

    public float currentGradient2
    {
        get => hole2.Edge;
        set => hole2.Edge = value;
    }

    /// <summary>Opens a second hole too, if there is a second target.</summary>
    public void ChangeTarget(GameObject target, GameObject? target2, GuideConfig row, bool isTransparent = false)
    {
        ChangeTarget(target, row, isTransparent);
        if (!target2)
            return;
        // Cleared before Follow adds it, or the shift of an earlier step would misplace the new
        // hole.
        circle2Offset = Vector2.Zero;
        Follow(target, target2, row);
        Widen(hole2);
        SetCircle2Visible(row is { IsCircle1: true, IsCircle2: true });
        LateUpdate(0);
    }

    public void Follow(GameObject target, GameObject? target2, GuideConfig row)
    {
        Follow(target, row);
        if (target2)
            Cut(hole2, target2, row.Mask2Pos, "Circle2", Pair(row.Circle2Pos) + circle2Offset);
        else
            CloseOthers();
    }

    /// <summary>Shows so many rings, and the mask.</summary>
    public void Show(ShowCircleCount showCircleCount)
    {
        SetCircleVisible(showCircleCount != ShowCircleCount.None);
        SetCircle2Visible(showCircleCount == ShowCircleCount.Two);
        Show();
    }

    public void SetCircle2Visible(bool visible) => ShowRing("Circle2", visible);

    /// <summary>Answers also the place on the mask.</summary>
    public bool IsTouchMask(Vector2 screenPoint, out Vector2 localpos)
    {
        // Zero stands for "no place" while the first hole has no radius; the answer itself comes
        // from the other overload either way.
        localpos = hole1.Radius > 0 ? Local(Camera.Interface.ScreenToCanvas(screenPoint)) : Vector2.Zero;
        return IsTouchMask(screenPoint);
    }

    public void OffsetCircle2(Vector2 offset)
    {
        circle2Offset += offset;
        Shift("Circle2", offset);
    }

    public void OffsetGuideEffect(Vector2 offset)
    {
        effectOffset += offset;
        Shift("vfx_guide", offset);
    }

    public void SetGuideEffect(bool visible) => Node.TryFind("vfx_guide")?.Active = visible;
}
