namespace Server;

/// <summary>An HTTP request, whichever way it came.</summary>
/// <param name="Verb">"POST" for a call, "GET" for an uploaded file.</param>
/// <param name="Origin">Scheme, host and port under which the caller knows the server.</param>
/// <param name="Header">The value of a header by its name, or null.</param>
public sealed record ApiRequest(string Verb, string Origin, string Path, Func<string, string?> Header, byte[] Body);
