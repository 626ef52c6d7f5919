using Game.Wallet;

namespace Play.Month;

/// <summary>One page of the diary.</summary>
internal sealed class Day(DateTime date)
{
    public int Level;
    public int Coins;
    public int Entry;
    public int Stars;
    public int Room;
    public int Places;
    public int Plays;
    public int Wins;
    public int CutShort;
    public int Designs;

    /// <summary>The entry costs of the levels that the player has won.</summary>
    public int Stakes;

    /// <summary>Coins of which the statistics hear nothing: the store's gift, and the thanks for a like.</summary>
    public int Untold;

    public DateTime Date => date;

    public List<Homecoming> Homecomings { get; } = [];

    /// <summary>Her level at each advert that came by itself.</summary>
    public List<int> Adverts { get; } = [];

    /// <summary>Coins by the reason that the statistics are told.</summary>
    public Dictionary<ItemChangeReason, int> Earned { get; } = [];

    public Dictionary<ItemChangeReason, int> Spent { get; } = [];

    public double Worth => (double)Coins / Entry;

    /// <summary>The rewards of won levels minus their entry costs.</summary>
    public int Profit => Winnings - Stakes;

    public int Harvest => Earned.GetValueOrDefault(ItemChangeReason.Harvest);

    /// <summary>All coins that come neither from levels nor from the harvest.</summary>
    public int Side => Earned.Values.Sum() + Untold - Winnings - Harvest;

    private int Winnings => Earned.GetValueOrDefault(ItemChangeReason.PassLevel);

    public override string ToString() =>
        $"{date:ddd dd MMM}  {Level, 5}  {Wins, 2}/{Plays, -2}  {Coins, 7:N0}  {Worth, 7:0.0}  {Stars, 5}  {Room, 2} {Places, 2}/12  "
        + $"{Homecomings.Sum(static each => each.Windows.Count), 2} on {Homecomings.Count} returns: "
        + string.Join(
            ", ",
            Homecomings
                .SelectMany(static each => each.Windows)
                .CountBy(static name => name)
                .Select(static each => each.Value > 1 ? $"{each.Key} x{each.Value}" : each.Key)
        );
}
