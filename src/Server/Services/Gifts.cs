using Server.Calls;

namespace Server.Services;

/// <summary>
/// Gifts and wishes between social accounts: one of each to a friend in a day. Simulated friends answer by themselves.
/// </summary>
internal static class Gifts
{
    private const long Life = 7 * Call.Day;

    public static SListGifts List(Call call, CListGifts _)
    {
        var me = Identities.Of(call, StandInAccount.Social).Id;
        call.Db.Run($"DELETE FROM gifts WHERE (sender = {me} OR receiver = {me}) AND created <= {call.Now - Life}");
        if (me.Length > 0)
            AskToday(call, me);
        var gifts = call.Db.List(
            $"""
            SELECT id, sender, receiver, status, created FROM gifts WHERE (sender = {me} OR receiver = {me}) AND created <= {call.Now}
            ORDER BY created DESC, rowid DESC LIMIT 1000
            """,
            row => new Gift
            {
                GiftId = row.GetString(0),
                SenderFacebookId = row.GetString(1),
                ReceiverFacebookId = row.GetString(2),
                GiftStatus = (GiftStatus)row.GetInt32(3),
                GiftInfo = new(),
                Expire = (ulong)(row.GetInt64(4) + Life),
                IsToday = row.GetInt64(4) / Call.Day == call.Today,
            }
        );
        return new() { Gifts = { gifts } };
    }

    public static SSendGifts Send(Call call, CSendGifts request)
    {
        Post(call, request.TargetFacebookIds, GiftStatus.Sent);
        return new();
    }

    public static SAskGifts Ask(Call call, CAskGifts request)
    {
        Post(call, request.TargetFacebookIds, GiftStatus.Asked);
        return new();
    }

    public static SClaimGifts Claim(Call call, CClaimGifts request) =>
        new() { GiftIds = { Close(call, request.GiftIds, GiftStatus.Sent, GiftStatus.Claimed) } };

    public static SReplyGifts Reply(Call call, CReplyGifts request)
    {
        var helped = Close(call, request.GiftIds, GiftStatus.Asked, GiftStatus.Helped);
        foreach (var wish in helped)
        {
            var gift = Answer(call, wish, call.Now);
            var asker = call.Db.List($"SELECT sender FROM gifts WHERE id = {wish}", row => row.GetString(0))[0];
            // A simulated friend gives something back for the gift that she has just got.
            if (call.Content.Friends.TryGetValue(asker, out var hours))
                Answer(call, gift, call.Now + (long)(hours * Call.Hour));
        }
        return new() { GiftIds = { helped } };
    }

    // The simulated friend whose turn it is today asks for a gift.
    private static void AskToday(Call call, string me)
    {
        var turns = call.Content.Wishes;
        var asker = turns.Count > 0 ? turns[(int)(call.Today % turns.Count)] : "";
        if (asker.Length > 0)
            Add(call, asker, me, GiftStatus.Asked);
    }

    private static void Post(Call call, ICollection<string> friends, GiftStatus kind)
    {
        var me = Me(call);
        foreach (var friend in Refusal.CheckFew(friends))
        {
            var simulated = call.Content.Friends.TryGetValue(friend, out var hours);
            var exists = simulated || Identities.Owner(call, StandInAccount.Social, friend) is not null;
            if (friend == me || !exists)
                continue;
            var id = Add(call, me, friend, kind);
            if (kind == GiftStatus.Sent)
                GrantWishes(call, friend, me);
            if (simulated)
                Answer(call, id, call.Now + (long)(hours * Call.Hour));
        }
    }

    // Whoever gets a gift no longer asks for one.
    private static void GrantWishes(Call call, string friend, string me) =>
        call.Db.Run(
            $"UPDATE gifts SET status = {GiftStatus.Helped} WHERE sender = {friend} AND receiver = {me} AND status = {GiftStatus.Asked}"
        );

    // The id contains the day, so a second gift of the same day is ignored.
    private static string Add(Call call, string sender, string receiver, GiftStatus kind)
    {
        var id = $"{kind}-{sender}-{receiver}-{call.Today}";
        call.Db.Run($"INSERT OR IGNORE INTO gifts VALUES ({id}, {sender}, {receiver}, {kind}, {call.Now})");
        return id;
    }

    // Sends one gift in return, however often it is asked for, and gives its id.
    private static string Answer(Call call, string id, long when)
    {
        var gift = "Re-" + id;
        call.Db.Run(
            $"INSERT OR IGNORE INTO gifts SELECT {gift}, receiver, sender, {GiftStatus.Sent}, {when} FROM gifts WHERE id = {id}"
        );
        return gift;
    }

    // Also returns those that were closed before, because the first reply may have been lost.
    private static List<string> Close(Call call, ICollection<string> ids, GiftStatus open, GiftStatus closed)
    {
        var me = Me(call);
        var found = new List<string>();
        foreach (var id in Refusal.CheckFew(ids).Distinct())
        {
            var rows = call.Db.Run(
                $"""
                UPDATE gifts SET status = {closed} WHERE id = {id} AND receiver = {me} AND status IN ({open}, {closed})
                 AND created <= {call.Now} AND created > {call.Now - Life}
                """
            );
            if (rows > 0)
                found.Add(id);
        }
        return found;
    }

    private static string Me(Call call) =>
        Identities.Of(call, StandInAccount.Social).Id is { Length: > 0 } id
            ? id
            : throw new Refusal(ErrorCode.HomeNoBindFbError, "no social account");
}
