using System.Globalization;

namespace Engine.Drawing;

/// <summary>
/// Reads &lt;color=#F00>, &lt;size=30>, &lt;b>, &lt;br>, &lt;sprite=icons/coin>, &lt;link=id> and &lt;lt> for &lt;. What is none
/// of them is text.
/// </summary>
internal static class RichText
{
    private static readonly Stack<(string Tag, TextRun Before)> Open = [];

    /// <summary>Cuts the text into runs.</summary>
    public static void Read(string text, TextStyle style, float size, bool rich, List<TextRun> runs)
    {
        runs.Clear();
        Open.Clear();
        var look = new TextRun(0, 0, Fonts.Get(style.Weight), size, Color: null, Link: "", Sprite: null, NewLine: false);
        var start = 0;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '\n')
            {
                Add(text, look, start, i, runs);
                runs.Add(look with { NewLine = true });
                start = i + 1;
                continue;
            }
            if (text[i] != '<' || !rich)
                continue;
            var end = text.IndexOf('>', i);
            if (end < 0)
                continue;
            if (Follow(text.AsSpan(i + 1, end - i - 1), i, size, look) is not { } tag)
                continue;
            Add(text, look, start, i, runs);
            if (tag.Shown is { } shown)
                runs.Add(shown);
            look = tag.Next;
            start = end + 1;
            i = end;
        }
        Add(text, look, start, text.Length, runs);
    }

    /// <summary>What a tag at this place shows itself, and how the letters behind it look. Null when it is none.</summary>
    private static (TextRun? Shown, TextRun Next)? Follow(ReadOnlySpan<char> tag, int place, float size, in TextRun look)
    {
        var cut = tag.IndexOf('=');
        var name = cut < 0 ? tag.TrimEnd('/').Trim() : tag[..cut].Trim();
        var value = cut < 0 ? default : tag[(cut + 1)..].Trim().Trim('"');
        if (name.StartsWith("/"))
            return End(name[1..], look);
        TextRun next;
        switch (name)
        {
            case "br":
                return (look with { NewLine = true }, look);
            case "lt":
                // The "<" with which the tag itself begins.
                return (look with { Start = place, Length = 1 }, look);
            case "sprite":
                return (look with { Sprite = Sprites.Get(value.ToString()) }, look);
            case "b":
                next = look with { Face = Fonts.Get("Black") };
                break;
            case "link":
                next = look with { Link = value.ToString() };
                break;
            case "color" when Color.TryParse(value, out var color):
                next = look with { Color = color };
                break;
            case "size" when TrySize(value, size, out var wanted):
                next = look with { Size = wanted };
                break;
            default:
                return null;
        }
        Open.Push((name.ToString(), look));
        return (null, next);
    }

    /// <summary>Ends a tag: letters look again as they did before it. The end of what never began is left out.</summary>
    private static (TextRun? Shown, TextRun Next)? End(ReadOnlySpan<char> name, in TextRun look)
    {
        if (Open.Count > 0 && name.Equals(Open.Peek().Tag, StringComparison.OrdinalIgnoreCase))
            return (null, Open.Pop().Before);
        return name is "b" or "color" or "size" or "link" ? (null, look) : null;
    }

    private static bool TrySize(ReadOnlySpan<char> value, float size, out float wanted)
    {
        var share = value.EndsWith("%");
        if (!float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out wanted) || wanted <= 0)
            return false;
        if (share)
            wanted *= size / 100;
        return true;
    }

    /// <summary>Adds the letters, in several runs when the font lacks some of them.</summary>
    private static void Add(string text, in TextRun look, int start, int end, List<TextRun> runs)
    {
        while (start < end)
        {
            var face = look.Face;
            var next = start;
            while (next < end)
            {
                var letter = char.IsSurrogatePair(text, next) ? char.ConvertToUtf32(text, next) : text[next];
                var able = Fonts.For(letter, look.Face);
                if (next > start && able != face)
                    break;
                face = able;
                next += letter > 0xFFFF ? 2 : 1;
            }
            runs.Add(look with { Start = start, Length = next - start, Face = face });
            start = next;
        }
    }
}
