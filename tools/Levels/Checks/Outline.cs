using System.Numerics;
using Game.Cards.Rules;

namespace Levels;

/// <summary>The area that the cards of a layout cover together, around its middle.</summary>
public sealed class Outline
{
    // The size of the squares in which the table is examined.
    private const int Grain = 20;

    // Twice the table: of long layouts the middle is compared.
    private const int Columns = 128;
    private const int Rows = 40;

    private readonly ulong[] covered = new ulong[Columns * Rows / 64];
    private readonly ulong[] mirrored = new ulong[Columns * Rows / 64];

    public Outline(List<CardData> layout)
    {
        var cards = layout.FindAll(static card => card.Kind.IsLaid).ConvertAll(static card => new CardBox(card));
        var middle = new Vector2(Middle(cards, Vector2.UnitX), Middle(cards, Vector2.UnitY));
        for (var column = 0; column < Columns; column++)
        for (var row = 0; row < Rows; row++)
        {
            var point = middle + Grain * new Vector2(column - (Columns - 1) / 2f, row - (Rows - 1) / 2f);
            if (!cards.Exists(card => card.Holds(point)))
                continue;
            Mark(covered, column, row);
            Mark(mirrored, Columns - 1 - column, row);
        }
    }

    /// <summary>What both cover as a share of what either covers; with one of them mirrored if that is more.</summary>
    public float Shared(Outline other) => Math.Max(Shared(covered, other.covered), Shared(mirrored, other.covered));

    private static float Shared(ulong[] one, ulong[] other)
    {
        var both = 0;
        var any = 0;
        for (var i = 0; i < one.Length; i++)
        {
            both += BitOperations.PopCount(one[i] & other[i]);
            any += BitOperations.PopCount(one[i] | other[i]);
        }
        return both / (float)any;
    }

    private static void Mark(ulong[] cells, int column, int row)
    {
        var cell = row * Columns + column;
        cells[cell / 64] |= 1UL << cell % 64;
    }

    private static float Middle(List<CardBox> cards, Vector2 side)
    {
        var least = cards.Min(card => Vector2.Dot(card.Middle, side) - card.Reach(side));
        var most = cards.Max(card => Vector2.Dot(card.Middle, side) + card.Reach(side));
        return (least + most) / 2;
    }
}
