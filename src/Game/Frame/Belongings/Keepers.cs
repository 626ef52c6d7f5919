namespace Game.Frame;

/// <summary>
/// Whose purse a resource is in. It calls no wallet itself, so <see cref="UserData"/> and every wallet can ask it.
/// </summary>
public static class Keepers
{
    private static Dictionary<int, ResourceKeeper> All => Sockets.Instance.Keepers;

    /// <summary>Null for what no feature has registered.</summary>
    public static ResourceKeeper? Of(int resourceId) => All.GetValueOrDefault(resourceId);

    /// <summary>Registers the keeper of a resource after the start, for ids that stand in a table.</summary>
    public static void Register(int resourceId, ResourceKeeper keeper) => All[resourceId] = keeper;
}
