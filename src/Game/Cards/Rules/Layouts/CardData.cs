using System.Text.Json.Serialization;

namespace Game.Cards.Rules;

/// <summary>One card of a layout file.</summary>
public sealed record CardData
{
    /// <summary>Stacking order: a higher card lies on top of those it overlaps.</summary>
    public int CardSort { get; set; }
    public CardType CardType { get; set; }

    /// <summary>The properties of that kind.</summary>
    [JsonIgnore]
    public CardKind Kind => CardKind.Of(CardType);

    /// <summary>The card's code; counts only with <see cref="IsCardValueFix"/>, others are dealt a value.</summary>
    public int CardIndex { get; set; }
    public CardState InitState { get; set; }
    public bool IsCardValueFix { get; set; }
    public LayoutPoint LocalPos { get; set; }
    public LayoutPoint LocalEuler { get; set; }

    /// <summary>
    /// Cards added, coin share in ten-thousandths, bomb or lightning countdown, padlock or rope group, by kind.
    /// </summary>
    public int CardParam { get; set; }
    public PadLockType PadLockType { get; set; }
}
