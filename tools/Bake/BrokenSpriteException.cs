using System.Xml;

namespace Bake;

/// <summary>A fault in an SVG file, with the line where it stands.</summary>
internal sealed class BrokenSpriteException(int line, string reason) : Exception(reason)
{
    public int Line { get; } = line;

    public BrokenSpriteException(IXmlLineInfo place, string reason)
        : this(place.LineNumber, reason) { }
}
