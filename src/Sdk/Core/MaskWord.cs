using System.Globalization;

namespace Sdk.Core;

/// <summary>Finds blocked words anywhere in a text, also inside longer ones, whatever their letter case.</summary>
public static class MaskWord
{
    // The beginnings of all words, so that a search stops at the first letter that no word has. True marks whole words.
    private static readonly Dictionary<string, bool> wordDict = [];

    public static void SetWord(string word)
    {
        word = Lower(word);
        lock (wordDict)
        {
            for (var length = 1; length < word.Length; length++)
                wordDict.TryAdd(word[..length], false);
            wordDict[word] = true;
        }
    }

    public static void SetWords(IEnumerable<string> words)
    {
        foreach (var word in words)
            SetWord(word);
    }

    /// <summary>Whether the text has no blocked word.</summary>
    public static bool Check(string text)
    {
        text = Lower(text);
        return Enumerable.Range(0, text.Length).All(start => LongestAt(text.AsSpan(start)) == 0);
    }

    /// <summary>The text with each blocked word hidden, from left to right.</summary>
    public static string Format(string text, char mask = '*')
    {
        var letters = text.ToCharArray();
        text = Lower(text);
        for (var start = 0; start < text.Length; )
        {
            var length = LongestAt(text.AsSpan(start));
            letters.AsSpan(start, length).Fill(mask);
            start += Math.Max(length, 1);
        }
        return new string(letters);
    }

    private static string Lower(string text) => text.ToLower(CultureInfo.CurrentCulture);

    private static int LongestAt(ReadOnlySpan<char> text)
    {
        var longest = 0;
        lock (wordDict)
        {
            var known = wordDict.GetAlternateLookup<ReadOnlySpan<char>>();
            for (var length = 1; length <= text.Length && known.TryGetValue(text[..length], out var isWord); length++)
                if (isWord)
                    longest = length;
        }
        return longest;
    }
}
