using Sdk.Core;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>The one place through which the hotel game tells what happens, for statistics.</summary>
public sealed class HotelBI : Singletion<HotelBI>
{
    /// <summary>Why a currency or an item changed, with free details.</summary>
    public sealed class ItemChangeReasonArgs(ItemChangeReason reason = ItemChangeReason.Debug)
    {
        public ItemChangeReason reason = reason;
        public string? data1, data2, data3, data4;
        public uint boostId;
    }

    /// <summary>Who collects the changes: the item's name, by how much, what there is now, and why.</summary>
    public Action<string, long, long, ItemChangeReasonArgs>? ItemChanged { get; set; }

    /// <summary>Who collects the events of play.</summary>
    public Action<GameEvent>? GameEventSent { get; set; }

    public void SendGameEvent(GameEventType type, string? data1 = null, string? data2 = null, string? data3 = null, string? status = null,
        ulong duration = 0, bool isAuto = false) => GameEventSent?.Invoke(
        new GameEvent { GameEventType = type, IsAuto = isAuto, Data1 = data1 ?? "", Data2 = data2 ?? "", Data3 = data3 ?? "", Status = status ?? "" });

    /// <summary>A change without a reason is not told.</summary>
    public void SendItemChangeEvent(string item, long amount, long current, ItemChangeReasonArgs? args)
    {
        if (args is not null) ItemChanged?.Invoke(item, amount, current, args);
    }
}
