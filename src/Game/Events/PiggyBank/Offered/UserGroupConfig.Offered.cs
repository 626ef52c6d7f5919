/*
 * Converts the group's limits, kept as text in dollars and days, to cents and milliseconds.
 */
namespace Game.Events.PiggyBank;

public sealed partial class UserGroupConfig
{
    public double RevenueUSDCentsMin => Cents(PaymentAmountMin);
    public double RevenueUSDCentsMax => Cents(PaymentAmountMax);
    public double RevenueTimeMin => Milliseconds(LastPaymentTimeMin);
    public double RevenueTimeMax => Milliseconds(LastPaymentTimeMax);
    public double AvgRevenueUSDCentsMin => Cents(AvgPaymentMin);
    public double AvgRevenueUSDCentsMax => Cents(AvgPaymentMax);

    /// <summary>
    /// Where Number gives null the limit becomes 0, even a maximum; 4.99 dollars give 499.
    /// </summary>
    private static double Cents(string dollars) => (double)((Number(dollars) ?? 0) * 100);

    /// <summary>
    /// Null counts as 0 here too; 2 days give 172,800,000.
    /// </summary>
    private static double Milliseconds(string days) => (double)((Number(days) ?? 0) * TimeSpan.MillisecondsPerDay);
}
