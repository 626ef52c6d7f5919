using Game.Config.General;

namespace Game.Store;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class StoreModel
{
    private void Listen(bool success, int type, Action<Shop, string>? listener)
    {
        if (listener is null)
            return;
        listeners.TryAdd((success, type), []);
        var list = listeners[(success, type)];
        list.Remove(listener);
        list.Add(listener);
    }

    /// <summary>Adds a listener of a product type; one that is there already moves to the end.</summary>
    public void AddOnGetIPARewardCallback(Action<Shop, string>? listener, int productType) => Listen(true, productType, listener);

    public void AddOnIPARewardFailedCallback(Action<Shop, string>? listener, int productType) =>
        Listen(false, productType, listener);
}
