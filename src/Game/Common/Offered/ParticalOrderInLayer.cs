using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>
/// Keeps what is drawn below its node in the order that it had at first, above that of the window's canvas. The engine adds the
/// canvas's order by itself, also when the window moves.
/// </summary>
public sealed class ParticalOrderInLayer : Component
{
    private readonly List<(Graphic Graphic, int Order)> renders = [];

    /// <summary>Undoes what others have changed since.</summary>
    public void RefreshSortingOrder()
    {
        foreach (var (graphic, order) in renders)
            if (graphic)
                graphic.Order = order;
    }

    protected override void Awake() =>
        renders.AddRange(Node.GetBelow<Graphic>().Select(static graphic => (graphic, graphic.Order)));

    protected override void OnEnable() => RefreshSortingOrder();
}
