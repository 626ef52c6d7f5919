using Engine;

namespace Game.Common;

/// <summary>Chance that is the same for everybody within one frame.</summary>
public static class Algorithm
{
    /// <summary>Lists of one length that are shuffled in one frame stay side by side.</summary>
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
