/*
 * Writes a text and moves its plate to a target, a world point or a local point, each method
 * converting its input for the next. The local one does not show the piece; the other two do.
 * Subclasses choose another plate and label through Plate and TextPath.
 */
using Engine;
using Engine.UI;

namespace Game.Guide;

/// <summary>A line of text on a plate.</summary>
public partial class GameGuideTip : GuidePiece
{
    /// <summary>The part that is moved to its place.</summary>
    public virtual GameObject Plate => Node;

    protected override string CloseState => "GuideMask_BottomGroup_disappear";

    /// <summary>
    /// Looked up from Node, not from Plate, so a label inside the plate needs the plate's name in
    /// its path.
    /// </summary>
    protected virtual string TextPath => "DescriptionText";

    public void SetTipsToRectTransform(GameObject target, Vector2 offSetPos, string content) =>
        SetTipsToWorldPos(GuideBox.Of(target).Middle / GameObject.WorldUnit, offSetPos, content);

    public void SetTipsToWorldPos(Vector2 worldPos, Vector2 offSetPos, string content)
    {
        SetTipsToLocalPos(Local(worldPos * GameObject.WorldUnit), offSetPos, content);
        Show();
    }

    public void SetTipsToLocalPos(Vector2 localPos, Vector2 offSetPos, string content)
    {
        Plate.Position = localPos + offSetPos;
        Node.Find<Label>(TextPath)!.Key = content;
    }
}
