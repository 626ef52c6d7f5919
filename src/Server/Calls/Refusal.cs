using Google.Protobuf;

namespace Server.Calls;

/// <summary>Ends a call with an error and takes back what it changed. The text goes into a header: fixed words only.</summary>
internal sealed class Refusal(ErrorCode code, string text, IMessage? reply = null) : Exception(text)
{
    public ErrorCode Code => code;
    public IMessage? Reply => reply;

    public static Refusal Bad(string what) => new(ErrorCode.ParameterError, "bad " + what);

    /// <summary>A text that is going to be a key: there, and short.</summary>
    public static string CheckKey(string text, string what) => text.Length is > 0 and <= 200 ? text : throw Bad(what);

    /// <summary>A list for whose every element the database has to work.</summary>
    public static IEnumerable<T> CheckFew<T>(ICollection<T> list) => list.Count <= 100 ? list : throw Bad("list: too long");
}
