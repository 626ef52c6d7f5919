using Engine;
using Engine.Data;
using Game.Config.General;

namespace Game.Store;

// Tells scripts and partners how a purchase went. The game's own features plug in a StoreGrant instead.
public sealed partial class StoreModel
{
    /// <summary>Used in place of a product type by listeners for all types.</summary>
    public const int AnyType = -1;

    private const string WeightKey = "RFMWeight";

    private readonly Dictionary<(bool Success, int Type), List<Action<Shop, string>>> listeners = [];

    /// <summary>Adds a listener of a product type; one that is there already moves to the end.</summary>
    public void AddOnGetIPARewardCallback(Action<Shop, string>? listener, int productType) => Listen(true, productType, listener);

    public void AddOnIPARewardFailedCallback(Action<Shop, string>? listener, int productType) =>
        Listen(false, productType, listener);

    /// <summary>Calls the listeners of that type. A success also counts towards the player's weight as a buyer.</summary>
    public void InvokeIPARewardCallback(bool success, int productType, Shop row, string transactionId)
    {
        if (success)
            Preferences.SetInt(WeightKey, Preferences.GetInt(WeightKey) + 1);
        TellListeners(success, productType, row, transactionId);
    }

    private void Listen(bool success, int type, Action<Shop, string>? listener)
    {
        if (listener is null)
            return;
        listeners.TryAdd((success, type), []);
        var list = listeners[(success, type)];
        list.Remove(listener);
        list.Add(listener);
    }

    private void Announce(bool success, Shop row, string transactionId)
    {
        InvokeIPARewardCallback(success, row.ProductType, row, transactionId);
        TellListeners(success, AnyType, row, transactionId);
    }

    private void TellListeners(bool success, int productType, Shop row, string transactionId)
    {
        foreach (var listener in listeners.GetValueOrDefault((success, productType))?.ToArray() ?? [])
        {
            try
            {
                listener(row, transactionId);
            }
            catch (Exception error)
            {
                Log.Error($"A listener of row {row.Id} of the shop", error);
            }
        }
    }
}
