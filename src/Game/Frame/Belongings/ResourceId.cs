/*
 * Fixed numbers by which tables, purses and windows name the same resource. ItemData reads them
 * from texts such as "50006|500" and Keepers finds the purse by them, so changing a number here
 * without the tables breaks that link.
 */
namespace Game.Frame;

/// <summary>Numbers of the countable things that a player can own. Some have two names.</summary>
public static class ResourceId
{
    /// <summary>
    /// Not the same as the 0 that ItemData uses for nothing.
    /// </summary>
    public const int None = -1;
    public const int COOK_ITEM_MAX = 10;

    public const int Diamond = 101;
    /// <summary>
    /// Another resource than Gold, which is what the slot machine's pack sells.
    /// </summary>
    public const int Coin = 102;
    public const int Energy = 111;
    public const int MagicWand = 151;
    public const int EasterEgg = 152;

    /// <summary>Counted in seconds.</summary>
    public const int infinity_energy = 302;
    public const int FsStrength = 303;

    /// <summary>Counted in seconds.</summary>
    public const int fsinfinity_energy = 304;
    public const int Boost = 305;
    public const int Video = 401;
    public const int RemoveAd = 504;

    public const int _fragment_begin = 1001;
    public const int fragment_quick_helper = 1001;
    public const int fragment_double_price = 1002;
    public const int fragment_instant_cook = 1003;
    public const int fragment_combo_helper = 1004;
    /// <summary>
    /// One past the last helper fragment, and also the number of fragment_box. Counting from
    /// _fragment_begin up to but without it gives 1001 to 1004.
    /// </summary>
    public const int _fragment_end = 1005;
    public const int fragment_box = 1005;
    public const int PiggyBankDiamond = 1006;
    /// <summary>
    /// Shares 1007 with Add2HandCard, so a comparison cannot tell the two apart.
    /// </summary>
    public const int NotDefined = 1007;
    public const int Add2HandCard = 1007;
    public const int Add5HandCard = 1008;
    public const int PassCardRewardPro1 = 1009;
    public const int PassCardRewardPro2 = 1010;
    public const int PassCardRewardPro3 = 1011;
    public const int EnterPassDownExpend = 1012;
    public const int AllNormalToGoldCard = 1013;
    public const int CombineContinue = 1014;

    public const int quick_helper = 2001;
    public const int double_price = 2002;
    public const int instant_cook = 2003;
    public const int more_customers = 2004;
    public const int more_time = 2005;
    public const int magic_candy = 2006;
    public const int magic_rainbow_cake = 2007;
    public const int second_chance = 2008;
    public const int combo_helper = 2009;

    public const int Buy5Card = 50001;
    public const int CancelOption = 50002;
    public const int WildCard = 50003;
    /// <summary>
    /// The slot tables must have a three of a kind that pays this alone, or SlotOdds reports a
    /// fault.
    /// </summary>
    public const int FreeTicket = 50004;
    public const int GoldenTicket = 50005;
    public const int Gold = 50006;
    public const int Star = 50007;
    /// <summary>
    /// The slot machine's token, which its end panel turns into Gold.
    /// </summary>
    public const int Dollar = 50008;
}
