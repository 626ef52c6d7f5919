using Game.Config.Hotel;
using Sdk.Core;

namespace Game.Hotel;

public sealed partial class Day30Model
{
    /// <summary>Despite its name by the device's clock, in milliseconds.</summary>
    public static long ServerTime => Utils.GetTimeStamp();

    /// <summary>The day of the next chest; 0 when there is none.</summary>
    public int NextGift => Boxes.FirstOrDefault(box => box.BonusOrder > GiftProgress)?.BonusOrder ?? 0;

    /// <summary>The chest at which the bar stands.</summary>
    public Day30SignBonusConfig? CanClaimGift() => BoxAt(GiftProgress);
}
