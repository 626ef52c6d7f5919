/*
 * Creates, counts and deletes rows of the players table, and records who invited whom. An
 * invitation can be noted at creation or when the invited player finishes it, both through
 * NoteInviter; the first finish then has Mailbox thank the inviter.
 */
using System.Globalization;
using Server.Calls;
using Server.Data;

namespace Server.Services;

/// <summary>A player's row from the first sign-in to her deletion. Her invite code is her id.</summary>
internal static class Players
{
    public static long Create(Call call, CLogin request)
    {
        // Nine digits that follow from the device: after a lost server file the save meets the id that it knows.
        long id = 100_000_000 + Keys.Spread(request.DeviceId, 800_000_000);
        // If 123456789 is taken, the player gets 123456790.
        while (call.Db.Any($"SELECT 1 FROM players WHERE id = {id}"))
            id++;
        call.Db.Run($"INSERT INTO players (id, created) VALUES ({id}, {call.Now})");
        // The row must exist by now, because NoteInviter only updates it, and the call does not
        // carry the new id by itself.
        NoteInviter(call with { Player = id }, request.InviteCode);
        return id;
    }

    /// <summary>
    /// SQLite reads the old values throughout an UPDATE, so last_login in the comparison is the
    /// previous login. The comparison yields 1 or 0: a first login on a new day adds one to
    /// login_days, a second that day adds nothing.
    /// </summary>
    public static void CountLogin(Call call) =>
        call.Db.Run(
            $"""
            UPDATE players SET logins = logins + 1,
                login_days = login_days + (last_login / {Call.Day} < {call.Today}), last_login = {call.Now}
            WHERE id = {call.Player}
            """
        );

    public static SInviteFinished FinishInvite(Call call, CInviteFinished request)
    {
        NoteInviter(call, request.InviteCode);
        // Changes a row only the first time, so a repeated request sends no second letter. The
        // inviter is noted before, since ThankInviter reads it from the row.
        var changed = call.Db.Run($"UPDATE players SET invite_finished = 1 WHERE id = {call.Player} AND NOT invite_finished");
        if (changed > 0)
            Mailbox.ThankInviter(call);
        return new();
    }

    public static SListInvited ListInvited(Call call, CListInvited _) =>
        new()
        {
            Invited =
            {
                call.Db.List(
                    $"SELECT id, invite_finished FROM players WHERE invited_by = {call.Player} ORDER BY created LIMIT 100",
                    row => new SListInvited.Types.Invited
                    {
                        PlayerId = (ulong)row.GetInt64(0),
                        FacebookId = Identities.Of(call with { Player = row.GetInt64(0) }, StandInAccount.Social).Id,
                        Finished = (uint)row.GetInt32(1),
                    }
                ),
            },
        };

    public static SDeleteAccount Delete(Call call, CDeleteAccount request)
    {
        if (!request.Confirm)
            throw Refusal.Bad("request: not confirmed");
        // Gifts know the player by her social id, so it is looked up before anything is deleted.
        var social = Identities.Of(call, StandInAccount.Social).Id;
        call.Db.Run($"DELETE FROM gifts WHERE sender = {social} OR receiver = {social}");
        call.Db.Run($"DELETE FROM players WHERE id = {call.Player}");
        return new();
    }

    /// <summary>
    /// A code that is no number or is her own id is passed over without an error. An unknown id
    /// makes the subquery null, so a later code can still count; once an inviter is set, she stays.
    /// </summary>
    private static void NoteInviter(Call call, string code)
    {
        if (long.TryParse(code, CultureInfo.InvariantCulture, out var inviter) && inviter != call.Player)
            call.Db.Run(
                $"""
                UPDATE players SET invited_by = (SELECT id FROM players WHERE id = {inviter})
                WHERE id = {call.Player} AND invited_by IS NULL
                """
            );
    }
}
