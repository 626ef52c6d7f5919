using Google.Protobuf;

namespace Server.Calls;

/// <summary>
/// Ends a call with an error and undoes its changes. The text goes into a header, so it must not contain anything from the
/// request.
/// </summary>
internal sealed class Refusal(ErrorCode code, string text, IMessage? reply = null) : Exception(text)
{
    public ErrorCode Code => code;
    public IMessage? Reply => reply;

    public static Refusal Bad(string what) => new(ErrorCode.ParameterError, "bad " + what);

    /// <summary>Checks a text that is used as a key: not empty, and not too long.</summary>
    public static string CheckKey(string text, string what) => text.Length is > 0 and <= 200 ? text : throw Bad(what);

    /// <summary>Checks that a list is short, because each of its elements needs work from the database.</summary>
    public static IEnumerable<T> CheckFew<T>(ICollection<T> list) => list.Count <= 100 ? list : throw Bad("list: too long");
}
