using Game.Config.General;
using Game.Frame;

namespace Game.Store;

/// <summary>
/// Where features register how their rows of the shop are granted. A row that no feature can grant is not sold.
/// </summary>
public static class StoreSocket
{
    public static void Sells(this Sockets game, params StoreGrant[] grants) => game.Plugged<StoreGrant>().AddRange(grants);

    internal static List<StoreGrant> GrantsOf(Shop row) =>
        Sockets.Instance.Plugged<StoreGrant>().FindAll(grant => grant.Type == row.Type && grant.Only(row));
}
