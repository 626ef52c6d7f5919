namespace Server;

/// <summary>An HTTP reply. That of a call always has the status 200: its outcome stands in "x-errno".</summary>
public sealed record ApiReply(int Status, string ContentType, IReadOnlyDictionary<string, string> Headers, byte[] Body);
