using Engine;
using Engine.Animation;

namespace Game.Common;

/// <summary>An arrow that points at something and bobs.</summary>
public sealed class Arrow : Component
{
    public const int LEFT = 1;
    public const int RIGHT = 2;
    public const int UP = 3;
    public const int DOWN = 4;

    private const float Distance = 2;
    private const float Bob = 0.5f;

    private GameObject? arrow;

    /// <summary>
    /// Puts the arrow beside the target: LEFT points to the left, from its right side. Any other direction only puts it there.
    /// Each call scales the arrow as the last one left it.
    /// </summary>
    public void SetTarget(GameObject target, int dir, float scale)
    {
        if (!arrow && Resources.Load<GameObject>("UI/Home/Arrow") is { } tree)
            arrow = GameObject.Instantiate(tree, Node);
        if (!arrow)
            return;
        var (away, turn) = dir switch
        {
            LEFT => (new Vector2(1, 0), -90f),
            RIGHT => (new Vector2(-1, 0), 90f),
            UP => (new Vector2(0, -1), 180f),
            DOWN => (new Vector2(0, 1), 0f),
            _ => (default, arrow.Rotation),
        };
        arrow.KillTweens();
        arrow.Scale *= scale;
        arrow.Rotation = turn;
        arrow.WorldPosition = target.WorldPosition + away * Distance * scale;
        if (away != default)
            arrow.WorldTo(arrow.WorldPosition + away * Bob, 0.5f).SetLoops(-1, backAndForth: true);
    }
}
