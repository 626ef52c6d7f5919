using Engine;
using Engine.Input;

namespace Game.LevelMap;

/// <summary>A guide line for laying out cards. It can be dragged across, and snaps to multiples of ten.</summary>
public sealed class CardEditorMoveLine : Component
{
    private const string Tree = "GuideLines";
    private const float Grid = 10;

    /// <summary>True for an upright line, which is moved left and right.</summary>
    public bool IsColumn { get; set; }

    public static void Switch(GameObject parent)
    {
        if (parent.TryFind(Tree) is { } lines)
            lines.Destroy();
        else
            GameObject.Instantiate(Resources.Load<GameObject>("Debug/" + Tree)!, parent).Name = Tree;
    }

    protected override void Awake() =>
        Node.Listen()
            .On(PointerKind.Drag, drag =>
                Node.Position = Vector2.Clamp(
                    drag.Position * (IsColumn ? Vector2.UnitX : Vector2.UnitY),
                    -Screen.BaseCanvas / 2,
                    Screen.BaseCanvas / 2
                )
            )
            .On(PointerKind.EndDrag, _ => Node.Position = Vector2.Round(Node.Position / Grid) * Grid);
}
