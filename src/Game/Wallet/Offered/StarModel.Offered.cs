namespace Game.Wallet;

public sealed partial class StarModel
{
    /// <summary>Tells the counters on screen of stars that were added silently.</summary>
    public void OnStarIncreased(int curNum, int addNum) => HomeCurrency.Stars.TellCounters(curNum, addNum);

    public void OnStarDecreased(int curNum, int costNum) => HomeCurrency.Stars.TellCounters(curNum, -costNum);
}
