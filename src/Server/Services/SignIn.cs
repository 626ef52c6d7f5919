/*
 * Turns a login request into a signed-in player with a token and a refresh token. Answer either
 * renews the session that a refresh token names, or lets Recognise find or create the player and
 * then opens a new session. Both ways end in Welcome, which reads the player from the call. So the
 * call must carry Player before Sessions.Begin or Welcome gets it.
 */
using System.Security.Cryptography;
using System.Text;
using Server.Calls;

namespace Server.Services;

/// <summary>The five ways of signing in.</summary>
internal static class SignIn
{
    public static SLogin Answer(Call call, CLogin request)
    {
        var device = Refusal.CheckKey(request.DeviceId, "device id");
        if (request.RefreshToken.Length > 0)
        {
            // Renew throws for an unknown or expired refresh token, so a request that brings one
            // never goes on to the other ways of signing in.
            var (player, token) = Sessions.Renew(call, request.RefreshToken);
            return Welcome(call with { Player = player }, token, request.RefreshToken);
        }
        var recognised = Recognise(call, request);
        call = call with { Player = recognised };
        // Begin stores the session under call.Player and signs out that player's other devices,
        // hence the new call above.
        var session = Sessions.Begin(call, device);
        return Welcome(call, session.Token, session.Refresh);
    }

    /// <summary>The player whom the request proves to be; a new one for an unknown device or account.</summary>
    private static long Recognise(Call call, CLogin request)
    {
        // The first credential that is not empty decides, in this order, and later ones are
        // ignored. With none of the three, the device id and its checksum count.
        if (request.FacebookToken.Length > 0)
            return ByAccount(call, request, Identities.ReadSocial(request.FacebookToken));
        if (request.AppleIdentityToken.Length > 0)
            return ByAccount(call, request, Identities.ReadSecond(request.AppleIdentityToken, request.AppleAuthorizationCode));
        if (request.Email.Length > 0)
            return Identities.PlayerOfEmail(call, request.Email, request.Password);

        var checksum = new BodyCodec(call.Secret).LoginChecksum(request.DeviceId);
        // FixedTimeEquals compares bytes, hence the encoding, and returns false for different
        // lengths.
        if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(checksum), Encoding.UTF8.GetBytes(request.Checksum)))
            throw new Refusal(ErrorCode.ChecksumError, "wrong checksum");
        return Sessions.PlayerOfDevice(call, request.DeviceId) ?? Players.Create(call, request);
    }

    // A new account takes over the guest of its device, but never a player whom another account already guards.
    private static long ByAccount(Call call, CLogin request, StandInAccount account)
    {
        // An account with an owner signs that player in, whichever player the device had before.
        if (Identities.Owner(call, account.Service, account.Id) is { } owner)
            return owner;
        // Comes before Create and Attach, so that an exception here leaves neither a new player
        // nor a link.
        Identities.RequireFreeName(call, account);
        var player = GuestOfDevice(call, request.DeviceId) ?? Players.Create(call, request);
        Identities.Attach(call with { Player = player }, account.Service, account.Id, account.Name);
        return player;
    }

    /// <summary>
    /// Null if the device has no player, and also if its player is no guest. In both cases
    /// ByAccount creates a new one.
    /// </summary>
    private static long? GuestOfDevice(Call call, string device) =>
        Sessions.PlayerOfDevice(call, device) is { } player && Identities.IsGuest(call with { Player = player }) ? player : null;

    private static SLogin Welcome(Call call, string token, string refresh)
    {
        // Renewed sessions come through here too, so they count as logins like new ones.
        Players.CountLogin(call);
        var social = Identities.Of(call, StandInAccount.Social);
        return new()
        {
            PlayerId = (ulong)call.Player,
            Token = token,
            RefreshToken = refresh,
            Expire = Sessions.TokenLife,
            Timestamp = (ulong)call.Now,
            HasUnreadMessages = Support.HasNews(call),
            FacebookId = social.Id,
            FacebookName = social.Name,
            AppleAccountId = Identities.Of(call, StandInAccount.Second).Id,
        };
    }
}
