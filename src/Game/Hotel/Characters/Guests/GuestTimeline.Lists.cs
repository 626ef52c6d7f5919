using Engine;

namespace Game.Hotel;

// The draws. Each picks among what can still be taken, so none can go on for ever.
public sealed partial class GuestTimeline
{
    /// <summary>
    /// The ids in their order, each as often as its weight says; the last gets the rest. Empty when the lists do not fit.
    /// </summary>
    public static List<int> GetListByWeight(IReadOnlyList<int> sourceList, IReadOnlyList<int> weights, int listCount)
    {
        List<int> list = [];
        var sum = weights.Sum();
        if (sourceList.Count != weights.Count || sum == 0)
            return list;
        for (var index = 0; index < sourceList.Count; index++)
        {
            var isLast = index == sourceList.Count - 1;
            var share = (float)weights[index] / sum;
            var count = isLast ? listCount - list.Count : (int)(share * listCount);
            list.AddRange(Enumerable.Repeat(sourceList[index], Math.Max(count, 0)));
        }
        return list;
    }

    /// <summary>
    /// The first guests want different rooms, and later no two in a row the same, as far as the list allows. Empty when it does
    /// not have a room for each guest.
    /// </summary>
    public List<int> GetRoomTypeList(List<int> allRoomList, int listCount, int firstGroupCount)
    {
        List<int> pool = [.. allRoomList];
        List<int> types = [];
        List<int> recent = [];
        if (firstGroupCount > listCount || pool.Count != listCount)
            return types;
        while (types.Count < firstGroupCount)
        {
            // When each kind that is left has been taken before, the oldest ones may come again.
            while (pool.TrueForAll(recent.Contains))
                recent.RemoveAt(0);
            types.Add(TakeOne(pool, type => !recent.Contains(type)));
            recent.Add(types[^1]);
        }
        types = dice.RandomSortList(types);
        while (pool.Count > 0)
            types.Add(TakeOne(pool, type => types.Count == 0 || type != types[^1]));
        return types;
    }

    /// <summary>Hands out the whole list, or nothing when the guests cannot take it. No guest gets a service twice.</summary>
    public List<List<int>> GetSpecialServiceList(List<int> allSpecialServiceList, int typeCount, int listCount)
    {
        var guests = Lists<int>(listCount);
        if (listCount * typeCount < allSpecialServiceList.Count)
            return guests;
        foreach (var service in dice.RandomSortList(allSpecialServiceList))
        {
            var takers = guests.FindAll(guest => guest.Count < typeCount && !guest.Contains(service));
            if (takers.Count > 0)
                dice.Pick(takers).Add(service);
            else
                Log.Warning($"The service {service} is asked for more often than there are guests.");
        }
        allSpecialServiceList.Clear();
        return guests;
    }

    /// <summary>Mixes among neighbours only, so that a level still builds up as it was written.</summary>
    public List<int> DisorderList(IReadOnlyList<int> sourceList)
    {
        // Three neighbours share a key, ten above that of the three before, and each is moved from it by up to eight.
        List<(int Value, int Key)> entries = [];
        for (var index = 0; index < sourceList.Count; index++)
        {
            var shift = dice.Below(16) - 8;
            entries.Add((sourceList[index], 10 * (index / 3) + shift));
        }
        return [.. entries.OrderBy(static entry => entry.Key).Select(static entry => entry.Value)];
    }

    public List<float> GetRandomByRange(IReadOnlyList<float> range, int listCount) =>
        range is [var least, var most] && least <= most
            ? [.. Enumerable.Range(0, Math.Max(listCount, 0)).Select(_ => dice.Between(least, most))]
            : [];

    /// <summary>
    /// For each guest the seconds in the room at which the orders come. In a very short stay they may coincide.
    /// </summary>
    public List<List<float>> GetRoomServiceIntervalList(
        List<int> roomServiceOrderNumList,
        List<float> roomStayTimeList,
        int listCount
    )
    {
        if (roomServiceOrderNumList.Count != listCount || roomStayTimeList.Count != listCount)
            return Lists<float>(listCount);
        List<List<float>> guests = [];
        foreach (var (orders, stay) in roomServiceOrderNumList.Zip(roomStayTimeList))
            guests.Add([.. GetRandomByRange([EarliestOrder, Math.Max(stay, EarliestOrder)], orders).Order()]);
        return guests;
    }

    /// <summary>
    /// Takes each guest's orders out of the first list. A guest gets the same goods twice only when nothing else is left.
    /// </summary>
    public List<List<int>> GetRoomServiceItemList(List<int> allRoomServiceList, List<int> roomServiceOrderNumList, int listCount)
    {
        var guests = Lists<int>(listCount);
        if (allRoomServiceList.Count < roomServiceOrderNumList.Sum())
            return guests;
        foreach (var (guest, orders) in guests.Zip(roomServiceOrderNumList))
            while (guest.Count < orders)
                guest.Add(TakeOne(allRoomServiceList, item => !guest.Contains(item)));
        return guests;
    }

    public List<int> GetSlotCountList(List<int> slotCounts, int listCount) => DisorderList(Padded(slotCounts, listCount));

    public List<bool> GetIsVipList(int vipCount, int listCount) =>
        dice.RandomSortList(Enumerable.Range(0, listCount).Select(index => index < vipCount));

    private static List<int> Padded(List<int> list, int count) => [.. list, .. new int[Math.Max(count - list.Count, 0)]];

    private static List<List<T>> Lists<T>(int count) => [.. Enumerable.Range(0, count).Select(static _ => new List<T>())];

    // Takes one of the wanted entries out of the pool, or any entry when none is wanted.
    private int TakeOne(List<int> pool, Predicate<int> wanted)
    {
        var fitting = pool.FindAll(wanted);
        var taken = dice.Pick(fitting.Count > 0 ? fitting : pool);
        pool.Remove(taken);
        return taken;
    }
}
