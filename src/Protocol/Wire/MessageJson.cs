using System.Text.Json;
using System.Text.Json.Serialization;
using Google.Protobuf;

namespace Protocol;

/// <summary>The form in which the game keeps a reply as text: property names as keys, enumerations as numbers.</summary>
public static class MessageJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
    };

    public static string Write(IMessage message) => JsonSerializer.Serialize(message, message.GetType(), Options);

    /// <summary>Null when the text does not fit the form, which is as good as having kept none.</summary>
    public static T? Read<T>(string json)
        where T : class, IMessage
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, Options);
        }
        catch (Exception error) when (error is JsonException or ArgumentNullException or InvalidOperationException)
        {
            return null;
        }
    }
}
