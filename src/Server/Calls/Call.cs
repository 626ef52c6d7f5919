using Server.Content;
using Server.Data;

namespace Server.Calls;

/// <summary>The data of one request, for the service that answers it.</summary>
/// <param name="Now">Milliseconds since 1970, as all times of the server.</param>
/// <param name="Player">The player to whom the request's token belongs; 0 at endpoints that need none. Never read from the body.</param>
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
