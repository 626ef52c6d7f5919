using Game.Config;

namespace Game.Cards.Rules;

/// <summary>The events of a level. In brackets: Card, Other, Amount.</summary>
public enum StepKind
{
    // The deal
    /// <summary>The jackpot card found its place in the layout (card).</summary>
    JackPotPlaced,

    /// <summary>A layout card turns face up (card, -, code).</summary>
    TurnedUp,

    /// <summary>The top stock card turns onto the pile and is the open card (card, former open card, code).</summary>
    StockTurned,

    // Taps
    /// <summary>The tapped card does not fit (card). Nothing changed.</summary>
    Refused,

    /// <summary>The player turned a stock card although this one could have been played (card). Nothing changed.</summary>
    Missed,

    /// <summary>A card flies from the layout or a bubble onto the pile and is the open card (card, former open card, streak).</summary>
    Played,

    /// <summary>The other end of a rope follows by itself; its <see cref="Played"/> comes next (card, first end).</summary>
    RopePulled,

    /// <summary>The open card broke a layer of ice and is used up (ice card, used card, layers left).</summary>
    IceBroken,

    /// <summary>Key and lock leave together (key, lock).</summary>
    KeyUsed,

    /// <summary>After ice and shovels: the pile's next card is the open one (card, or null when the pile is empty).</summary>
    OpenCard,

    // What a play sets off
    /// <summary>Coins for the level's counter (the card they come from or null, -, coins).</summary>
    Coins,

    /// <summary>Score for the star bar (the card it comes from or null, -, points).</summary>
    Score,

    /// <summary>Slot dollars (card or null, -, dollars).</summary>
    Dollars,

    /// <summary>Event ingredients (-, -, the new total).</summary>
    Cooking,

    /// <summary>The combo grew (card, -, cards in the combo).</summary>
    Combo,

    /// <summary>The combo is full and pays (card). Coins or cards follow.</summary>
    ComboReward,

    /// <summary>
    /// All cards of the full combo have one colour: it pays twice (card). <see cref="ComboReward"/> comes next.
    /// </summary>
    OneColour,

    /// <summary>An up or down card changed its value (card, -, new code).</summary>
    CodeStepped,

    /// <summary>A bomb counts down (card, -, turns left).</summary>
    BombTicked,

    /// <summary>A bomb reached 0 (card); the level is lost unless it is defused.</summary>
    BombExploded,

    /// <summary>A lightning card counts down (card, -, turns left).</summary>
    LightningTicked,

    /// <summary>Lightning takes the top stock card and starts anew (lightning, stock card or null, its new count).</summary>
    LightningStruck,

    /// <summary>An uncovered add-card is used up (card, -, cards it gives). They follow.</summary>
    AddCardUsed,

    /// <summary>A card joins the stock (card, the card it comes from or null, its place from the bottom).</summary>
    StockAdded,

    /// <summary>The uncovered jackpot card pays and leaves (card, -, coins). The coins follow.</summary>
    JackPotPaid,

    /// <summary>A turned card became a dollar card (card, -, dollars).</summary>
    BecameDollar,

    // Padlocks, long levels
    /// <summary>A padlock opens (padlock, the played card or null).</summary>
    PadLockOpened,

    /// <summary>All padlocks of a group are open: its mask goes (last padlock, -, group).</summary>
    GroupOpened,

    /// <summary>A long layout scrolls (-, -, distance, negative to the left).</summary>
    Scrolled,

    /// <summary>The end of a long layout is on screen.</summary>
    EndReached,

    // Shovel
    /// <summary>A shovel card is used up with the open card (shovel, used card).</summary>
    ShovelUsed,

    /// <summary>The shovel removes a card (card, shovel).</summary>
    Dug,

    /// <summary>A special card became a plain one (card, the shovel or null).</summary>
    BecamePlain,

    // Balloon
    /// <summary>The balloon rises (-, -, x where it stops). Its three cards are in <see cref="CardLevel.BubbleCards"/>.</summary>
    BubbleRose,

    /// <summary>All three bubbles are played, the box opens. Its coins or dollars follow.</summary>
    BubbleBox,

    // Boosters at the start
    /// <summary>The hand takes the card off the table (card).</summary>
    Swept,

    /// <summary>The vacuum takes ice, bomb or lightning off the card; it stays as a plain one (card).</summary>
    Cleaned,

    /// <summary>The vacuum takes key, lock or padlock away (card).</summary>
    Vacuumed,

    /// <summary>The card or padlock turned black (card, -, its code now).</summary>
    Blackened,

    /// <summary>Coins count double from now on (-, -, stars now).</summary>
    CurrencyDoubled,

    /// <summary>A plain card became a coin card (card).</summary>
    BecameGold,

    // Aids
    /// <summary>A bought wild card is the open card (card, former open card).</summary>
    WildPlaced,

    /// <summary>Give the player this item (-, -, <see cref="CardItemType"/>).</summary>
    ItemReturned,

    /// <summary>An exploded bomb is defused, play goes on (card).</summary>
    Defused,

    // The end
    /// <summary>No stock and nothing to play: offer five more cards.</summary>
    OutOfCards,

    /// <summary>The layout is empty. Bonuses follow.</summary>
    LayoutCleared,

    /// <summary>The level is won (-, -, stars of its score).</summary>
    Won,

    /// <summary>The player gave up.</summary>
    GivenUp,
}
