namespace Game.Cards.Rules;

/// <summary>
/// The rules as plain functions: card codes, what fits what, the assisted deal, prices and rewards.
/// A code 0..51 is (value - 3) * 4 + suit; values run from 3 to 15 (the two) and close to a ring.
/// </summary>
public static partial class CardUtil
{
    /// <summary>Whether a code is one of the deck's cards, which have no jokers among them.</summary>
    public static bool IsInDeck(int code) => code is >= 0 and < CardHeap.DeckSize;

    public static bool IsValid(int cardIndex) =>
        IsInDeck(cardIndex) || cardIndex is (int)CardColor.SmallKing or (int)CardColor.BagKing;

    public static int GetCardValue(int cardIndex) => IsValid(cardIndex) ? cardIndex / 4 + 3 : 0;

    public static CardColor GetCardColor(int cardIndex) =>
        !IsValid(cardIndex) ? CardColor.Invalid
        : IsInDeck(cardIndex) ? (CardColor)(cardIndex % 4)
        // A joker is a suit by itself.
        : (CardColor)cardIndex;

    /// <summary>The code of a value and a suit. A value that no card has gives 0, though this is the lowest card's code too.</summary>
    public static int GetCardIndex(int cardValue, CardColor cardColor) =>
        cardValue is >= 3 and <= 15 ? (cardValue - 3) * 4 + (int)cardColor : 0;

    public static int GetCardValueAdd(int cardValue) => cardValue == 15 ? 3 : cardValue + 1;

    public static int GetCardValueReduce(int cardValue) => cardValue == 3 ? 15 : cardValue - 1;

    public static bool IsRed(CardColor color) => color is CardColor.Square or CardColor.Hearts;

    public static bool IsBlack(CardColor color) => color is CardColor.Plum or CardColor.Spades;

    /// <summary>The suit on the second half of a big card: the other one of the same colour.</summary>
    public static CardColor GetBigCardOtherCardColor(CardColor cardColor) =>
        cardColor switch
        {
            CardColor.Square => CardColor.Hearts,
            CardColor.Hearts => CardColor.Square,
            CardColor.Plum => CardColor.Spades,
            CardColor.Spades => CardColor.Plum,
            _ => CardColor.Invalid,
        };

    /// <summary>The second half of a big card: one value lower, the other suit of the same colour.</summary>
    public static int GetBigCardOtherCardIndex(int cardIndex)
    {
        if (!IsInDeck(cardIndex))
            return 0;
        var lower = GetCardValueReduce(GetCardValue(cardIndex));
        return GetCardIndex(lower, GetBigCardOtherCardColor(GetCardColor(cardIndex)));
    }

    /// <summary>Whether two codes are neighbours in value.</summary>
    public static bool IsSolitaireCardIndexCheck(int checkCardIndex, int handCardIndex)
    {
        var check = GetCardValue(checkCardIndex);
        var hand = GetCardValue(handCardIndex);
        return check switch
        {
            15 => hand is 3 or 14,
            3 => hand is 4 or 15,
            _ => check + 1 == hand || check == hand + 1,
        };
    }

    /// <summary>Whether a suit meets a condition; no suit alone meets one that asks for a value.</summary>
    public static bool IsSolitairePadLockTypeAndCardColor(PadLockType padLockType, CardColor cardColor) =>
        padLockType switch
        {
            PadLockType.Red => IsRed(cardColor),
            PadLockType.Black => IsBlack(cardColor),
            PadLockType.Spades => cardColor == CardColor.Spades,
            PadLockType.Hearts => cardColor == CardColor.Hearts,
            PadLockType.Plum => cardColor == CardColor.Plum,
            PadLockType.Square => cardColor == CardColor.Square,
            _ => false,
        };

