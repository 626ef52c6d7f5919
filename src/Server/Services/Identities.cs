/*
 * Ties accounts of outside services and e-mail addresses to players through rows of the identities
 * table, and finds the player behind an account. The two token binds read an account and share
 * Bind, which settles who owns it before Attach writes the row; BindEmail makes its own check and
 * stores a salted hash. PlayerOfEmail goes the other way, from address and password to a player
 * id. Rows are written and deleted for call.Player, so acting for someone else takes a changed
 * call.
 */
using System.Security.Cryptography;
using Server.Calls;

namespace Server.Services;

/// <summary>The accounts that a player can be bound to: one each of the two stand-in services, and an e-mail address.</summary>
internal static class Identities
{
    private const string Email = "email";
    /// <summary>
    /// Salted puts the salt in front and PlayerOfEmail cuts it off by this length, so with another
    /// value the stored passwords no longer match.
    /// </summary>
    private const int SaltBytes = 16;

    public static SBindFacebook BindSocial(Call call, CBindFacebook request)
    {
        var account = ReadSocial(request.FacebookToken);
        Bind(call, account, ErrorCode.FacebookAlreadyBindedError);
        return new() { FacebookId = account.Id, FacebookName = account.Name };
    }

    public static SBindApple BindSecond(Call call, CBindApple request)
    {
        var account = ReadSecond(request.AppleIdentityToken, request.AppleAuthorizationCode);
        Bind(call, account, ErrorCode.AppleIdAlreadyBindedError);
        return new() { AppleAccountId = account.Id };
    }

    public static SBindEmail BindEmail(Call call, CBindEmail request)
    {
        // PlayerOfEmail lowers the case too; without both, an address typed with a capital would
        // miss its row.
        var address = Refusal.CheckKey(request.Email, "address").ToLowerInvariant();
        if (!address.Contains('@') || request.Password.Length == 0)
            throw Refusal.Bad("address or password");
        // The caller's own address passes, so she can bind it again with a new password.
        if (Owner(call, Email, address) is { } owner && owner != call.Player)
            throw new Refusal(ErrorCode.DatabaseDuplicateKeyError, "the address belongs to another player");
        Attach(call, Email, address, "", Salted(RandomNumberGenerator.GetBytes(SaltBytes), request.Password));
        return new();
    }

    public static SUnbindFacebook UnbindSocial(Call call, CUnbindFacebook _) =>
        Unbind<SUnbindFacebook>(call, StandInAccount.Social);

    public static SUnbindApple UnbindSecond(Call call, CUnbindApple _) => Unbind<SUnbindApple>(call, StandInAccount.Second);

    public static SUnbindEmail UnbindEmail(Call call, CUnbindEmail _) => Unbind<SUnbindEmail>(call, Email);

    public static StandInAccount ReadSocial(string token) =>
        StandInAccount.FromToken(StandInAccount.Social, token)
        ?? throw new Refusal(ErrorCode.FacebookAuthExpireError, "token not accepted");

    /// <summary>
    /// An empty code is refused before the token is looked at, with the same error as a bad token.
    /// </summary>
    public static StandInAccount ReadSecond(string token, string code) =>
        (code.Length > 0 ? StandInAccount.FromToken(StandInAccount.Second, token) : null)
        ?? throw new Refusal(ErrorCode.AppleIdAuthExpireError, "token not accepted");

    public static long PlayerOfEmail(Call call, string email, string password)
    {
        var address = email.ToLowerInvariant();
        var kept = call.Db.First($"SELECT password FROM identities WHERE service = {Email} AND id = {address}", row =>
            (byte[])row[0]
        );
        // The first 16 of the 48 stored bytes are the salt, with which the given password is
        // hashed again. An unknown address and a wrong password get the same refusal. Owner finds
        // a player here because the same row has just been read.
        return kept != null && CryptographicOperations.FixedTimeEquals(kept, Salted(kept[..SaltBytes], password))
            ? Owner(call, Email, address)!.Value
            : throw new Refusal(ErrorCode.GmPasswordMismatchError, "wrong address or password");
    }

    public static long? Owner(Call call, string service, string id) =>
        call.Db.Number($"SELECT player FROM identities WHERE service = {service} AND id = {id}");

    /// <summary>The caller's account of this service; empty texts when she has none.</summary>
    public static (string Id, string Name) Of(Call call, string service) =>
        call
            .Db.List($"SELECT id, name FROM identities WHERE player = {call.Player} AND service = {service}", row =>
                (row.GetString(0), row.GetString(1))
            )
            .FirstOrDefault(("", ""));

    public static bool IsGuest(Call call) => !call.Db.Any($"SELECT 1 FROM identities WHERE player = {call.Player}");

    /// <summary>
    /// Checks no ownership: REPLACE drops a row with the same unique key, whoever holds it, so
    /// callers must settle that first.
    /// </summary>
    public static void Attach(Call call, string service, string id, string name, byte[]? password = null) =>
        call.Db.Run($"REPLACE INTO identities VALUES ({service}, {id}, {call.Player}, {name}, {password})");

    /// <summary>
    /// Refuses a name that exists with another password. A mistyped password would otherwise make a new, empty account, which the
    /// settings could not leave.
    /// </summary>
    public static void RequireFreeName(Call call, StandInAccount account)
    {
        // SQLite ignores case only in English letters, so the names are compared here. Their length leaves few to look at.
        var names = call.Db.List(
            $"SELECT name FROM identities WHERE service = {account.Service} AND length(name) = length({account.Name})",
            row => row.GetString(0)
        );
        if (names.Contains(account.Name, StringComparer.OrdinalIgnoreCase))
            throw new Refusal(ErrorCode.GmPasswordMismatchError, "the name has another password");
    }

    /// <summary>
    /// A free account also needs a free name. For the caller's own account that check is skipped,
    /// since it would find her own row and refuse her; writing again renews the name.
    /// </summary>
    private static void Bind(Call call, StandInAccount account, ErrorCode taken)
    {
        var owner = Owner(call, account.Service, account.Id);
        if (owner is null)
            RequireFreeName(call, account);
        else if (owner != call.Player)
            throw new Refusal(taken, "the account belongs to another player");
        Attach(call, account.Service, account.Id, account.Name);
    }

    // The player keeps her progress: her device still signs her in.
    private static T Unbind<T>(Call call, string service)
        where T : new()
    {
        call.Db.Run($"DELETE FROM identities WHERE player = {call.Player} AND service = {service}");
        return new();
    }

    /// <summary>
    /// Returns 16 bytes of salt and then 32 of hash. The rounds and the algorithm are not stored
    /// with them, so changing either makes earlier passwords fail.
    /// </summary>
    private static byte[] Salted(byte[] salt, string password) =>
        [.. salt, .. Rfc2898DeriveBytes.Pbkdf2(password, salt, 210_000, HashAlgorithmName.SHA512, 32)];
}
