namespace Game.Cards.Rules;

public sealed partial class CardLevel
{
    /// <summary>Lightning cards with nothing to count down are plain cards from now on.</summary>
    public ArraySegment<Step> CloseCurLightningCardState()
    {
        var first = toldCount;
        DisarmSpent(CardMotion.Strikes);
        return Since(first);
    }

    /// <summary>
    /// Whether a code opens a padlock that no open card can open; every code will do when there is no such padlock.
    /// </summary>
    public bool IsUnlcokPadLock(int code)
    {
        var hopeless = HopelessPadLocks();
        return hopeless.Count == 0 || hopeless.Exists(padLock => CardUtil.CheckPadLockUnlock(padLock, code));
    }
}