    /// <summary>Two colour conditions are compatible when some suit meets both.</summary>
    public static bool IsSolitairePadLockAndPadLockCheck(PadLockType checkPadLockType, PadLockType handPadLockType)
    {
        for (var suit = CardColor.Square; suit <= CardColor.Spades; suit++)
            if (
                IsSolitairePadLockTypeAndCardColor(checkPadLockType, suit)
                && IsSolitairePadLockTypeAndCardColor(handPadLockType, suit)
            )
                return true;
        return false;
    }

    /// <summary>May a card of the layout be played onto the open card <paramref name="hand"/>?</summary>
    public static bool IsSolitaireCheck(Card check, Card hand)
    {
        var kind = check.Kind;
        var handKind = hand.Kind;
        if (kind.Use == CardUse.Paired)
            return false;
        if (kind.Value == CardValue.Anything || handKind.Value == CardValue.Anything)
            return true;
        if (kind.Use == CardUse.Tied && handKind.Use == CardUse.Tied && check.Group == hand.Group)
            return true;
        if (kind.IsSameColour && handKind.IsSameColour)
            return IsSolitairePadLockAndPadLockCheck(check.Condition, hand.Condition);
        // Of two cards that ask for a colour one decides: a same-colour card before a shovel.
        if (kind.IsSameColour)
            return MeetsCondition(check.Condition, hand);
        if (handKind.IsSameColour)
            return MeetsCondition(hand.Condition, check);
        if (kind.Value == CardValue.Colour)
            return MeetsCondition(check.Condition, hand);
        if (handKind.Value == CardValue.Colour)
            return MeetsCondition(hand.Condition, check);
        return FitsHand(check.Code, hand) || kind.Value == CardValue.Two && FitsHand(GetBigCardOtherCardIndex(check.Code), hand);
    }

    private static bool FitsHand(int code, Card hand) =>
        IsSolitaireCardIndexCheck(code, hand.Code)
        || hand.Kind.Value == CardValue.Two && IsSolitaireCardIndexCheck(code, GetBigCardOtherCardIndex(hand.Code));

    private static bool MeetsCondition(PadLockType condition, Card other)
    {
        var suit = GetCardColor(other.Code);
        if (IsSolitairePadLockTypeAndCardColor(condition, suit))
            return true;
        return other.Kind.Value == CardValue.Two && IsSolitairePadLockTypeAndCardColor(condition, GetBigCardOtherCardColor(suit));
    }

    /// <summary>Does playing this card open the padlock?</summary>
    public static bool CheckPadLockUnlock(Card padLock, Card played) =>
        played.Kind.Value switch
        {
            _ when played.Kind.Use == CardUse.Digs => false,
            CardValue.Colour => IsSolitairePadLockAndPadLockCheck(played.Condition, padLock.Condition),
            CardValue.Two => CheckPadLockUnlock(padLock, played.Code)
                || CheckPadLockUnlock(padLock, GetBigCardOtherCardIndex(played.Code)),
            _ => CheckPadLockUnlock(padLock, played.Code),
        };

    /// <summary>Does a plain card of this code open the padlock?</summary>
    public static bool CheckPadLockUnlock(Card padLock, int cardIndex)
    {
        var color = GetCardColor(cardIndex);
        var sameValue = GetCardValue(cardIndex) == GetCardValue(padLock.Code);
        return padLock.Condition switch
        {
            PadLockType.RedValue => sameValue && IsRed(color),
            PadLockType.BlackValue => sameValue && IsBlack(color),
            PadLockType.Value => sameValue,
            var condition => IsSolitairePadLockTypeAndCardColor(condition, color),
        };
    }

    /// <summary>Kinds that stand in the player's way; boosters and shovels take them first.</summary>
    public static bool IsDebuff(CardType type) => CardKind.Of(type).Hindrance != CardHindrance.Harmless;

    public static bool IsFindDebuffSpecialCard(CardPassData pass) => pass.CardDataList.Exists(card => IsDebuff(card.CardType));

    public static bool IsFindAssignTypeCard(CardPassData pass, CardType type) =>
        pass.CardDataList.Exists(card => card.CardType == type);
}
