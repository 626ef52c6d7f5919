using Sdk.Network;

namespace Game.Tests;

public static class Told
{
    /// <summary>A list that fills with the statistics of one kind from now on.</summary>
    public static List<T> Of<T>()
    {
        var told = new List<T>();
        BIManager.Instance.Queued += message =>
        {
            if (message is T each)
                told.Add(each);
        };
        return told;
    }
}
