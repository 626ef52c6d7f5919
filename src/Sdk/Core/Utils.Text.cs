using System.Collections.Specialized;
using System.Text.Json;
using Engine;

namespace Sdk.Core;

public static partial class Utils
{
    /// <summary>The settings in a JSON file of the resources; null without that file, and when it cannot be read.</summary>
    internal static T? ReadResource<T>(string path)
        where T : class
    {
        try
        {
            return Resources.Has<string>(path) ? JsonSerializer.Deserialize<T>(Resources.Load<string>(path)!) : null;
        }
        catch (JsonException error)
        {
            Log.Error($"{path} cannot be read, the defaults hold: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// Names and values behind the "?" of an address, without decoding. The value is empty when there is not exactly one "=".
    /// </summary>
    public static NameValueCollection ParseQueryString(string s)
    {
        var query = new NameValueCollection();
        foreach (var piece in s[(s.IndexOf('?', StringComparison.Ordinal) + 1)..].Split('&'))
        {
            var parts = piece.Split('=');
            query.Add(parts[0], parts.Length == 2 ? parts[1] : "");
        }
        return query;
    }
}
