using System.Globalization;
using Game.Cards.Rules;

namespace Levels;

/// <summary>The condition of a card or padlock: a colour or suit, or a value, which may have to be red or black.</summary>
public sealed record Condition(PadLockType Type, int Value = 0)
{
    private static readonly Dictionary<string, PadLockType> Words = new()
    {
        ["red"] = PadLockType.Red,
        ["black"] = PadLockType.Black,
        ["spades"] = PadLockType.Spades,
        ["hearts"] = PadLockType.Hearts,
        ["clubs"] = PadLockType.Plum,
        ["diamonds"] = PadLockType.Square,
        ["any"] = PadLockType.RandomColor,
    };

    /// <summary>Reads "red", "red-7" or "any-7"; null for another word.</summary>
    public static Condition? Read(string word)
    {
        if (word.Split('-') is not [var colour, .. var value] || !Words.TryGetValue(colour, out var type))
            return null;
        if (value.Length == 0)
            return new Condition(type);
        if (value.Length > 1 || !int.TryParse(value[0], CultureInfo.InvariantCulture, out var number) || number is < 3 or > 15)
            return null;
        return type switch
        {
            PadLockType.Red => new Condition(PadLockType.RedValue, number),
            PadLockType.Black => new Condition(PadLockType.BlackValue, number),
            PadLockType.RandomColor => new Condition(PadLockType.Value, number),
            _ => null,
        };
    }

    public void Ask(CardData card)
    {
        card.PadLockType = Type;
        if (Value > 0)
            LayoutMaker.Fix(card, Value, Type == PadLockType.RedValue ? CardColor.Hearts : CardColor.Spades);
    }
}
