/*
 * Turns US dollar amounts into text in the currency of the player's store, using a fixed rate
 * table and the currency kept in static properties. IAPManager.OnInitialized fills these once,
 * from the first product that has metadata, and sets Has_Inited so that a later start of the store
 * leaves them alone. Prices asked for before that come out in US dollars.
 */
using System.Globalization;
using Engine;

namespace Sdk.Network;

/// <summary>Shows a price that a table gives in US dollars in the currency of the player's store, at fixed rates.</summary>
public static class IAPUtils
{
    /// <summary>Units of a currency for one US dollar.</summary>
    public static readonly IReadOnlyDictionary<string, double> ExchangeRateTable = new Dictionary<string, double>
    {
        ["USD"] = 1,
        ["EUR"] = 0.749625187,
        ["GBP"] = 0.639617691,
        ["CAD"] = 1.032308846,
        ["AUD"] = 1.089955022,
        ["JPY"] = 97.473763118,
        ["NZD"] = 1.236956522,
        ["CHF"] = 0.926086957,
        ["ZAR"] = 10.002848576,
        ["BRL"] = 2.347001499,
        ["INR"] = 61.713643178,
        ["MXN"] = 12.849475262,
        ["CYP"] = 0.438736132,
        ["CZK"] = 19.340329835,
        ["DKK"] = 5.590329835,
        ["EEK"] = 11.729085457,
        ["HUF"] = 225.142428786,
        ["LTL"] = 2.588305847,
        ["LVL"] = 0.526761619,
        ["MTL"] = 0.321814093,
        ["PLN"] = 3.169490255,
        ["SEK"] = 6.526986507,
        ["SIT"] = 179.64017991,
        ["SKK"] = 22.583208396,
        ["NOK"] = 5.923163418,
        ["BGN"] = 1.466116942,
        ["HRK"] = 5.652773613,
        ["RON"] = 3.332833583,
        ["RUB"] = 32.898050975,
        ["TRY"] = 1.937331334,
        ["CNY"] = 6.114992504,
        ["HKD"] = 7.754122939,
        ["IDR"] = 10505.397301349,
        ["KRW"] = 1113.290854573,
        ["MYR"] = 3.277211394,
        ["PHP"] = 43.712893553,
        ["SGD"] = 1.270914543,
        ["THB"] = 31.28035982,
        ["DZD"] = 119.7,
        ["AED"] = 3.67,
        ["EGP"] = 16.07,
        ["PKR"] = 154.6,
        ["PYG"] = 6456.06,
        ["BOB"] = 6.93,
        ["COP"] = 3332.5,
        ["CRC"] = 568.98,
        ["GEL"] = 2.86,
        ["KZT"] = 383.98,
        ["GHS"] = 5.72,
        ["QAR"] = 3.64,
        ["KES"] = 100.6,
        ["LBP"] = 1514.87,
        ["BDT"] = 85.06,
        ["PEN"] = 3.34,
        ["MMK"] = 1501.18,
        ["MAD"] = 9.64,
        ["NGN"] = 362.5,
        ["RSD"] = 106.03,
        ["SAR"] = 3.75,
        ["LKR"] = 181.46,
        ["TWD"] = 30.13,
        ["TZS"] = 2299.5,
        ["UAH"] = 23.36,
        ["IQD"] = 1190.4994,
        ["ILS"] = 3.47,
        ["JOD"] = 0.71,
        ["VND"] = 23172.5,
        ["CLP"] = 759.2,
        ["MOP"] = 8.05,
    };

    /// <summary>
    /// Key into ExchangeRateTable, matched case-sensitively; it must not be null, since the lookup
    /// throws on a null key.
    /// </summary>
    public static string DeviceCurrencyCode { get; set; } = "USD";

    /// <summary>
    /// What is left of the store's price text once the number is cut out and the spaces are
    /// trimmed: "€4.99" leaves "€".
    /// </summary>
    public static string DeviceCurrencySymbol { get; set; } = "US$";

    /// <summary>Whether currency code and symbol were taken from the store.</summary>
    public static bool Has_Inited { get; set; }

    /// <summary>
    /// The result is not rounded: with EUR, 4.99 gives 4.99 * 0.749625187, about 3.7406.
    /// </summary>
    public static double GetLocalizedPrice(double priceInUSD)
    {
        if (ExchangeRateTable.TryGetValue(DeviceCurrencyCode, out var rate))
            return rate * priceInUSD;
        // Logged at each call while the currency has no rate, not just once.
        Log.Warning($"There is no exchange rate for {DeviceCurrencyCode}");
        // Without a rate the dollar amount comes back unchanged, so callers still get a number.
        return priceInUSD;
    }

    /// <summary>
    /// The symbol stands in front without a space, whatever the culture; the culture sets only the
    /// separators, and N2 rounds to two decimals. With "€" and EUR, 4.99 becomes "€3.74" in an
    /// English culture.
    /// </summary>
    public static string GetLocalizedPriceString(double priceInUSD) =>
        DeviceCurrencySymbol + GetLocalizedPrice(priceInUSD).ToString("N2", CultureInfo.CurrentCulture);
}
