/*
 * Keeps one score per player and board in the scores table and answers with pages of entries and
 * the caller's own standing. Scores come in through Write, which checks them, and go out through
 * Entry, which works out the rank at reading time, so no rank is stored or needs updating.
 * Requests that both write and read do so in that order, and the reply shows the new score. Mine
 * reads for call.Player; ListFriends uses it for others by changing the player in the call.
 */
using System.Globalization;
using Server.Calls;

namespace Server.Services;

/// <summary>
/// Boards that come into being with their first score; a type is the id of its one board. The latest score of a player counts,
/// the highest has rank 1, and equal scores share a rank.
/// </summary>
internal static class Leaderboards
{
    /// <summary>
    /// The page size when a request names none, the largest it may ask for, and the limit on
    /// friends looked up.
    /// </summary>
    private const int Page = 100;
    private const int MaxBoards = 100;
    private const int MaxExtra = 256;

    public static SListLeaderboard List(Call call, CListLeaderboard request) =>
        new()
        {
            LeaderboardEntries = { Entries(call, request.LeaderboardId, request.Offset, request.Count, request.Desc) },
            Me = Mine(call, request.LeaderboardId),
        };

    /// <summary>The player and those with whom she exchanged gifts lately.</summary>
    public static SListLeaderboardFriends ListFriends(Call call, CListLeaderboardFriends request)
    {
        var me = Identities.Of(call, StandInAccount.Social).Id;
        // Gifts name both sides by social id, so those ids are turned into player ids here. UNION
        // leaves one id for a friend who both gave and received.
        var friends = call.Db.List(
            $"""
            SELECT player FROM identities WHERE service = {StandInAccount.Social}
                AND id IN (SELECT receiver FROM gifts WHERE sender = {me} UNION SELECT sender FROM gifts WHERE receiver = {me})
            LIMIT {Page}
            """,
            row => row.GetInt64(0)
        );
        // The highest score has rank 1.
        var entries = friends
            .Append(call.Player)
            .Select(player => Mine(call with { Player = player }, request.LeaderboardId))
            .OfType<LeaderboardEntry>()
            .OrderBy(entry => request.Desc ? (long)entry.Rank : -(long)entry.Rank);
        // Ranks are those on the whole board, not among friends, and friends without a score have
        // been dropped. The offset is capped because Skip takes an int: 3,000,000,000 would turn
        // negative in the cast and skip nothing.
        return new()
        {
            LeaderboardEntries = { entries.Skip((int)Math.Min(request.Offset, int.MaxValue)).Take(Size(request.Count)) },
        };
    }

    public static SUpdateLeaderboard Update(Call call, CUpdateLeaderboard request)
    {
        Write(call, request.LeaderboardId, request.Score, request.Extra);
        return new() { Me = Mine(call, request.LeaderboardId) };
    }

    public static SListMultipleLeaderboards ListMany(Call call, CListMultipleLeaderboards request)
    {
        var reply = new SListMultipleLeaderboards();
        // When a board is named twice, the later answer replaces the earlier one in the map.
        foreach (var query in Refusal.CheckFew(request.QueryList))
        {
            var board = query.LeaderboardType;
            if (query.UpdateData is { } data)
                Write(call, board, data.Score, data.Extra);
            reply.Leaderboards[board] = new()
            {
                LeaderboardEntries = { Entries(call, board, query.Offset, query.Count, query.Desc) },
                Me = Mine(call, board),
                Info = new() { LeaderboardId = board },
                CurrentLeaderboardId = board,
            };
        }
        return reply;
    }

    public static SUpdateMultipleLeaderboards UpdateMany(Call call, CUpdateMultipleLeaderboards request)
    {
        foreach (var data in Refusal.CheckFew(request.DataList))
            Write(call, data.LeaderboardType, data.Score, data.Extra);
        return new();
    }

    public static SGetMultipleLeaderboardsMeInfo Standings(Call call, CGetMultipleLeaderboardsMeInfo request)
    {
        var reply = new SGetMultipleLeaderboardsMeInfo();
        // A board without a score of hers still gets its key in the map, with Me left unset.
        foreach (var board in Refusal.CheckFew(request.LeaderboardTypeList))
            reply.InfoMap[board] = new()
            {
                Me = Mine(call, board),
                LeaderboardInfo = new() { LeaderboardId = board },
            };
        return reply;
    }

    public static SQuitMultipleLeaderboards Quit(Call call, CQuitMultipleLeaderboards request)
    {
        // Each row deleted also makes room under MaxBoards, which Write checks by counting rows.
        foreach (var board in Refusal.CheckFew(request.LeaderboardTypeList))
            call.Db.Run($"DELETE FROM scores WHERE player = {call.Player} AND board = {board}");
        return new();
    }

    private static void Write(Call call, string board, string score, string extra)
    {
        // NumberStyles.None takes digits only, so "-5", " 5" and "1,000" are refused, as is a
        // number too large for a long. Points are thus never negative, and the cast to ulong in
        // Entry keeps their value.
        if (!long.TryParse(score, NumberStyles.None, CultureInfo.InvariantCulture, out var points) || extra.Length > MaxExtra)
            throw new Refusal(ErrorCode.LeaderboardWriteError, "bad score or extra");
        Refusal.CheckKey(board, "board");
        call.Db.Run($"REPLACE INTO scores VALUES ({board}, {call.Player}, {points}, {extra}, {call.Now})");
        // Counted after the write, so a player with 100 boards can still replace a score: the
        // count stays 100. A new board makes it 101 and is refused.
        if (call.Db.Number($"SELECT count(*) FROM scores WHERE player = {call.Player}") > MaxBoards)
            throw new Refusal(ErrorCode.LeaderboardWriteError, "too many boards");
    }

    /// <summary>
    /// Multiplying by -1 turns the order round: 80 and 50 become -80 and -50, so 80 comes first.
    /// Equal scores go by the earlier update and then by player id, which keeps their order the
    /// same from page to page.
    /// </summary>
    private static List<LeaderboardEntry> Entries(Call call, string board, uint offset, uint count, bool highestFirst) =>
        call.Db.List(
            $"""
            SELECT player, score, extra, updated FROM scores WHERE board = {board}
            ORDER BY score * {(highestFirst ? -1 : 1)}, updated, player LIMIT {Size(count)} OFFSET {offset}
            """,
            row => Entry(call, board, row)
        );

    private static LeaderboardEntry? Mine(Call call, string board) =>
        call.Db.First($"SELECT player, score, extra, updated FROM scores WHERE player = {call.Player} AND board = {board}", row =>
            Entry(call, board, row)
        );

    /// <summary>
    /// The row must hold player, score, extra and updated in this order. Rank is one more than the
    /// number of strictly higher scores: 90, 70, 70, 50 get 1, 2, 2, 4.
    /// </summary>
    private static LeaderboardEntry Entry(Call call, string board, System.Data.IDataRecord row) =>
        new()
        {
            LeaderboardId = board,
            LeaderboardEntryId = $"{row.GetInt64(0)}",
            Score = (ulong)row.GetInt64(1),
            Rank = 1 + (ulong)call.Db.Number($"SELECT count(*) FROM scores WHERE board = {board} AND score > {row.GetInt64(1)}")!,
            Extra = row.GetString(2),
            UpdatedAt = (ulong)row.GetInt64(3),
        };

    /// <summary>
    /// 0, the value of an unset field, gives 100, and so does 250; 30 stays 30.
    /// </summary>
    private static int Size(uint count) => count is 0 or > Page ? Page : (int)count;
}
