using Engine;
using Engine.Input;

namespace Game.UI;

public sealed partial class TableView
{
    /// <summary>What happens to a content that is dragged beyond its ends.</summary>
    public enum MovementType
    {
        /// <summary>It gives way a little and comes back.</summary>
        Elastic,

        /// <summary>It stops there.</summary>
        Clamped,
    }

    /// <summary>Called when the list is destroyed.</summary>
    public Action? OnDestroyDelegate { get; set; }

    /// <summary>Called when a drag of the list begins.</summary>
    public Action<PointerEvent>? OnBeginDragDelegate { get; set; }

    public Action<PointerEvent>? OnEndDragDelegate { get; set; }

    /// <summary>A drag sideways ends on a whole cell.</summary>
    public bool PageScroll { get; set; }

    /// <summary>The cells of a sideways list ride on an arc.</summary>
    public bool ArcCell { get; set; }

    /// <summary>The arc's radius, in widths of the list.</summary>
    public float ArcRadiusScale { get; set; }

    /// <summary>The node through which the content is seen.</summary>
    public GameObject viewport
    {
        get => content.Parent!;
        set => content.SetParent(value);
    }

    public float ViewportWidth => viewport.Size.X;

    public float ViewportHeight => viewport.Size.Y;

    public float ViewportHalfWidth => ViewportWidth / 2;

    public float ViewportHalfHeight => ViewportHeight / 2;

    /// <summary>0 at the left end and 1 at the right one.</summary>
    public float horizontalNormalizedPosition
    {
        get => ScrollRect.Normalised.X;
        set => ScrollRect.Normalised = ScrollRect.Normalised with { X = value };
    }

    public MovementType movementType
    {
        get => ScrollRect.Elastic ? MovementType.Elastic : MovementType.Clamped;
        set => ScrollRect.Elastic = value == MovementType.Elastic;
    }

    /// <summary>Raised when the content has moved.</summary>
    public event Action<Vector2> onValueChanged
    {
        add => ScrollRect.Changed += value;
        remove => ScrollRect.Changed -= value;
    }

    public (Vector2 Corner, Vector2 Size) GetCellRect(int index) => Core.GetCellRect(index);

    public List<TableViewCell?> GetVisibleCells() => Core.GetVisibleCells();

    protected override void OnDestroy() => OnDestroyDelegate?.Invoke();

    partial void OnMade()
    {
        OnDestroyDelegate = () => table?.OnRelease();
        OnBeginDragDelegate = _ => table?.OnBeginDrag();
        OnEndDragDelegate = _ => table?.OnEndDrag();
        Node.Listen()
            .On(PointerKind.BeginDrag, drag => OnBeginDragDelegate?.Invoke(drag))
            .On(PointerKind.EndDrag, drag => OnEndDragDelegate?.Invoke(drag));
    }
}
