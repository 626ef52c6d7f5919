/*
 * Adds the leaderboard endpoints to the table that APIConfig.Build is filling, when all services
 * or this class by name are asked for.
 */
namespace Protocol;

/// <summary>The endpoints of the leaderboards.</summary>
public sealed class LeaderboardAPIConfig : APIConfig
{
    public static new void Load(APITable table)
    {
        table.Add(nameof(CListLeaderboard), new("/api/leaderboard", "GET"));
        table.Add(nameof(CListLeaderboardFriends), new("/api/leaderboard/friends", "GET"));
        // Same path as CListLeaderboard: GET reads and POST writes. The two "mul" rows form such a
        // pair too.
        table.Add(nameof(CUpdateLeaderboard), new("/api/leaderboard", "POST"));
        table.Add(nameof(CListMultipleLeaderboards), new("/api/leaderboard/mul", "GET"));
        table.Add(nameof(CUpdateMultipleLeaderboards), new("/api/leaderboard/mul", "POST"));
        table.Add(nameof(CGetMultipleLeaderboardsMeInfo), new("/api/leaderboard/mul_me", "GET"));
        table.Add(nameof(CQuitMultipleLeaderboards), new("/api/leaderboard/mul_quit", "POST"));
    }
}
