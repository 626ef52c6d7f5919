namespace Game.Hotel;

/// <summary>
/// Tells the registered kinds of mark about the level, and about the orders that carry them. Only scripts register any: the
/// game's own marks, such as the golden order, are flags of the guest in <c>Guest.Paying.cs</c>.
/// </summary>
public sealed partial class OrderAttrManager
{
    private readonly Dictionary<OrderAttrType, OrderAttrBase> kinds = [];

    public OrderAttrBase? GetOrderBase(OrderAttrType t) => kinds.GetValueOrDefault(t);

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

    public void OnOrderFinished(Guest guest)
    {
        Marked(guest, kind => kind.OnOrderFinished(guest));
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
