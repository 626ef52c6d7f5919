/*
 * Accepts event names and unsigned counts for the hotel's statistics, turns them into typed values
 * and hands them to the sending methods.
 */
using Game.Common;
using static Protocol.BiEventQuillane.Types;

namespace Game.Frame;

public sealed partial class HotelBI
{
    public sealed class ItemChangeReasonArgs(ItemChangeReason reason = ItemChangeReason.Debug) : HotelChangeReason(reason);

    /// <summary>The same by a name like "GAME_EVENT_UPGRADE".</summary>
    public void SendBIGameEvent(
        string bi,
        string? data1 = null,
        string? data2 = null,
        string? data3 = null,
        string? status = null,
        ulong duration = 0,
        bool isAuto = false
    )
    {
        // A name that does not parse is dropped here without an error.
        if (TryParseGameEventType(bi, out var type))
            SendGameEvent(type, data1, data2, data3, status, duration, isAuto);
    }

    /// <summary>
    /// The cast picks the overload with a signed count; without it this method would call itself
    /// endlessly.
    /// </summary>
    public void SendItemChangeEvent(string item, long amount, ulong current, HotelChangeReason? args = null) =>
        SendItemChangeEvent(item, amount, (long)current, args);

    public static string? UPPER_UNDERLINE_2_UpperCamelCase(string? text) =>
        text is null ? null : StringUtils.UPPER_UNDERLINE_2_UpperCamelCase(text);

    public static bool TryParseGameEventType(string? name, out GameEventType bi) => TryParse(name, out bi);
}
