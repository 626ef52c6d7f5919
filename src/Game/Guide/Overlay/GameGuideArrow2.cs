/*
 * Points an arrow and a ring at a target, a world point or a local point, each method converting
 * its input for the next. The local one sets place, turn and size; Show then starts an endless bob
 * about origPos, which Awake records, and Hide ends it.
 */
using Engine;
using Engine.Animation;

namespace Game.Guide;

/// <summary>An arrow that can be turned and scaled, and bobs along its way.</summary>
public sealed class GameGuideArrow2 : GuidePiece
{
    private GameObject image = null!;
    private GameObject circle = null!;
    private Vector2 origPos;

    public void ArrowToRectTransform(GameObject target, Vector2 offSetPos, float rotation, float arrowScale)
    {
        var box = GuideBox.Of(target);
        ArrowToWorldPoint(box.Middle / GameObject.WorldUnit, Math.Max(box.Size.X, box.Size.Y), offSetPos, rotation, arrowScale);
    }

    public void ArrowToWorldPoint(Vector2 pos, float radius, Vector2 offSetPos, float rotation, float arrowScale)
    {
        ArrowToLocalPoint(Local(pos * GameObject.WorldUnit), radius, offSetPos, rotation, arrowScale);
        // Show would restart the bob, so a piece already on screen is only moved.
        if (!Node.Active)
            Show();
    }

    public void ArrowToLocalPoint(Vector2 localPos, float radius, Vector2 offSetPos, float rotation, float arrowScale)
    {
        // Undoes the node's own offset, so that the ring stays on the target while the arrow
        // stands aside.
        circle.Position = -offSetPos;
        // The shorter side comes to span the diameter: radius 50 on a ring of 80 by 100 gives 100
        // / 80 = 1.25.
        circle.Scale = new Vector2(2 * radius / Math.Min(circle.Size.X, circle.Size.Y));
        image.Rotation = rotation;
        image.Scale = new Vector2(arrowScale);
        Node.Position = localPos + offSetPos;
    }

    public override void Show()
    {
        base.Show();
        image.KillTweens();
        // The arrow bobs sideways in the second and fourth quarter of a turn, else up and down.
        var quarter = (int)((image.Rotation % 360 + 360) % 360 / 90);
        // A rotation of -90 becomes 270, quarter 3, so it bobs sideways; 45 is quarter 0, up and
        // down. It is read only here, so the rotation must be set before Show.
        var way = quarter % 2 == 1 ? new Vector2(-30, 0) : new Vector2(0, -30);
        Tweens
            .Number(0, 2, 1.2f, share => image.Position = origPos + way * (1 - Math.Abs(1 - share)), image)
            .SetEase(Ease.Linear)
            .SetLoops(-1);
    }

    public override void Hide()
    {
        image.KillTweens();
        image.Position = origPos;
        image.Scale = Vector2.One;
        base.Hide();
    }

    public void SetCircleVisible(bool visible) => circle.Active = visible;

    protected override void Awake()
    {
        image = Node.Find("Image")!;
        circle = Node.Find("Circle")!;
        origPos = image.Position;
    }
}
