/*
 * Works out how many tickets count towards a given level.
 */
namespace Game.Events.Season;

public sealed partial class SeasonLadder
{
    /// <summary>
    /// If level 1 takes 10 tickets, 25 tickets give level 2 15; nothing caps this at the level's
    /// need.
    /// </summary>
    public int Own(int level, int tickets) => Math.Max(tickets - Total(level - 1), 0);
}
