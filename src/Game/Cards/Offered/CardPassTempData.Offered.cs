namespace Game.Cards.Rules;

// Nothing in the game itself needs these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardPassTempData
{
    public int TicketCount
    {
        get;
        set => field = Math.Max(value, 0);
    }

    /// <summary>The stars that the score is worth now.</summary>
    public int CurGetMaxStarCount => CardUtil.GetPassStarCount(RecordSceneCardCount, RecordPassScore);
}
