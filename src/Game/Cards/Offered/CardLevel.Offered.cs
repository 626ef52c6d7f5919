namespace Game.Cards.Rules;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardLevel
{
    /// <summary>Lightning cards with nothing to count down are plain cards from now on.</summary>
    public ArraySegment<Step> CloseCurLightningCardState()
    {
        var first = toldCount;
        DisarmSpent(CardMotion.Strikes);
        return Since(first);
    }
}
