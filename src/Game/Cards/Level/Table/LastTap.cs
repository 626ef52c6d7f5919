using Engine;

namespace Game.Cards.Level;

/// <summary>Remembers the last tap on a card or an aid: a double click is one move.</summary>
internal sealed class LastTap
{
    private Vector2 place;
    private double at = double.NegativeInfinity;
    private bool wasMove;

    /// <summary>After a tap that moved nothing she aims anew.</summary>
    public void Note(Vector2 where, bool isMove = true)
    {
        place = where;
        at = Time.Wall;
        wasMove = isMove;
    }

    /// <summary>Whether she is still tapping there.</summary>
    public bool IsAt(Vector2 where) =>
        Time.Wall < at + LevelFeel.DoubleClick && Vector2.Distance(where, place) < LevelFeel.Fingertip;

    /// <summary>Whether a tap there is the second half of a double click.</summary>
    public bool IsDoubled(Vector2 where) => wasMove && IsAt(where);
}
