using System.Text.Json;
using System.Xml;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>Checks each table and tree before it is published, and again before it replaces a shipped one.</summary>
public static class Proofreader
{
    // Trees are built by recursion, and an overflow of the stack cannot be caught.
    private const int Deepest = 64;

    /// <exception cref="InvalidDataException">It is no JSON, or no XML.</exception>
    public static void Check(string path, Stream content)
    {
        try
        {
            if (path.EndsWith(".json", StringComparison.OrdinalIgnoreCase))
            {
                using var text = new StreamReader(content, leaveOpen: true);
                RowReader.Parse(text.ReadToEnd()).Dispose();
            }
            if (!path.EndsWith(".xml", StringComparison.OrdinalIgnoreCase))
                return;
            using var tree = XmlReader.Create(content);
            while (tree.Read())
                if (tree.Depth > Deepest)
                    throw new XmlException("It is nested too deeply.");
        }
        catch (Exception error) when (error is JsonException or XmlException)
        {
            throw new InvalidDataException($"{path}: {error.Message}");
        }
    }
}
