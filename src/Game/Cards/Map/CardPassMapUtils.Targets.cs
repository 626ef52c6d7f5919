/*
 * Looks up live objects of the open windows at each call and keeps none of them, so an answer
 * holds only for the moment it is given. What lies on the card table is reached through Table,
 * whose null passes through each ?. to the caller. The start button and the level map are instead
 * asked of UIManager by their windows' own paths.
 */
using Engine;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.LevelMap;
using Game.UI;

namespace Game.Cards.Map;

// Finds the things that lessons point at, on any screen. Null: the thing is not there now, and the lesson skips it. Features with
// screens of their own add their targets here.
public sealed partial class CardPassMapUtils
{
    /// <summary>
    /// An open window whose Level is still null counts as no table, so callers get the same null as
    /// when it is closed.
    /// </summary>
    private static CardPassWindows? Table =>
        UIManager.Instance.GetOpenedWindowByPath<CardPassWindows>(CardPassCtrl.Window) is { Level: not null } table
            ? table
            : null;

    /// <summary>
    /// Null has two causes here: the window is closed, or it is open and has no such button to
    /// give.
    /// </summary>
    public GameObject? FindPassEnterTipStartGameBtn() =>
        UIManager.Instance.GetOpenedWindowByPath<PassEnterTipWindow>(PassEnterTipWindow.Path)?.GetStartGameBtn;

    public CardPassMapWindow? FindCardPassMapWindow() =>
        UIManager.Instance.GetOpenedWindowByPath<CardPassMapWindow>(CardPassMapWindow.Path);

    public bool CheckMapWindowIsOpen() => FindCardPassMapWindow() is not null;

    public CardPassData? FindCardPassData() => Table?.FindCardPassData;

    public GameObject? FindHandCardLastCard() => Table?.FindHandCardLastCard;

    public GameObject? FindSolitaireCard() => Table?.FindSolitaireCard;

    public GameObject? FindCombinePanel() => Table?.FindCombinePanel;

    public GameObject? FindReturnBtn() => Table?.FindReturnBtn;

    public GameObject? FindBuyWildCardBtn() => Table?.FindBuyWildCardBtn;

    public GameObject? FindFlyBubbleBox() => Table?.FindFlyBubbleBox;

    public GameObject? FindCardJockPotVariant() => Table?.FindCardJockPotVariant;

    public GameObject? FindPadLockTransform() => Table?.GetCurPadLockTransform;

    /// <summary>
    /// LevelLessons.GoOnAfter taps what this same window property yields once the lesson UseCardIce
    /// is over, so changing the property's choice also changes the card that is played then.
    /// </summary>
    public GameObject? FindCanSolitaireCardIce() => Table?.FindCanSolitaireCardIce;

    public GameObject? FindCanSolitaireCardShovel() => Table?.FindCanSolitaireCardShovel;

    /// <summary>
    /// After RopeCardSolitaireShow the level taps the card from this window property too.
    /// </summary>
    public GameObject? FindUnlockSolitaireRopeCard() => Table?.FindUnlockCanSolitaireRopeCard;

    public GameObject? FindLockNormalRopeCard() => Table?.FindLockNormalRopeCard;

    /// <summary>
    /// The searches from here on differ only in the CardType they hand to one method of the window.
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
