/*
 * Builds one record of a player from three sources: the facts her game last reported, the login
 * counters in players, and her purchases in receipts. Update stores only the reported facts, as a
 * message in the player's row; Describe adds the rest at each reading, so the derived values are
 * not stored in that message. Get, Update and Properties all answer with what Describe returns.
 */
using Google.Protobuf;
using Server.Calls;

namespace Server.Services;

/// <summary>
/// The player's properties: those that her game has reported, and those that the server has seen. Totals are US cents.
/// </summary>
internal static class Persona
{
    public static SGetPersonas Get(Call call, CGetPersonas _) => new() { Personas = Describe(call) };

    public static SUpdatePersonas Update(Call call, CUpdatePersonas request)
    {
        var told = request.Personas ?? throw Refusal.Bad("persona");
        // The client may set only these.
        var facts = new Personas
        {
            PlayerType = told.PlayerType,
            Country = told.Country,
            Platform = told.Platform,
            InstalledAt = told.InstalledAt,
            ClientVersion = told.ClientVersion,
            ResVersion = told.ResVersion,
            DeviceMemory = told.DeviceMemory,
            DeviceModel = told.DeviceModel,
            DeviceType = told.DeviceType,
            DeviceOsVersion = told.DeviceOsVersion,
            DeviceLanguage = told.DeviceLanguage,
            NetworkType = told.NetworkType,
            Email = told.Email,
            FacebookEmail = told.FacebookEmail,
        };
        // The stored record is replaced, not merged: a field missing from this request loses its
        // earlier value.
        call.Db.Run($"UPDATE players SET persona = {facts} WHERE id = {call.Player}");
        return new() { Personas = Describe(call) };
    }

    // The two records share their field numbers, but for the id, which is a text here.
    public static SGetPlayerProperties Properties(Call call, CGetPlayerProperties _)
    {
        // The record is written as bytes and read back as the other type, so fields are matched by
        // number alone and those unknown to it are dropped. A number that meant different things
        // in the two types would carry a wrong value across.
        var properties = PlayerProperties.Parser.WithDiscardUnknownFields(true).ParseFrom(Describe(call).ToByteArray());
        properties.PlayerId = $"{call.Player}";
        return new() { PlayerProperties = properties };
    }

    private static Personas Describe(Call call)
    {
        // Needs the caller's row in players; the result is used without a null check.
        var persona = call.Db.First(
            $"SELECT persona, last_login, logins, login_days FROM players WHERE id = {call.Player}",
            row =>
            {
                var read = Personas.Parser.ParseFrom((byte[])row[0]);
                read.LastLoginDate = (ulong)row.GetInt64(1);
                read.LoginCount = (ulong)row.GetInt64(2);
                read.LoginDays = (ulong)row.GetInt64(3);
                return read;
            }
        )!;
        persona.PlayerId = (ulong)call.Player;
        (persona.FacebookId, persona.FacebookName) = Identities.Of(call, StandInAccount.Social);

        var bought = call.Db.List($"SELECT product, cents, paid FROM receipts WHERE player = {call.Player} ORDER BY rowid", row =>
            (Product: row.GetString(0), Cents: row.GetInt64(1), Paid: (ulong)row.GetInt64(2))
        );
        // Without purchases the fields keep their defaults, and the indexing below would fail on
        // an empty list. Rows come in rowid order, so the first and last give the dates. A receipt
        // with an unreadable price was stored with 0 cents: it adds to the count but not to the
        // total.
        if (bought.Count > 0)
        {
            persona.IapCount = (ulong)bought.Count;
            persona.IapTotal = (ulong)bought.Sum(each => each.Cents);
            persona.FirstPayDate = bought[0].Paid;
            persona.LastPayDate = bought[^1].Paid;
            persona.RecentPayProductId = bought[^1].Product;
            // Goes by number of purchases, not by money: A, B, A gives A.
            persona.MostPayProductId = bought.CountBy(each => each.Product).MaxBy(count => count.Value).Key;
        }
        return persona;
    }
}
