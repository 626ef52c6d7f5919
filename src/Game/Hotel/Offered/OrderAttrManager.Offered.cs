using Engine;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class OrderAttrManager
{
    public void RegisterOrderEntity(OrderAttrBase order)
    {
        if (!kinds.TryAdd(order.Type, order))
            Log.Error($"The order mark {order.Type} is registered already.");
    }

    public void UnregisterOrderEntity(OrderAttrBase order)
    {
        if (!kinds.Remove(order.Type))
            Log.Error($"The order mark {order.Type} is not registered.");
    }

    public int GetOrderCountRemain(OrderAttrType t) => GetOrderBase(t)?.CountRemain ?? 0;

    public int GetOrderCountFinished(OrderAttrType t) => GetOrderBase(t)?.CountFinished ?? 0;

    public void SetOrderCountFinished(OrderAttrType t, int count) => GetOrderBase(t)?.CountFinished = count;
}
