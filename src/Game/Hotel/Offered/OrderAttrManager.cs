using Engine;
using Sdk.Core;

namespace Game.Hotel;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>
/// Lets an event from outside mark some of a level's orders and count them. Whoever runs the event registers its kind of mark and
/// tells what happens in the level. The game's own marks, such as the golden order, are drawn in <c>Guest.Paying.cs</c>.
/// </summary>
public sealed class OrderAttrManager : Manager<OrderAttrManager>
{
    private readonly Dictionary<OrderAttrType, OrderAttrBase> kinds = [];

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

    public OrderAttrBase? GetOrderBase(OrderAttrType t) => kinds.GetValueOrDefault(t);

    public int GetOrderCountRemain(OrderAttrType t) => GetOrderBase(t)?.CountRemain ?? 0;

    public int GetOrderCountFinished(OrderAttrType t) => GetOrderBase(t)?.CountFinished ?? 0;

    public void SetOrderCountFinished(OrderAttrType t, int count) => GetOrderBase(t)?.CountFinished = count;

    public void OnLevelStart(int levelId) => All(kind => kind.OnLevelStart(levelId));

    public void OnLevelEnd(bool success) => All(kind => kind.OnLevelEnd(success));

    public void OnLevelQuit() => All(static kind => kind.OnLevelQuit());

    public void OnGuestInit(Guest guest) => All(kind => kind.OnGuestInit(guest));

    public void OnOrderStart(Guest guest) => All(kind => kind.OnOrderStart(guest));

    public void OnOrderGenerate(Guest guest, bool isLoverCall)
    {
        if (!guest.IsCofnfigTimelineNow)
            All(kind => kind.OnOrderGenerate(guest, isLoverCall));
    }

    public void OnUseMiniTimer(Guest guest) => Marked(guest, kind => kind.OnUseMiniTimer(guest));

    public void OnOrderTimeStop(Guest guest) => Marked(guest, kind => kind.OnOrderTimeStop(guest));

    public void OnOrderTimeOut(Guest guest) => Marked(guest, kind => kind.OnOrderTimeOut(guest));

    public void OnOrderFinished(Guest guest, Vector3 pos, float delay)
    {
        Marked(guest, kind => kind.OnOrderFinished(guest, pos, delay));
        guest.orders.Clear();
    }

    private void All(Action<OrderAttrBase> tell)
    {
        foreach (var kind in kinds.Values)
            tell(kind);
    }

    private void Marked(Guest guest, Action<OrderAttrBase> tell)
    {
        foreach (var kind in guest.orders.Select(GetOrderBase).OfType<OrderAttrBase>())
            tell(kind);
    }
}
