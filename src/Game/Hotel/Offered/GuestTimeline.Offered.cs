using Game.Config.Hotel;

namespace Game.Hotel;

public sealed partial class GuestTimeline
{
    /// <summary>Plans the guests of a level of the map in use; none for a level that it lacks.</summary>
    public List<HotelTimelineConfig> CreatTimelineQueue(int levelId) =>
        HotelConfigManager.Instance.GetHotelLevelConfigById(levelId) is { } level ? CreatTimelineQueue(level) : [];

    public List<SpecialTimelineConfig> CreatSpecialTimelineList(int levelId) =>
        CreatSpecialTimelineList(levelId, HotelConfigManager.Instance.GetSpecialGuestConfigs(levelId));

    /// <summary>Spreads a number of orders over the guests, each within the range as far as the number allows.</summary>
    public List<int> GetGuestRoomOrderNumList(List<int> roomOrderRange, int totalOrderCount, int listCount)
    {
        if (roomOrderRange is not [var least, > 0 and var most] || least > most || listCount < 1)
            return Padded([], listCount);
        if (totalOrderCount < 1)
            return GetRandomByRange(roomOrderRange, listCount);
        least = Math.Max(least, 1);
        // At least so many that all orders find a guest.
        most = Math.Max(most, (totalOrderCount + listCount - 1) / listCount);
        List<int> counts = [];
        var left = totalOrderCount;
        while (left > 0)
        {
            // What the guests after this one could not take, this one takes.
            var guestsAfter = listCount - counts.Count - 1;
            var atLeast = Math.Max(least, left - most * guestsAfter);
            var orders = Math.Min(atLeast + dice.Below(most - atLeast + 1), left);
            counts.Add(orders);
            left -= orders;
        }
        return dice.RandomSortList(Padded(counts, listCount));
    }

    public List<int> GetRandomByRange(IReadOnlyList<int> range, int listCount) =>
        range is [var least, var most] && least <= most
            ? [.. Enumerable.Range(0, Math.Max(listCount, 0)).Select(_ => least + dice.Below(most - least + 1))]
            : [];
}
