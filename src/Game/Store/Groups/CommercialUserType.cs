namespace Game.Store;

/// <summary>Whether a player has paid, and how soon after she came. By the ordinary rules the number only rises.</summary>
public enum CommercialUserType
{
    JustEntered = 101,

    /// <summary>Five days without a purchase. Its rows also serve a group that has none.</summary>
    NotPaidWithinRanges = 201,
    FirstPayBetweenRange0_1 = 301,
    FirstPayBetweenRange1_2 = 302,
    FirstPayBetweenRange2_3 = 303,
    FirstPayOverRanges = 304,
    FirstPayWithinRange0 = 401,
}
