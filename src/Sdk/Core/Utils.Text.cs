using System.Collections.Specialized;
using System.Text.Json;
using Engine;

namespace Sdk.Core;

public static partial class Utils
{
    /// <summary>The object in a JSON file of the resources; null without that file.</summary>
    internal static T? ReadResource<T>(string path)
        where T : class => Resources.Has<string>(path) ? JsonSerializer.Deserialize<T>(Resources.Load<string>(path)!) : null;

    /// <summary>Names and values behind the "?" of an address, without decoding.</summary>
    public static NameValueCollection ParseQueryString(string s)
    {
        var query = new NameValueCollection();
        foreach (var piece in s[(s.IndexOf('?', StringComparison.Ordinal) + 1)..].Split('&'))
            if (piece.Split('=') is [var name, var value])
                query.Add(name, value);
            else
                query.Add(piece.Split('=')[0], "");
        return query;
    }
}
