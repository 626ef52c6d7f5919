using Game.Config.General;

namespace Game.Store;

/// <summary>
/// The action of a feature when a row of its type is paid for. <paramref name="Give"/> gets the row and the buyer's text, and
/// runs inside the write that records the payment as granted. It must credit everything before it returns, and show the goods
/// only later. It may run in a later run of the game, with no window open. If it throws before it has changed the save, it is
/// tried again; after that it never is.
/// </summary>
public sealed record StoreGrant(eStoreProductType Type, Action<Shop, string> Give)
{
    /// <summary>For a type that several features share: the rows that are this one's.</summary>
    public Func<Shop, bool> Only { get; init; } = static _ => true;

    /// <summary>Whether it can be granted now, by the row and the buyer's text. Until then the payment stays open.</summary>
    public Func<Shop, string, bool> IsReady { get; init; } = static (_, _) => true;

    /// <summary>Restores something that is owned for good. May run any number of times.</summary>
    public Action<Shop>? Restore { get; init; }
}
