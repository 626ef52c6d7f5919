using Server.Content;
using Server.Data;

namespace Server.Calls;

/// <summary>What a service has at hand while it answers one request.</summary>
/// <param name="Now">Milliseconds since 1970, as all times of the server.</param>
/// <param name="Player">Whose token came with the request; 0 at the endpoints that need none. Never taken from a body.</param>
internal sealed record Call(Database Db, ServerContent Content, string Secret, string Origin, long Now, long Player)
{
    public const long Hour = 3_600_000;
    public const long Day = 24 * Hour;

    /// <summary>The hash of the device to which that token was given.</summary>
    public string Device { get; init; } = "";

    /// <inheritdoc cref="ServerOptions.HasOneDevice"/>
    public bool HasOneDevice { get; init; }

    /// <summary>Days since 1970, in UTC.</summary>
    public long Today => Now / Day;
}
