namespace Game.Store;

/// <summary>Whether and how soon a player has made a purchase. Except by the server, the number only rises.</summary>
public enum CommercialUserType
{
    JustEntered = 101,

    /// <summary>Five days without a purchase. These rows are also used for groups without any.</summary>
    NotPaidWithinRanges = 201,
    FirstPayBetweenRange0_1 = 301,
    FirstPayBetweenRange1_2 = 302,
    FirstPayBetweenRange2_3 = 303,
    FirstPayOverRanges = 304,
    FirstPayWithinRange0 = 401,
}
