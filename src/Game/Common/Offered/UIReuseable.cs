using System.Drawing;
using Engine;
using Sdk.Core;

namespace Game.Common;

/// <summary>
/// Holds a heavy child only while it stands within an area of the world. All of them share their children, so these must be of
/// one kind.
/// </summary>
public sealed class UIReuseable : Component
{
    private GameObject? template;
    private GameObject? child;
    private RectangleF area;
    private Action<GameObject>? fill;

    // Layouts first have to put it into its place.
    private float untilFirstLook = 0.1f;

    /// <param name="initChildCallback">Fills the child, each time it gets one.</param>
    public void Init(GameObject childTemplate, RectangleF availableRect, Action<GameObject> initChildCallback)
    {
        template = childTemplate;
        area = availableRect;
        fill = initChildCallback;
        child = null;
    }

    protected override void Update(float dt)
    {
        untilFirstLook -= dt;
        if (untilFirstLook > 0 || !template)
            return;
        var isInside = area.Contains(new PointF(Node.WorldPosition));
        if (isInside && child is null)
        {
            child = Take(template);
            fill.Run(child);
        }
        else if (!isInside && child is not null)
        {
            Spare.Instance.Cells.Push(child);
            child = null;
        }
    }

    private GameObject Take(GameObject original)
    {
        GameObject? cell = null;
        while (!cell && Spare.Instance.Cells.TryPop(out var spare))
            cell = spare;
        if (cell)
            cell.SetParent(Node, keepPlace: true);
        else
        {
            cell = GameObject.Instantiate(original, Node);
            cell.Active = true;
        }
        cell.AnchorMin = cell.AnchorMax = new Vector2(0.5f);
        cell.Size = Node.Size;
        cell.Position = Vector2.Zero;
        return cell;
    }

    private sealed class Spare : Singletion<Spare>
    {
        public Stack<GameObject> Cells { get; } = [];
    }

    /// <summary>Forgets the children that wait; they stay where they are.</summary>
    public static void ClearPool() => Spare.Instance.Cells.Clear();
}
