using Protocol;

namespace Game.Frame;

/// <summary>Why something that the player owns has changed, for the hotel game's statistics, with free details.</summary>
public class HotelChangeReason(BiEventQuillane.Types.ItemChangeReason reason = BiEventQuillane.Types.ItemChangeReason.Debug)
{
    public BiEventQuillane.Types.ItemChangeReason reason = reason;
    public string? data1;
    public string? data2;
    public string? data3;
    public string? data4;
    public uint boostId;
}
