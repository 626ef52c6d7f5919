/*
 * Hands out the nodes that can be pointed at: the start button and booster slots come from Entry,
 * everything inside a level from Table. Each method asks again when called and keeps nothing, so a
 * caller gets what is there at that moment. The null-conditional calls turn a missing Entry or
 * Table into null instead of an exception, and callers must expect that.
 */
using Engine;
using Game.Cards.Rules;
using Game.Config;

namespace Game.Cards.Map;

// What can be pointed at before and in a level; null while it is not there. The game's own lessons have their targets in
// `CardLessons`.
public sealed partial class CardPassMapUtils
{
    public GameObject? FindPassEnterTipStartGameBtn() => Entry?.GetStartGameBtn;

    /// <summary>
    /// The four booster finders ask for a slot by booster type, so they do not depend on the order
    /// in which the slots are laid out.
    /// </summary>
    public GameObject? GetPassFrontItemCleanProp() => Entry?.SlotOf(CardItemType.CollectNormalCard);

    public GameObject? GetPassFrontItemCleanDebuffItem() => Entry?.SlotOf(CardItemType.ClearAllSpecialCard);

    public GameObject? GetPassFrontItemCurrencyDouble() => Entry?.SlotOf(CardItemType.CurrencyDouble);

    public GameObject? GetPassFrontItemAllToSpades() => Entry?.SlotOf(CardItemType.AllCardToBlack);

    public GameObject? FindHandCardLastCard() => Table?.FindHandCardLastCard;

    public GameObject? FindCombinePanel() => Table?.FindCombinePanel;

    public GameObject? FindReturnBtn() => Table?.FindReturnBtn;

    public GameObject? FindBuyWildCardBtn() => Table?.FindBuyWildCardBtn;

    public GameObject? FindFlyBubbleBox() => Table?.FindFlyBubbleBox;

    public GameObject? FindCardJockPotVariant() => Table?.FindCardJockPotVariant;

    public GameObject? FindPadLockTransform() => Table?.GetCurPadLockTransform;

    public GameObject? FindCanSolitaireCardIce() => Table?.FindCanSolitaireCardIce;

    /// <summary>
    /// Uses the table's own finder for shovels, whereas FindNormalShovelCard searches by card type;
    /// the two need not return the same card. The two finders for ice differ in the same way.
    /// </summary>
    public GameObject? FindCanSolitaireCardShovel() => Table?.FindCanSolitaireCardShovel;

    public GameObject? FindUnlockSolitaireRopeCard() => Table?.FindUnlockCanSolitaireRopeCard;

    public GameObject? FindLockNormalRopeCard() => Table?.FindLockNormalRopeCard;

    /// <summary>
    /// From here on the finders share one search on the table and differ only in the card type they
    /// pass.
    /// </summary>
    public GameObject? FindNormalCardIce() => Table?.FindNormalCardByCardType(CardType.Ice);

    public GameObject? FindNormalCardKey() => Table?.FindNormalCardByCardType(CardType.KeyCard);

    public GameObject? FindNormalCardUp() => Table?.FindNormalCardByCardType(CardType.UpCard);

    public GameObject? FindNormalCardBomb() => Table?.FindNormalCardByCardType(CardType.BombCard);

    public GameObject? FindNormalCardLightning() => Table?.FindNormalCardByCardType(CardType.LightningCard);

    public GameObject? FindNormalBigCard() => Table?.FindNormalCardByCardType(CardType.BigCard);

    public GameObject? FindNormalCardSameColor() => Table?.FindNormalCardByCardType(CardType.CardColor);

    public GameObject? FindNormalShovelCard() => Table?.FindNormalCardByCardType(CardType.ShovelCard);
}
