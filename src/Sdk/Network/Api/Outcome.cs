using Google.Protobuf;
using Protocol;

namespace Sdk.Network;

/// <summary>The outcome of a request. It has a reply only when the server itself has answered.</summary>
internal sealed record Outcome(ErrorCode Code, string Text, IMessage? Reply = null)
{
    /// <summary>The server's time in its answer; 0 when it gave none.</summary>
    public ulong ServerTime { get; init; }

    /// <summary>Why the answer could not be read.</summary>
    public Exception? Unreadable { get; init; }

    public static Outcome Of(Exception unreadable) =>
        new(ErrorCode.UnknownError, unreadable.GetBaseException().ToString()) { Unreadable = unreadable.GetBaseException() };
}
