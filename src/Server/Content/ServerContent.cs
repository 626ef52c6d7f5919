using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;
using Google.Protobuf;

namespace Server.Content;

/// <summary>The data files of the server, each read when it is first needed. A file that is not there counts as empty.</summary>
internal sealed class ServerContent(string? folder)
{
    private static readonly Lazy<JsonSerializerOptions> Form = new(() =>
        new(JsonSerializerDefaults.Web)
        {
            PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
            UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
            RespectNullableAnnotations = true,
            ReadCommentHandling = JsonCommentHandling.Skip,
            Converters = { new JsonStringEnumConverter() },
        }
    );

    private readonly ConcurrentDictionary<string, object> files = [];
    private readonly ConcurrentDictionary<object, string> configs = [];

    public Dictionary<string, JsonElement> Routes => Read<Dictionary<string, JsonElement>>("routes.json");
    public Dictionary<string, Segment> Segments => Read<Dictionary<string, Segment>>("segments.json");
    public List<Scheduled<ResActivity>> Activities => Read<List<Scheduled<ResActivity>>>("activities.json");
    public List<Scheduled<Announcement>> Announcements => Read<List<Scheduled<Announcement>>>("announcements.json");
    public List<Scheduled<ShopSaleConfig>> Sales => Read<List<Scheduled<ShopSaleConfig>>>("sales.json");
    public List<Letter> Letters => Read<List<Letter>>("letters.json");

    /// <summary>The letter to a player whose invited friend has come far enough. The invitation names the same reward.</summary>
    public Letter Invited => Read<Letter>("invited.json");

    /// <summary>The simulated friends by social id, with the hours after which each answers a gift or a wish.</summary>
    public Dictionary<string, double> Friends => Read<Dictionary<string, double>>("friends.json");

    /// <summary>The simulated friends who ask for a gift, each on her day in turn; "" is a day without a wish.</summary>
    public List<string> Wishes => Read<List<string>>("wishes.json");

    /// <summary>"reply" is what every message to support is answered with.</summary>
    public Dictionary<string, string> Support => Read<Dictionary<string, string>>("support.json");

    public void Check()
    {
        // The first use of each reads its file.
        _ = (object[])[Routes, Segments, Activities, Announcements, Sales, Letters, Invited, Friends, Wishes, Support];
        foreach (var entry in Activities)
            if (entry.ConfigFiles.Count > 0 && ConfigOf(entry).Length == 0)
                throw new InvalidDataException($"activities.json: a file of \"{entry.Id}\" is missing or faulty.");
    }

    /// <summary>Empty when one of its files cannot be read: that event stays closed, and the others go on.</summary>
    public string ConfigOf<T>(Scheduled<T> entry)
        where T : IMessage<T>, new()
    {
        if (entry.ConfigFiles.Count == 0)
            return entry.Config?.GetRawText() ?? "";
        return configs.GetOrAdd(entry, _ => Join(entry));
    }

    private string Join<T>(Scheduled<T> entry)
        where T : IMessage<T>, new()
    {
        try
        {
            return SheetText.Join([.. entry.ConfigFiles.Select(TextOf), entry.Config?.GetRawText()]);
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            return "";
        }
    }

    private string TextOf(string name)
    {
        using var text = new StreamReader(Open(name) ?? Stream.Null);
        return text.ReadToEnd();
    }

    private Stream? Open(string name)
    {
        var own = folder is null ? null : Path.Combine(folder, name);
        return File.Exists(own) ? File.OpenRead(own) : typeof(ServerContent).Assembly.GetManifestResourceStream(name);
    }

    private T Read<T>(string name)
        where T : class, new() => (T)files.GetOrAdd(name, Parse<T>);

    private T Parse<T>(string name)
        where T : class, new()
    {
        using var file = Open(name);
        try
        {
            return (file is null ? null : JsonSerializer.Deserialize<T>(file, Form.Value)) ?? new T();
        }
        catch (Exception error) when (error is JsonException or ArgumentException or InvalidOperationException)
        {
            throw new InvalidDataException($"{name} is faulty: {error.Message}");
        }
    }
}
