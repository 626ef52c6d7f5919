using Sdk.Core;

namespace Game.Frame;

/// <summary>Counts items that are in use for a while. Nothing of it is saved.</summary>
public sealed class TempUseItemData : Singletion<TempUseItemData>
{
    private readonly Dictionary<int, int> counts = [];

    /// <summary>Adds and answers the new count.</summary>
    public int AddCount(int itemId, int useCount)
    {
        counts[itemId] = GetCount(itemId) + useCount;
        return GetCount(itemId);
    }

    /// <summary>Takes away, never below 0, and answers the new count.</summary>
    public int RemoveCount(int itemId, int useCount)
    {
        if (counts.ContainsKey(itemId))
            counts[itemId] = Math.Max(GetCount(itemId) - useCount, 0);
        return GetCount(itemId);
    }

    public void ClearCount(int itemId) => counts.Remove(itemId);

    public int GetCount(int itemId) => counts.GetValueOrDefault(itemId);

    public void Reset() => counts.Clear();
}
