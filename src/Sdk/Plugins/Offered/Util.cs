/*
 * Converts between arrays of texts and single delimited texts, maps a fraction onto a range of
 * whole numbers, and strips characters from a text. The methods keep no state, and the struct
 * encoder uses the struct decoder only to log what a reader will get back.
 */
using Sdk.Collections;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>Encodes and decodes texts for plug-ins of the device.</summary>
public static class Util
{
    public static string[] DecodeZephraMessage(string? msg) =>
        string.IsNullOrEmpty(msg) ? [] : msg.Split(Constants.kZephraSendMessageDelimiter);

    public static string[] DecodeStructString(string? str) =>
        string.IsNullOrEmpty(str) ? [] : str.Split(Constants.kStructDelimiter);

    /// <summary>
    /// Texts are not escaped, so one that holds the delimiter comes back as several. Null, an empty
    /// array and an array of one empty text all encode to an empty text, which decodes to an empty
    /// array.
    /// </summary>
    public static string EncodeStructString(string[]? str)
    {
        var text = string.Join(Constants.kStructDelimiter, str ?? []);
        DebugUtil.Log("EncodeStructString:{0}", str.ToStringEx("struct"));
        DebugUtil.Log("After EncodeStructString:{0}", DecodeStructString(text).ToStringEx("struct"));
        return text;
    }

    /// <summary>0 is the lower bound, and everything above it is rounded up.</summary>
    public static int Float01MapToInteger(float value01, int a_include, int b_include)
    {
        // The bounds may come in either order. With 10 and 1, low is 1 and high is 10; 0.5 gives 1
        // + ceiling(4.5) = 6, and 0.01 already gives 2.
        var low = Math.Min(a_include, b_include);
        var high = Math.Max(a_include, b_include);
        // The cap holds a fraction above 1 at the upper bound.
        return Math.Min(high, low + (int)MathF.Ceiling((high - low) * value01));
    }

    /// <summary>
    /// Drops each half of a surrogate pair, so everything outside the basic plane goes, rare
    /// ideographs included, while symbols within it, such as ☺, stay.
    /// </summary>
    public static string? RemoveEmojiFromString(string? text) =>
        text is null ? null : string.Concat(text.Where(static letter => !char.IsSurrogate(letter)));
}
