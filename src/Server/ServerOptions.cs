namespace Server;

public sealed record ServerOptions
{
    /// <summary>Where the server's one file lies. Without a folder everything stays in memory.</summary>
    public string? Folder { get; init; }

    public string Secret { get; init; } = BodyCodec.DefaultSecret;

    public Func<DateTimeOffset> Clock { get; init; } = () => DateTimeOffset.UtcNow;

    /// <summary>Gets the server's own errors, on any thread. No line contains anything from a request.</summary>
    public Action<string>? Log { get; init; }

    /// <summary>A file in this folder takes the place of the built-in content file of its name.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>
    /// Whether a change is on the disk before it is answered. If not, the server is many times faster and still loses nothing
    /// when it is killed, but a power cut may cost the last moments.
    /// </summary>
    public bool WaitForDisk { get; init; } = true;

    /// <summary>
    /// True when the file lies beside one game's save, so that no other device ever calls. An unknown device is then this game,
    /// which has lost its name together with its save, and it gets its player back.
    /// </summary>
    public bool HasOneDevice { get; init; }

    // The generated text would show the secret.
    public override string ToString() => nameof(ServerOptions);
}
