using Game.Frame;
using Game.Hotel;

namespace Game.Store;

/// <summary>Diamonds with the extra that a purchase once had for the statistics.</summary>
public static class DiamondGains
{
    /// <summary>Gains are not told to the statistics, so <paramref name="iapPara"/> changes nothing.</summary>
    public static bool AddDiamond(
        this HotelDiamondModel diamonds,
        int addNum,
        HotelChangeReason? args,
        bool disEvent,
        StoreModel.BIIAPExtra? iapPara
    ) => diamonds.AddDiamond(addNum, args, disEvent);
}
