using Google.Protobuf;
using Protocol;

namespace Sdk.Network;

/// <summary>How a request ended. Only what the server itself answered has a reply.</summary>
internal sealed record Outcome(ErrorCode Code, string Text, IMessage? Reply = null)
{
    /// <summary>The server's clock when it answered; 0 when it did not say.</summary>
    public ulong ServerTime { get; init; }

    /// <summary>Why the answer could not be read.</summary>
    public Exception? Unreadable { get; init; }

    public static Outcome Of(Exception unreadable) =>
        new(ErrorCode.UnknownError, unreadable.GetBaseException().ToString()) { Unreadable = unreadable.GetBaseException() };
}
