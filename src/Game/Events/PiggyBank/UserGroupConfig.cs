using System.Globalization;

namespace Game.Events.PiggyBank;

/// <summary>
/// Groups of players by what they have spent, with the chain of banks that each gets. Dollars and days, as decimal texts.
/// </summary>
public sealed partial class UserGroupConfig
{
    public int Id;
    public int PiggyListId;
    public string Desc = "";
    public string PaymentAmountMin = "";
    public string PaymentAmountMax = "";
    public string LastPaymentTimeMin = "";
    public string LastPaymentTimeMax = "";
    public string AvgPaymentMin = "";
    public string AvgPaymentMax = "";

    /// <summary>The group for players who fit no other.</summary>
    public bool IsDefault() => Number(PaymentAmountMin) < 0;

    public bool Fits(decimal dollars, decimal daysSince, decimal average) =>
        !IsDefault()
        && Within(dollars, PaymentAmountMin, PaymentAmountMax)
        && Within(daysSince, LastPaymentTimeMin, LastPaymentTimeMax)
        && Within(average, AvgPaymentMin, AvgPaymentMax);

    private static bool Within(decimal value, string above, string upTo) => Number(above) < value && value <= Number(upTo);

    private static decimal? Number(string text) =>
        decimal.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
