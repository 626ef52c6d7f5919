/*
 * Sorts the player into a ClientType by three comparisons with the averages of her country: days
 * since the last payment, payments per day, and dollars paid in all. Classify reads the tables and
 * the save anew at each call, and no result is kept. While DebugOpen is set, it is not run.
 */
using Game.Config.Hotel;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Unlocks;

/// <summary>Compares how recently, how often and how much the player has paid with the averages of her country.</summary>
public sealed class RFMModel : Singletion<RFMModel>
{
    /// <summary>While true, every player counts as <see cref="DebugClientType"/>.</summary>
    public bool DebugOpen { get; set; }

    public ClientType DebugClientType { get; set; } = ClientType.New;

    /// <summary>The number of her <see cref="ClientType"/>.</summary>
    public int GetClientTypeByRFM() => (int)(DebugOpen ? DebugClientType : Classify());

    private static ClientType Classify()
    {
        var tables = HotelConfigManager.Instance;
        if (tables.CountryRfmMap.Count == 0)
            return ClientType.New;
        var common = StorageManager.Instance.GetStorage<StorageCommon>();
        var average = tables.CountryRfmMap.GetValueOrDefault(common.Country.ToUpperInvariant(), tables.DefaultRFMConfig);
        long days = 0;
        var perDay = 0f;
        var dollars = 0f;
        if (common.RevenueCount > 0)
        {
            var first = StorageManager.Instance.GetStorage<StorageHotel>().FirstRevenueTime;
            days = DaysSince((long)common.LastRevenueTime);
            // At least one day is counted, so three payments on the first day give 3 per day
            // instead of infinity.
            perDay = (float)common.RevenueCount / Math.Max(DaysSince(first), 1);
            dollars = common.RevenueUSDCents / 100f;
        }
        else if (common.InstalledAt > 0)
        {
            // Without payments the rate and the sum stay 0, so against averages above 0 only the
            // age of the installation decides: New or Lose.
            days = DaysSince((long)common.InstalledAt);
        }
        var isRecent = days <= average.RFMModelRAverage;
        return (perDay >= average.RFMModelFAverage, dollars >= average.RFMModelMAverage) switch
        {
            (true, true) => isRecent ? ClientType.HighValue : ClientType.HighBack,
            (false, true) => isRecent ? ClientType.HighDeep : ClientType.HighStay,
            (true, false) => isRecent ? ClientType.Potential : ClientType.NormalMaintance,
            (false, false) => isRecent ? ClientType.New : ClientType.Lose,
        };
    }

    /// <summary>
    /// Each time is cut to whole days before the subtraction, so two minutes across a day boundary
    /// count as 1.
    /// </summary>
    private static long DaysSince(long milliseconds) =>
        Math.Abs(
            (long)DeviceHelper.CurrentTimeMillis() / TimeSpan.MillisecondsPerDay - milliseconds / TimeSpan.MillisecondsPerDay
        );
}
