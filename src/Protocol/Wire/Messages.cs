using System.Collections.Concurrent;
using Google.Protobuf;

namespace Protocol;

/// <summary>Finds message classes by name, each when it is first needed, so that the start does not get slower.</summary>
public static class Messages
{
    private static readonly string[] Namespaces = ["Protocol.", "Protocol.Uploads."];
    private static readonly ConcurrentDictionary<string, Type> Found = [];

    /// <summary>An empty message of the class with this short name; null when there is none.</summary>
    public static IMessage? Create(string name)
    {
        if (!Found.TryGetValue(name, out var type))
        {
            // Names come from outside, and other signs have a meaning in the name of a type.
            if (!name.All(char.IsAsciiLetterOrDigit))
                return null;
            type = Namespaces.Select(space => typeof(Messages).Assembly.GetType(space + name)).FirstOrDefault(t => t != null);
            if (type is null || !type.IsAssignableTo(typeof(IMessage)))
                return null;
            Found[name] = type;
        }
        return (IMessage?)Activator.CreateInstance(type);
    }

    /// <summary>An empty reply to the request of this name: <c>SLogin</c> for "CLogin".</summary>
    public static IMessage? CreateReply(string request) => request.StartsWith('C') ? Create("S" + request[1..]) : null;
}
