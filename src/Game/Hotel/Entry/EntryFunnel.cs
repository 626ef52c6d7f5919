using Game.Frame;
using static Protocol.BiEventQuillane.Types;
using static Protocol.BiEventQuillane.Types.GameEventType;

namespace Game.Hotel;

/// <summary>Reports when a new player enters one of the levels that have a lesson.</summary>
internal static class EntryFunnel
{
    // The names are those of the statistics, also where they don't fit the level's number.
    private static readonly Dictionary<int, GameEventType> Steps = new()
    {
        [11001] = GameEventFteHighlightEntry11,
        [11003] = GameEventFteHighlightEntry13,
        [11004] = GameEventFteHighlightEntry14,
        [11005] = GameEventFteHighlightEntry15,
        [11006] = GameEventFteHighlightEntry16,
        [11007] = GameEventFteHighlightEntry17,
        [11008] = GameEventFteHighlightEntry18,
        [11009] = GameEventFteHighlightEntry19,
        [11010] = GameEventFteHighlightEntry110,
        [11011] = GameEventFteHighlightEntry111,
        [11013] = GameEventFteHighlightEntry113,
        [11016] = GameEventFteHighlightEntry116,
        [11018] = GameEventFteHighlightEntry118,
        [11021] = GameEventFteHighlightEntry122,
        [11024] = AmeEventFteHighlightEntry124,
        [11028] = GameEventFteHighlightEntry128,
    };

    public static void Tell(int levelId)
    {
        if (Steps.TryGetValue(levelId, out var step))
            HotelBI.Instance.SendGameEvent(step);
    }
}
