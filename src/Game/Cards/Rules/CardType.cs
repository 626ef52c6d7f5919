/*
 * Ties each card type to the row that CardKind.Of gives back, so the rules ask for traits instead
 * of naming types. The three leading arguments are what the card matches by, how it leaves the
 * table and how it hinders; IsSolitaireCheck works with the first two, IsDebuff with the third.
 * Changing one therefore changes play, deal and boosters together.
 */
using static Game.Cards.Rules.CardHindrance;
using static Game.Cards.Rules.CardMotion;
using static Game.Cards.Rules.CardUse;
using static Game.Cards.Rules.CardValue;

namespace Game.Cards.Rules;

/// <summary>
/// The kinds of cards, each with its row: all that rules, window and tools ask of it (<see cref="CardKind"/>). README.md says
/// how to add one. The numbers stand in the layout files.
/// </summary>
public enum CardType
{
    [CardKind(Own, Played, Harmless)]
    Normal = 0,

    [CardKind(Own, Played, ComesOff, Word = "ice", Mark = "ice", BackMark = "ice-back", Layers = CardPassDefine.DefaultIceCount)]
    Ice = 1,

    [CardKind(Nothing, AtOnce, Harmless, Word = "plus", Param = 3, Picture = "cards/add", HasNumber = true)]
    CardAdd = 2,

    [CardKind(Own, Played, Harmless, Word = "coins", Param = 1000, Mark = "coin")]
    AddGold = 3,

    /// <summary>
    /// Anything fits before values are compared. Worth 2 doubles the coins for a leftover card: a
    /// base of 1000 at bet 1 gives 1000 / (100 / 2) = 20.
    /// </summary>
    [CardKind(Anything, Given, Harmless, Picture = "cards/wild", Worth = 2)]
    WildCard = 4,

    [CardKind(Own, Played, Harmless, Word = "up", Mark = "up", EachMove = StepsUp)]
    UpCard = 5,

    [CardKind(Own, Played, Harmless, Word = "down", Mark = "down", EachMove = StepsDown)]
    DownCard = 6,

    /// <summary>
    /// The computer player adds 12 / Count for an armed one: 0.8 at 15, 4 at 3.
    /// </summary>
    [CardKind(Own, Played, ComesOff, Word = "bomb", Param = 15, Mark = "bomb", EachMove = Explodes, NumberX = -3, NumberY = -37)]
    BombCard = 7,

    /// <summary>
    /// Paired is refused first in IsSolitaireCheck, so not even an open wild card takes it.
    /// </summary>
    [CardKind(Nothing, Paired, Leaves, Word = "key", Picture = "cards/front-key", Mark = "key")]
    KeyCard = 8,

    [CardKind(Nothing, Paired, Leaves, Word = "lock", Picture = "cards/front-lock", Mark = "lock")]
    LockCard = 9,

    /// <summary>
    /// Two also matches one value lower: an 8 counts as a 7 too and fits 6, 7, 8 and 9.
    /// </summary>
    [CardKind(Two, Played, Harmless, Word = "big")]
    BigCard = 10,

    [CardKind(Nothing, Hangs, Leaves, Word = "padlock")]
    PadLock = 11,

    [CardKind(Colour, Played, Harmless, Word = "colour", Picture = "cards/color-")]
    CardColor = 12,

    [CardKind(Own, Tied, Harmless, Word = "rope", Mark = "rope")]
    RopeCard = 13,

    [CardKind(Nothing, AtOnce, Harmless, Word = "jackpot", Picture = "cards/jackpot", Mark = "jackpot", Waits = true)]
    JackPotCard = 14,

    [CardKind(Own, Given, Harmless, Waits = true)]
    FlyBubbleCard = 15,

    [CardKind(Own, Played, Harmless, Mark = "dollar")]
    DollarCard = 16,

    [CardKind(
        Own,
        Played,
        ComesOff,
        Word = "lightning",
        Param = 6,
        Mark = "lightning",
        EachMove = Strikes,
        NumberX = -10,
        NumberY = -38
    )]
    LightningCard = 17,

    /// <summary>
    /// Digs keeps it from opening a padlock, even one whose colour it meets.
    /// </summary>
    [CardKind(Colour, Digs, Harmless, Word = "shovel", Picture = "cards/shovel-", Mark = "shovel")]
    ShovelCard = 18,
}
