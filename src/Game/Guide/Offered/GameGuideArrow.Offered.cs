namespace Game.Guide;

public partial class GameGuideArrow
{
    /// <summary>The finger is as large for any radius.</summary>
    public void ArrowToWorldPoint(Vector2 pos, float radius, Vector2 offSetPos, bool arrowPointFromLeft2Right = false) =>
        ArrowToWorldPoint(pos, offSetPos, arrowPointFromLeft2Right);

    /// <inheritdoc cref="ArrowToWorldPoint(Vector2, float, Vector2, bool)"/>
    public void ArrowToLocalPoint(Vector2 localPos, float radius, Vector2 offSetPos, bool arrowPointFromLeft2Right = false) =>
        ArrowToLocalPoint(localPos, offSetPos, arrowPointFromLeft2Right);
}
