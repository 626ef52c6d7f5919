using System.Diagnostics;
using Sdk.Core;
using static Game.Hotel.HotelBI;

namespace Game.Home;

/// <summary>The player's magic wands: they pay for pieces of decoration.</summary>
public sealed partial class MagicWandModel : Singletion<MagicWandModel>
{
    private bool isIncreased;

    /// <summary>True once after wands have come in: reading clears it.</summary>
    // Hidden from the debugger, which would clear it by reading.
    [DebuggerBrowsable(DebuggerBrowsableState.Never)]
    public bool MagicWandIncreased
    {
        get
        {
            var was = isIncreased;
            isIncreased = false;
            return was;
        }
    }

    /// <summary>
    /// Adds wands; false for less than one. Without <paramref name="disEvent"/> the counters on screen are not told yet.
    /// </summary>
    public bool AddMagicWand(int num, ItemChangeReasonArgs? args = null, bool disEvent = true)
    {
        var added = HomeCurrency.MagicWands.Add(num, args, disEvent);
        if (added && disEvent)
            isIncreased = true;
        return added;
    }

    /// <summary>Takes all or nothing.</summary>
    public bool CostMagicWand(int costNum, ItemChangeReasonArgs? args = null, bool disEvent = true) =>
        HomeCurrency.MagicWands.Cost(costNum, args, disEvent);
}
