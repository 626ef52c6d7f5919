namespace Protocol;

/// <summary>One endpoint.</summary>
/// <param name="uri">The path behind the host.</param>
/// <param name="method">Travels in "x-method"; the HTTP request itself is always a POST.</param>
/// <param name="scheme">"ws" or "wss" lets the request take the socket channel. It is no part of the address.</param>
/// <param name="timeout">In seconds.</param>
/// <param name="gzip">A long body may be packed.</param>
/// <param name="ignoreAuth">Works without a signed-in player.</param>
public sealed record APIEntry(
    string uri = "/",
    string method = "POST",
    string scheme = "https",
    int timeout = 10,
    bool gzip = false,
    bool ignoreAuth = false
);
