/*
 * Keeps a small plate of fixed size near the canvas's upper left corner, and shares its Box so
 * that the lesson's words can avoid it.
 */
using Engine;
using Engine.Animation;
using Game.Guide;

namespace Game.Hotel;

/// <summary>The plate under the clock that says why it stands still.</summary>
public sealed partial class HotelGuideTip : GameGuideTip
{
    private const float Edge = 14;
    private const float ClockFoot = 78;

    private static readonly Vector2 Size = new(190, 46);

    public static GuideBox Box
    {
        get
        {
            // On a canvas of 1000 by 600 the corner place is (-405, 277), and the plate's middle
            // (-391, 199).
            var inTheCorner = new Vector2(Size.X - Screen.Canvas.X, Screen.Canvas.Y - Size.Y) / 2;
            return GuideBox.About(inTheCorner + new Vector2(Edge, -ClockFoot), Size);
        }
    }

    public override void Show()
    {
        Node.Size = Size;
        SetTipsToLocalPos(Box.Middle, Vector2.Zero, "UI_in_tutorial");
        base.Show();
        // It may be fading out.
        Get<Animator>()!.Play("GuideMask_BottomGroup_appear");
    }

    /// <summary>
    /// Set in each frame, so the plate keeps to its corner when the canvas changes size.
    /// </summary>
    protected override void Update(float dt) => Node.Position = Box.Middle;
}
