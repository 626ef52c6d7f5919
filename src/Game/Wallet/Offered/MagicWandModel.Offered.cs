using System.Diagnostics;

namespace Game.Wallet;

public sealed partial class MagicWandModel
{
    public int MagicWandNumber => HomeCurrency.MagicWands.Count;

    public void SetMagicWandNumber(int num) => HomeCurrency.MagicWands.Count = num;

    /// <summary>Tells the counters on screen of wands that were added silently.</summary>
    public void OnMagicWandIncreased(int curNum, int addNum)
    {
        isIncreased = true;
        HomeCurrency.MagicWands.TellCounters(curNum, addNum);
    }

    public void OnMagicWandDecreased(int curNum, int costNum) => HomeCurrency.MagicWands.TellCounters(curNum, -costNum);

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
}
