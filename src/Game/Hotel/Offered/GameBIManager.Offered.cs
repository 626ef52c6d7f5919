using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class GameBIManager
{
    public void AddFteSendBI(GameEventType eventType) => Sent.TryAdd((int)eventType, true);
}
