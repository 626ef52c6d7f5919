using Engine;

namespace Game.Common;

/// <summary>Shuffles with the frame's number as the seed.</summary>
public static class Algorithm
{
    /// <summary>Two lists of the same length that are shuffled in the same frame get the same order, so their entries still match.</summary>
    public static void ShuffleInPlace<T>(IList<T> list)
    {
        var random = new Random((int)Time.Frame);
        for (var i = 0; i < list.Count - 1; i++)
        {
            var other = random.Next(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
