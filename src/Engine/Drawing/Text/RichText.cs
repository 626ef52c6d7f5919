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
                break;
            var tag = text.AsSpan(i + 1, end - i - 1);
            if (!TryFollow(tag, size, ref look, runs, text, start, i))
                continue;
            start = end + 1;
            i = end;
        }
        Add(text, look, start, text.Length, runs);
    }

    /// <summary>Follows one tag: adds the run before it and changes the look after it. False when it is none.</summary>
    private static bool TryFollow(
        ReadOnlySpan<char> tag,
        float size,
        ref TextRun look,
        List<TextRun> runs,
        string text,
        int start,
        int tagStart
    )
    {
        var cut = tag.IndexOf('=');
        var name = cut < 0 ? tag.TrimEnd('/').Trim() : tag[..cut].Trim();
        var value = cut < 0 ? default : tag[(cut + 1)..].Trim().Trim('"');
        if (name.StartsWith("/"))
        {
            var endsLast = Open.Count > 0 && name[1..].Equals(Open.Peek().Tag, StringComparison.OrdinalIgnoreCase);
            if (!endsLast && name is not ("/b" or "/color" or "/size" or "/link"))
                return false;
            AddBefore(look);
            // The end of what never began is left out.
            if (endsLast)
                look = Open.Pop().Before;
            return true;
        }
        var before = look;
        switch (name)
        {
            case "br":
                AddBefore(look);
                runs.Add(look with { NewLine = true });
                return true;
            case "lt":
                AddBefore(look);
                // Shows the "<" with which the tag itself begins.
                Add(text, look, tagStart, tagStart + 1, runs);
                return true;
            case "sprite":
                AddBefore(look);
                runs.Add(look with { Sprite = Sprites.Get(value.ToString()) });
                return true;
            case "b":
                look = look with { Face = Fonts.Get("Black") };
                break;
            case "link":
                look = look with { Link = value.ToString() };
                break;
            case "color" when Color.TryParse(value, out var color):
                look = look with { Color = color };
                break;
            case "size" when TrySize(value, size, out var wanted):
                look = look with { Size = wanted };
                break;
            default:
                return false;
        }
        AddBefore(before);
        Open.Push((name.ToString(), before));
        return true;

        void AddBefore(in TextRun now) => Add(text, now, start, tagStart, runs);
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
