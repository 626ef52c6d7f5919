using Engine.Data;
using Game.Rooms.Decorating;

namespace Game.Home;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ClientMgr
{
    /// <summary>A room stands, and takes taps.</summary>
    public bool IsMainUIReady => UIDecorationMainController.I is not null;

    /// <summary>The stars that were noted; until then, those for the room's first place.</summary>
    public int DecorCurrentBuyNodeMinNeed(int roomId)
    {
        if (Preferences.GetInt($"{CheapestKey}{roomId}", -1) < 0)
            SetDecorCurrentBuyNodeMinNeed(roomId, OriginDecorNodePrice(roomId));
        return Preferences.GetInt($"{CheapestKey}{roomId}");
    }
}
