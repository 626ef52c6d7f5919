namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class GuestTimeline
{
    /// <summary>Spreads a number of orders over the guests, each within the range as far as the number allows.</summary>
    public List<int> GetGuestRoomOrderNumList(List<int> roomOrderRange, int totalOrderCount, int listCount)
    {
        if (roomOrderRange is not [var least, > 0 and var most] || least > most || listCount < 1)
            return Padded([], listCount);
        if (totalOrderCount < 1)
            return GetRandomByRange(roomOrderRange, listCount);
        most = Math.Max(most, (totalOrderCount + listCount - 1) / listCount);
        List<int> counts = [];
        for (var left = totalOrderCount; left > 0; left -= counts[^1])
        {
            var atLeast = Math.Max(Math.Max(least, 1), left - most * (listCount - counts.Count - 1));
            counts.Add(Math.Min(atLeast + dice.Below(most - atLeast + 1), left));
        }
        return dice.RandomSortList(Padded(counts, listCount));
    }
}
