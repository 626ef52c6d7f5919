namespace Protocol;

/// <summary>The names of the headers that game and server exchange.</summary>
public static class ApiHeaders
{
    public const string Type = "x-type";
    public const string Method = "x-method";
    public const string AcceptGzip = "x-accept-gzip";
    public const string Platform = "x-platform";
    public const string ClientVersionName = "x-client-version-name";
    public const string ClientVersionCode = "x-client-version-code";
    public const string DeviceId = "x-device-id";
    public const string UserGroup = "x-user-group";
    public const string Token = "x-token";

    /// <summary>Marks a compressed body, in both directions.</summary>
    public const string Gzip = "x-gzip";

    public const string Errno = "x-errno";
    public const string Errmsg = "x-errmsg";

    /// <summary>Milliseconds since 1970.</summary>
    public const string ServerTime = "x-server-time";

    /// <summary>The value of <see cref="Type"/>.</summary>
    public const string Protobuf = "protobuf";

    /// <summary>The content type of every body.</summary>
    public const string OctetStream = "application/octet-stream";
}
