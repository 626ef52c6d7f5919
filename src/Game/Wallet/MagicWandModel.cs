using Game.Frame;
using Sdk.Core;

namespace Game.Wallet;

/// <summary>The player's magic wands: they pay for pieces of decoration.</summary>
public sealed partial class MagicWandModel : Singletion<MagicWandModel>
{
    // For MagicWandIncreased.
    private bool isIncreased;

    /// <summary>
    /// Adds wands; false for less than one. Without <paramref name="disEvent"/> the counters on screen are not told yet.
    /// </summary>
    public bool AddMagicWand(int num, HotelChangeReason? args = null, bool disEvent = true)
    {
        var added = HomeCurrency.MagicWands.Add(num, args, disEvent);
        if (added && disEvent)
            isIncreased = true;
        return added;
    }

    /// <summary>Takes all or nothing.</summary>
    public bool CostMagicWand(int costNum, HotelChangeReason? args = null, bool disEvent = true) =>
        HomeCurrency.MagicWands.Cost(costNum, args, disEvent);
}
