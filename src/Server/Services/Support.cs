/*
 * Keeps each player's conversation with support as rows of whole protocol messages with an unread
 * mark. Send stores the complaint and, if the content holds a text for it, an automatic reply.
 * Only replies start as unread: HasNews looks for them, and List clears the mark.
 */
using Server.Calls;
using static Protocol.UserComplainMessage.Types;

namespace Server.Services;

/// <summary>A player's conversation with support.</summary>
internal static class Support
{
    /// <summary>
    /// Complaints and replies count alike: if each complaint gets a reply, 100 rows are 50
    /// exchanges.
    /// </summary>
    private const int Kept = 100;
    /// <summary>
    /// 16,384 bytes, measured on the whole encoded message and not on its text alone.
    /// </summary>
    private const int MaxBytes = 16 << 10;

    public static SSendUserComplainMessage Send(Call call, CSendUserComplainMessage request)
    {
        if (request.Message is not { } message || string.IsNullOrEmpty(message.Message) || message.CalculateSize() > MaxBytes)
            throw Refusal.Bad("message");
        // The signed-in account is the author, whatever the request says.
        message.PlayerId = (ulong)call.Player;
        // The author and the type must be set before the lookup below, which compares whole
        // messages with rows stored that way.
        message.MessageType = MessageType.Complain;
        // The sender's time is part of the message: an equal one is the same request, delivered twice.
        if (call.Db.Any($"SELECT 1 FROM support WHERE player = {call.Player} AND message = {message}"))
            return new();

        Add(call, message);
        if (call.Content.Support.TryGetValue("reply", out var reply))
            Add(
                call,
                new()
                {
                    PlayerId = message.PlayerId,
                    Message = reply,
                    MessageType = MessageType.Reply,
                    CreatedAt = (ulong)call.Now,
                }
            );
        // Runs after both inserts, so that they count. SQLite accepts OFFSET only after a LIMIT,
        // and -1 means no limit.
        call.Db.Run(
            $"""
            DELETE FROM support WHERE id IN (SELECT id FROM support WHERE player = {call.Player} ORDER BY id DESC LIMIT -1 OFFSET {Kept})
            """
        );
        return new();
    }

    public static SListUserComplainMessage List(Call call, CListUserComplainMessage _)
    {
        // Fetching the list is what marks the replies as read.
        call.Db.Run($"UPDATE support SET unread = 0 WHERE player = {call.Player} AND unread");
        var messages = call.Db.Messages(
            $"SELECT message FROM support WHERE player = {call.Player} ORDER BY id",
            UserComplainMessage.Parser
        );
        return new() { Messages = { messages } };
    }

    public static SCheckUserComplainMessage Check(Call call, CCheckUserComplainMessage _) => new() { Result = HasNews(call) };

    public static bool HasNews(Call call) => call.Db.Any($"SELECT 1 FROM support WHERE player = {call.Player} AND unread");

    private static void Add(Call call, UserComplainMessage message) =>
        call.Db.Run(
            $"INSERT INTO support (player, unread, message) VALUES ({call.Player}, {message.MessageType == MessageType.Reply}, {message})"
        );
}
