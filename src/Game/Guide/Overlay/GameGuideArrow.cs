using Engine;

namespace Game.Guide;

/// <summary>The finger. Its tip lies on the piece's place, the hand below and to the right unless it is turned.</summary>
public partial class GameGuideArrow : GuidePiece
{
    // How far the hand reaches from its tip, and how far the tip lies from the target's middle, as a share of its size.
    protected static readonly Vector2 Reach = new(104, 120);
    private static readonly Vector2 Inside = new(0.22f, 0.1f);

    /// <summary>The area that the hand covers as it taps.</summary>
    public virtual GuideBox Box =>
        GuideBox
            .About(Node.CanvasPosition, Vector2.Zero)
            .With(GuideBox.About(Node.CanvasPosition + Reach * Node.Scale * new Vector2(1, -1), Vector2.Zero));

    /// <summary>Points at the target's corner, from where the screen has room for the hand.</summary>
    public void ArrowToRectTransform(GameObject target, Vector2 offSetPos, bool arrowPointFromLeft2Right = false) =>
        ArrowToBox(GuideBox.Of(target), offSetPos, arrowPointFromLeft2Right);

    protected void ArrowToBox(GuideBox box, Vector2 offSetPos, bool arrowPointFromLeft2Right)
    {
        var corner = box.Size * Inside;
        var fromLeft = arrowPointFromLeft2Right || box.Middle.X + corner.X + Reach.X > Screen.Canvas.X / 2;
        var fromAbove = box.Middle.Y - corner.Y - Reach.Y < -Screen.Canvas.Y / 2;
        var tip = box.Middle + corner * new Vector2(fromLeft ? -1 : 1, fromAbove ? 1 : -1);
        ArrowToWorldPoint(tip / GameObject.WorldUnit, offSetPos, fromLeft);
        if (fromAbove)
            Node.Scale *= new Vector2(1, -1);
    }

    public void ArrowToWorldPoint(Vector2 pos, Vector2 offSetPos, bool arrowPointFromLeft2Right = false)
    {
        ArrowToLocalPoint(Local(pos * GameObject.WorldUnit), offSetPos, arrowPointFromLeft2Right);
        Show();
    }

    public void ArrowToLocalPoint(Vector2 localPos, Vector2 offSetPos, bool arrowPointFromLeft2Right = false)
    {
        Node.Position = localPos + offSetPos;
        Node.Scale = new Vector2(arrowPointFromLeft2Right ? -1 : 1, 1);
    }

    public void SetCircleVisible(bool visible) => Node.TryFind("Circle")?.Active = visible;
}
