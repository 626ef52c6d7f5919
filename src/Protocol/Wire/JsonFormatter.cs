namespace Google.Protobuf;

/// <summary>
/// The generated messages ask a class of this name for their text, and find this one before the library's.
/// </summary>
internal static class JsonFormatter
{
    /// <summary>The same text for every message, because a log must not show the tokens and addresses in it.</summary>
    internal static string ToDiagnosticString(IMessage _) =>
        "pb::JsonFormatter.ToDiagnosticString not supported on Native Platform";
}
