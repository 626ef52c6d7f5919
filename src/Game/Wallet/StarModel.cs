using Game.Frame;
using Sdk.Core;

namespace Game.Wallet;

/// <summary>The player's stars: won in levels, spent on the hotel.</summary>
public sealed partial class StarModel : Singletion<StarModel>
{
    public int StarNumber => HomeCurrency.Stars.Count;

    public void SetStarNumber(int num) => HomeCurrency.Stars.Count = num;

    /// <summary>
    /// Adds stars; false for less than one. Without <paramref name="disEvent"/> the counters on screen are not told yet.
    /// </summary>
    public bool AddStar(int num, HotelChangeReason? args = null, bool disEvent = true) =>
        HomeCurrency.Stars.Add(num, args, disEvent);

    /// <summary>Takes all or nothing.</summary>
    public bool CostStar(int costNum, HotelChangeReason? args = null, bool disEvent = true) =>
        HomeCurrency.Stars.Cost(costNum, args, disEvent);
}
