/*
 * Marks an event type in Sent without sending it; repeats change nothing.
 */
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

public sealed partial class GameBIManager
{
    public void AddFteSendBI(GameEventType eventType) => Sent.TryAdd((int)eventType, true);
}
