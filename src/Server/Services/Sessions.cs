using Server.Calls;
using Server.Data;

namespace Server.Services;

/// <summary>Tokens. A player is signed in on one device at a time, so that two saves do not drift apart unnoticed.</summary>
internal static class Sessions
{
    public const long TokenLife = Call.Day;

    // Long, because the game explains an expired refresh token as a sign-in on another device.
    private const long RefreshLife = 365 * Call.Day;

    /// <summary>The call of the player to whom the token belongs.</summary>
    public static Call Admit(Call call, string? token) =>
        call.Db.First(
            $"SELECT player, hex(id) FROM devices WHERE token = {Keys.Hash(token ?? "")} AND token_end > {call.Now}",
            row => call with { Player = row.GetInt64(0), Device = row.GetString(1) }
        ) ?? throw new Refusal(ErrorCode.TokenExpireError, "token expired");

    public static long? PlayerOfDevice(Call call, string device) =>
        call.Db.Number($"SELECT player FROM devices WHERE id = {Keys.Hash(device)}")
        ?? (call.HasOneDevice ? call.Db.Number($"SELECT player FROM devices ORDER BY rowid DESC LIMIT 1") : null);

    public static (string Token, string Refresh) Begin(Call call, string device)
    {
        var token = Keys.New();
        var refresh = Keys.New();
        // Her other devices are signed out. They keep their expired refresh token, by which they are told so.
        call.Db.Run($"UPDATE devices SET token = NULL, refresh_end = 0 WHERE player = {call.Player}");
        call.Db.Run(
            $"""
            REPLACE INTO devices VALUES ({Keys.Hash(device)}, {call.Player},
                {Keys.Hash(token)}, {call.Now + TokenLife}, {Keys.Hash(refresh)}, {call.Now + RefreshLife})
            """
        );
        return (token, refresh);
    }

    /// <summary>
    /// Makes a new token. The refresh token stays the same, so that a player whose reply was lost can still sign in.
    /// </summary>
    public static (long Player, string Token) Renew(Call call, string refresh)
    {
        var hash = Keys.Hash(refresh);
        var token = Keys.New();
        // An unknown token does not mean a sign-in elsewhere: the server has lost its file, or is another one.
        var player = call.Db.Number($"SELECT player FROM devices WHERE refresh = {hash}")
            ?? throw new Refusal(ErrorCode.TokenExpireError, "unknown refresh token");
        var tokenEnd = call.Now + TokenLife;
        var refreshEnd = call.Now + RefreshLife;
        var renewed = call.Db.Run(
            $"""
            UPDATE devices SET token = {Keys.Hash(token)}, token_end = {tokenEnd}, refresh_end = {refreshEnd}
            WHERE refresh = {hash} AND refresh_end > {call.Now}
            """
        );
        return renewed > 0 ? (player, token) : throw new Refusal(ErrorCode.RefreshTokenExpireError, "refresh token expired");
    }
}
