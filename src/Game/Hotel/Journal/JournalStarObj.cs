/*
 * Lights the first starNum of the nodes Star0 to Star4 and darkens the others: 3 lights Star0 to
 * Star2.
 */
using Engine;

namespace Game.Hotel;

/// <summary>A row of five stars.</summary>
public sealed class JournalStarObj(GameObject starRoot)
{
    private const int MaxStar = 5;

    public void ShowStar(int starNum)
    {
        for (var i = 0; i < MaxStar; i++)
            starRoot.Find($"Star{i}/StarFG")?.Active = i < starNum;
    }
}
