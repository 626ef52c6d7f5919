/*
 * Turns one clip element of XML into a Clip. Read walks the children: each Key yields a track per
 * animated attribute, each Event one event, and both raise the shared field last, from which the
 * length comes when none is given. Mistakes go to the fault callback with the XML node concerned;
 * if it returns, reading goes on without the bad part or with a default. Since last is not set
 * back between calls, a reader serves one clip.
 */
using System.Xml.Linq;
using Engine.Animation;
using Engine.Drawing;

namespace Engine.Prefabs;

/// <summary>Reads one clip: keys as "time:value" or "time:value:Ease", parted by spaces, and events.</summary>
internal sealed class ClipReader(Action<XObject, string> fault)
{
    // The latest key or event: the clip's length, unless it names another.
    private float last;

    public Clip Read(XElement element)
    {
        var loop = Flag(element, "loop");
        var tracks = new List<ClipTrack>();
        var events = new List<ClipEvent>();
        // The children come before the Clip is built, because its length may depend on last.
        // ReadKey runs lazily, but AddRange draws all its tracks at once, so last is complete by
        // then.
        foreach (var child in element.Elements())
        {
            if (child.Name.LocalName == "Key")
                tracks.AddRange(ReadKey(child, loop));
            else if (child.Name.LocalName == "Event")
                events.Add(ReadEvent(child));
            else
                fault(child, $"a clip has no '{child.Name.LocalName}', only Key and Event");
        }
        foreach (var attribute in element.Attributes())
            if (attribute.Name.LocalName is not ("name" or "length" or "auto" or "loop" or "real" or "rate" or "next" or "track"))
                fault(attribute, $"Clip has no '{attribute.Name.LocalName}'");
        // A length that is missing or no number falls back to last. OrderBy is stable, so events
        // with the same time keep their order in the XML.
        return new Clip
        {
            Name = element.Attribute("name")?.Value ?? "",
            Length = Number(element, "length") ?? last,
            Auto = Flag(element, "auto"),
            Loop = loop,
            Real = Flag(element, "real"),
            Rate = Number(element, "rate") ?? 0,
            Track = (int)(Number(element, "track") ?? 0),
            Next = element.Attribute("next")?.Value ?? "",
            Tracks = [.. tracks],
            Events = [.. events.OrderBy(item => item.At)],
        };
    }

    private IEnumerable<ClipTrack> ReadKey(XElement element, bool loop)
    {
        var path = element.Attribute("node")?.Value ?? "";
        foreach (var attribute in element.Attributes())
        {
            if (attribute.Name.LocalName == "node")
                continue;
            if (!Enum.TryParse<ClipValue>(attribute.Name.LocalName, ignoreCase: true, out var value))
                fault(attribute, $"a key has no '{attribute.Name.LocalName}'");
            else if (ReadTrack(attribute, path, value, loop) is { } track)
                yield return track;
        }
    }

    /// <summary>
    /// Null for an empty attribute, without a fault, and for a bad item, which drops the whole
    /// track and not just that key.
    /// </summary>
    private ClipTrack? ReadTrack(XAttribute attribute, string path, ClipValue value, bool loop)
    {
        var items = attribute.Value.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        var times = new float[items.Length];
        var values = new Vector4[items.Length];
        var eases = new Ease?[items.Length];
        var sprites = new Sprite?[value == ClipValue.Sprite ? items.Length : 0];
        for (var i = 0; i < items.Length; i++)
        {
            var parts = items[i].Split(':');
            // Times may repeat but not fall: "0:0 0.5:1 0.5:0" passes and makes a jump at 0.5,
            // while "0.5:1 0.2:0" is refused at its second item.
            var isRight =
                parts.Length is 2 or 3 && Values.TryNumber(parts[0], out times[i]) && (i == 0 || times[i] >= times[i - 1]);
            if (isRight && parts.Length == 3)
            {
                isRight = Enum.TryParse<Ease>(parts[2], ignoreCase: true, out var ease);
                // Without a third part the ease stays null, which keeps it distinct from an ease
                // that was named.
                eases[i] = ease;
            }
            if (isRight && value == ClipValue.Sprite)
            {
                sprites[i] = ReadSprite(attribute, parts[1]);
                // A sprite does not fit in a vector, so the value holds its index in sprites: the
                // third key gets 2.
                values[i] = new Vector4(i);
            }
            else if (!isRight || !TryValue(value, parts[1], out values[i]))
            {
                fault(attribute, $"'{items[i]}' is no time:value for {attribute.Name.LocalName}");
                return null;
            }
            // Raised key by key, so good keys ahead of a bad one still count towards the length,
            // though their track is dropped.
            last = Math.Max(last, times[i]);
        }
        return items.Length == 0 ? null : new ClipTrack(path, value, times, values, eases, sprites, loop);
    }

    /// <summary>A sprite's name; "-" is none.</summary>
    private Sprite? ReadSprite(XAttribute attribute, string name)
    {
        if (name == "-")
            return null;
        var sprite = Values.Read(typeof(Sprite), name, null!, out var missing) as Sprite;
        if (missing is not null)
            fault(attribute, missing);
        return sprite;
    }

    private static bool TryValue(ClipValue kind, string text, out Vector4 value)
    {
        value = default;
        switch (kind)
        {
            case ClipValue.Color:
                if (!Color.TryParse(text, out var color))
                    return false;
                value = new Vector4(color.R, color.G, color.B, color.A);
                return true;
            case ClipValue.Active:
                if (!Values.TryBool(text, out var on))
                    return false;
                value = new Vector4(on ? 1 : 0);
                return true;
            default:
                if (!Values.TryPair(text, out var pair))
                    return false;
                // A pair fills X and Y only.
                value = new Vector4(pair, 0, 0);
                return true;
        }
    }

    /// <summary>
    /// An event without a call is reported but still kept, with an empty name. Without a time it is
    /// due at 0.
    /// </summary>
    private ClipEvent ReadEvent(XElement element)
    {
        if (element.Attribute("call") is null)
            fault(element, "an event needs call=\"Method\"");
        var at = Number(element, "at") ?? 0;
        last = Math.Max(last, at);
        return new ClipEvent(at, element.Attribute("call")?.Value ?? "", element.Attribute("value")?.Value);
    }

    /// <summary>
    /// Null both when the attribute is missing and when it is no number; only the latter is
    /// reported. Callers then put in their own default.
    /// </summary>
    private float? Number(XElement element, string name)
    {
        if (element.Attribute(name) is not { } attribute)
            return null;
        if (Values.TryNumber(attribute.Value, out var number))
            return number;
        fault(attribute, $"{name}: '{attribute.Value}' is no number");
        return null;
    }

    /// <summary>
    /// Case counts here: "True" or "yes" gives false, and no fault is reported.
    /// </summary>
    private static bool Flag(XElement element, string name) => element.Attribute(name)?.Value is "true" or "1";
}
