using System.Buffers.Binary;
using System.Buffers.Text;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Protocol;

/// <summary>
/// An account of our two stand-in sign-in services. It is stored nowhere: the same name and password give the same account on
/// every computer. Friends see the id, from which the token cannot be computed.
/// </summary>
public sealed class StandInAccount
{
    /// <summary>The service with friends; its token goes into <c>facebook_token</c>.</summary>
    public const string Social = "social";

    /// <summary>The second sign-in; its token goes into <c>apple_identity_token</c>.</summary>
    public const string Second = "second";

    public const int MaxName = 40;

    private readonly byte[] proof;

    private StandInAccount(string service, string name, byte[] proof)
    {
        Service = service;
        Name = name;
        this.proof = proof;
    }

    public string Service { get; }
    public string Name { get; }
    public string Token =>
        $"{Service}.{Base64Url.EncodeToString(Encoding.UTF8.GetBytes(Name))}.{Base64Url.EncodeToString(proof)}";

    /// <summary>The id in the server's answers, as <c>facebook_id</c> or <c>apple_account_id</c>.</summary>
    public string Id =>
        BinaryPrimitives
            .ReadUInt64BigEndian(SHA256.HashData([.. proof, .. Seed(Service, Name)]))
            .ToString(CultureInfo.InvariantCulture);

    /// <summary>The value of <c>apple_authorization_code</c>, which is sent beside the token.</summary>
    public string AuthorizationCode => "code." + Id;

    /// <summary>
    /// Letter case and outer spaces of the name do not count. Without a password the name alone opens the account.
    /// </summary>
    public static StandInAccount Of(string service, string name, string password = "") =>
        new(service, name.Trim(), SHA256.HashData([.. Seed(service, name.Trim()), .. Encoding.UTF8.GetBytes(password)]));

    /// <summary>
    /// The player's account on the server inside the game. Only this game can reach it, so she needs no name and no password.
    /// </summary>
    public static StandInAccount OfTheHouse(string service) => Of(service, "The owner");

    /// <summary>Null when the text is no token of this service.</summary>
    public static StandInAccount? FromToken(string service, string token)
    {
        if (token.Split('.') is not [var from, var name, var proof] || from != service)
            return null;
        if (!Base64Url.IsValid(name) || !Base64Url.IsValid(proof, out var length) || length != SHA256.HashSizeInBytes)
            return null;
        var text = Encoding.UTF8.GetString(Base64Url.DecodeFromChars(name));
        return text.Length is > 0 and <= MaxName ? new(service, text, Base64Url.DecodeFromChars(proof)) : null;
    }

    private static byte[] Seed(string service, string name) => Encoding.UTF8.GetBytes($"{service}\n{name.ToLowerInvariant()}\n");
}
