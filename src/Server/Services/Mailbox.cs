/*
 * Turns the content's letters into rows of the mails table, one per player and run of a letter,
 * and lets the player list, claim and check them. List first calls Deliver, so letters that have
 * become due are in the same reply. A claimed mail keeps its row with a flag, on which both
 * Deliver and a repeated Claim rely. ThankInviter writes to the inviter's mailbox instead of the
 * caller's.
 */
using System.Text.Json;
using Server.Calls;

namespace Server.Services;

/// <summary>The letters of the content, delivered when a player looks into her mailbox.</summary>
internal static class Mailbox
{
    public static SListMail List(Call call, CListMail _)
    {
        Deliver(call);
        var mails = call.Db.Messages(
            $"SELECT message FROM mails WHERE player = {call.Player} AND NOT claimed AND expire > {call.Now} ORDER BY rowid",
            Mail.Parser
        );
        return new() { Mails = { mails }, ServerTime = (ulong)call.Now };
    }

    /// <summary>Succeeds however often it is repeated, also after the mail's end: the first reply may have been lost.</summary>
    public static SClaimMail Claim(Call call, CClaimMail request)
    {
        // A claimed mail matches again, and SQLite counts a matched row even if its value stays
        // the same. An unclaimed mail past its end matches nothing and is refused.
        var found = call.Db.Run(
            $"UPDATE mails SET claimed = 1 WHERE player = {call.Player} AND id = {request.MailId} AND (claimed OR expire > {call.Now})"
        );
        return found > 0 ? new() { MailId = request.MailId } : throw new Refusal(ErrorCode.HomeNoMailError, "no such mail");
    }

    public static SCheckClaimMail Check(Call call, CCheckClaimMail request) =>
        new() { MailId = request.MailId, IsClaimed = IsClaimed(call, request.MailId) };

    /// <summary>
    /// ToDictionary throws on a repeated key, hence Distinct. An unknown id counts as not claimed.
    /// </summary>
    public static SCheckClaimMails CheckMany(Call call, CCheckClaimMails request) =>
        new()
        {
            CheckResult = { Refusal.CheckFew(request.MailIds).Distinct().ToDictionary(id => id, id => IsClaimed(call, id)) },
        };

    /// <summary>Pays the player who has invited this one.</summary>
    public static void ThankInviter(Call call)
    {
        var letter = call.Content.Invited.Message;
        var inviter = call.Db.Number($"SELECT invited_by FROM players WHERE id = {call.Player}");
        if (letter.Rewards.Count == 0 || inviter is null)
            return;
        // The letter belongs to the shared content, so only a copy may be given an id and a
        // player.
        var mail = letter.Clone();
        // The id holds the invited player, so each of them brings one letter; a second insert is
        // ignored.
        mail.MailId = $"invited-{call.Player}";
        mail.PlayerId = (ulong)inviter;
        call.Db.Run(
            $"INSERT OR IGNORE INTO mails (player, id, expire, message) VALUES ({inviter}, {mail.MailId}, {long.MaxValue}, {mail})"
        );
    }

    private static bool IsClaimed(Call call, string id) =>
        call.Db.Any($"SELECT 1 FROM mails WHERE player = {call.Player} AND id = {id} AND claimed");

    private static void Deliver(Call call)
    {
        foreach (var letter in call.Content.Letters)
        {
            if (letter.Current(call.Now) is not { } run)
                continue;
            // Claimed mails are found here too; without their rows the letter would be delivered
            // again.
            if (call.Db.Any($"SELECT 1 FROM mails WHERE player = {call.Player} AND id = {run.Id}"))
                continue;
            if (letter.SaveShows.Count > 0)
            {
                // A player without a stored save is judged by an empty object. A letter not yet
                // due is tried again at the next List.
                using var save = JsonDocument.Parse(Profiles.Find(call)?.Json ?? "{}");
                if (!letter.IsDue(save.RootElement))
                    continue;
            }
            var mail = letter.Message.Clone();
            mail.MailId = run.Id;
            mail.PlayerId = (ulong)call.Player;
            // The game counts the time down to "expire": a letter that stays has none.
            mail.Expire = letter.Days == 0 ? 0 : (ulong)run.RewardEnd;
            call.Db.Run(
                $"INSERT INTO mails (player, id, expire, message) VALUES ({call.Player}, {run.Id}, {run.RewardEnd}, {mail})"
            );
        }
    }
}
