using System.Reflection;

namespace Game.Cards.Rules;

/// <summary>
/// A row of the table of kinds, which stands at the members of <see cref="CardType"/>. Three answers must be given; whatever else
/// a row leaves out is as with a plain card.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CardKind(CardValue value, CardUse use, CardHindrance hindrance) : Attribute
{
    private static readonly CardKind Plain = new(CardValue.Own, CardUse.Played, CardHindrance.Harmless);
    private static readonly CardKind[] Rows =
    [
        .. Enumerable
            .Range(0, 1 + (int)Enum.GetValues<CardType>().Max())
            .Select(static number => Read((CardType)number) ?? Plain),
    ];

    public CardValue Value => value;

    public CardUse Use => use;

    public CardHindrance Hindrance => hindrance;

    public CardMotion EachMove { get; init; }

    /// <summary>How many times the coins of a plain card it pays, played or left in the stock.</summary>
    public int Worth { get; init; } = 1;

    /// <summary>How many fitting cards it takes before it can be played itself.</summary>
    public int Layers { get; init; }

    /// <summary>Whether <see cref="CardData.CardParam"/> is the number written on it, as with every countdown.</summary>
    public bool HasNumber
    {
        get => field || HasCountdown;
        init;
    }

    /// <summary>The card is not dealt with the others; an event brings it into the level later.</summary>
    public bool Waits { get; init; }

    /// <summary>Its name in the design book of the levels, and for trying it out; null: no level is made with it.</summary>
    public string? Word { get; init; }

    /// <summary>The <see cref="CardData.CardParam"/> where a design names none.</summary>
    public int Param { get; init; }

    /// <summary>
    /// Ends the names of its pictures: the paper "cards/front-MARK", what lies over it, "cards/over-MARK", and, when the vacuum
    /// takes that off, "icons/MARK".
    /// </summary>
    public string? Mark { get; init; }

    /// <summary>The sprite over the card's back; null when it looks like any card face down.</summary>
    public string? BackMark { get; init; }

    /// <summary>The whole picture of a card without value and suit; the name of the colour that it asks for follows.</summary>
    public string? Picture { get; init; }

    /// <summary>Where its number is written, from the middle of the card.</summary>
    public float NumberX { get; init; }
    public float NumberY { get; init; } = -41;

    /// <summary>Whether it is played as a plain card is, and only brings something.</summary>
    public bool IsPlain =>
        value == CardValue.Own
        && use == CardUse.Played
        && hindrance == CardHindrance.Harmless
        && EachMove == CardMotion.Rests
        && Layers == 0;

    /// <summary>Whether it is a same-colour card. A shovel asks for a colour too.</summary>
    public bool IsSameColour => value == CardValue.Colour && use != CardUse.Digs;

    public bool HasValue => value is CardValue.Own or CardValue.Two;

    /// <summary>Whether it can be played as soon as it fits; what is tied to another card cannot.</summary>
    public bool IsPlayable => use is CardUse.Played or CardUse.Digs;

    /// <summary>Whether it lies face down until it comes free.</summary>
    public bool IsTurned => use is not (CardUse.AtOnce or CardUse.Hangs);

    /// <summary>Whether it is one of the cards that have to be cleared.</summary>
    public bool IsLaid => !Waits && use is not (CardUse.Hangs or CardUse.Given);

    public bool Steps => EachMove is CardMotion.StepsUp or CardMotion.StepsDown;

    public bool HasCountdown => EachMove is CardMotion.Explodes or CardMotion.Strikes;

    /// <summary>Its size beside a plain card's.</summary>
    public float Scale => value == CardValue.Two ? 1 / CardPassDefine.BigCardScaleToNormal : 1;

    /// <summary>The row of a kind; one that a newer layout file names is a plain card.</summary>
    public static CardKind Of(CardType type) => (uint)type < (uint)Rows.Length ? Rows[(int)type] : Plain;

    /// <summary>The row as it stands in the table, null when it was forgotten.</summary>
    internal static CardKind? Read(CardType type) => typeof(CardType).GetField(type.ToString())?.GetCustomAttribute<CardKind>();
}
