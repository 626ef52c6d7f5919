/*
 * Gives names to single entries of Bought and Used, which are indexed by CardAid. The properties
 * hold no value of their own: reading or writing one goes straight to the entry, so other code
 * that uses the same entry sees the change.
 */
namespace Game.Cards.Rules;

// Nothing in the game itself needs these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardPassTempData
{
    public int BuyCardCount
    {
        get => Bought[(int)CardAid.FiveCards];
        set => Bought[(int)CardAid.FiveCards] = value;
    }

    public int ReturnOptionCount
    {
        get => Bought[(int)CardAid.Undo];
        set => Bought[(int)CardAid.Undo] = value;
    }

    public int BuyWildCardCount
    {
        get => Bought[(int)CardAid.WildCard];
        set => Bought[(int)CardAid.WildCard] = value;
    }

    /// <summary>
    /// The three Bi counts lie in Used, so setting one leaves its namesake in Bought as it was.
    /// </summary>
    public int BiBuyCardCount
    {
        get => Used[(int)CardAid.FiveCards];
        set => Used[(int)CardAid.FiveCards] = value;
    }

    public int BiReturnOptionCount
    {
        get => Used[(int)CardAid.Undo];
        set => Used[(int)CardAid.Undo] = value;
    }

    public int BiBuyWildCardCount
    {
        get => Used[(int)CardAid.WildCard];
        set => Used[(int)CardAid.WildCard] = value;
    }
}
