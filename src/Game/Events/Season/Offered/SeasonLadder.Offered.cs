namespace Game.Events.Season;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SeasonLadder
{
    public int Own(int level, int tickets) => Math.Max(tickets - Total(level - 1), 0);
}
