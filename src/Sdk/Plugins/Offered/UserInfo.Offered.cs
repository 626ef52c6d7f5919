/*
 * Builds a user from texts whose meaning lies in their position after a start index. A local
 * reader fetches each text and gives null past the end, so a short array leaves the later members
 * at null and the status at 0.
 */
using System.Globalization;

namespace Sdk.Plugins;

public sealed partial class UserInfo
{
    /// <summary>Fills as many members as there are texts. A permission that is no number is left out.</summary>
    public static UserInfo? Decode(string[]? str, int startIndex)
    {
        // Only a missing or empty array gives null; a start index past the end still gives a user,
        // with nothing filled in.
        if (str is null or [])
            return null;
        return new()
        {
            userId = At(0),
            userName = At(1),
            userToken = At(2),
            email = At(3),
            status = int.Parse(At(4) ?? "0", CultureInfo.InvariantCulture),
            userPermissions = At(5)?.Split(',').SelectMany(Permission).ToArray(),
        };

        string? At(int offset) => str.ElementAtOrDefault(startIndex + offset);

        // Returns a list of one or none so that SelectMany drops the bad entries: "1,x,4" becomes
        // 1 and 4, with one error logged.
        static int[] Permission(string text)
        {
            if (int.TryParse(text, out var number))
                return [number];
            SDK.FormatError("UserInfo.Create ----> {0} is not a valid permission number:{1}", text, "no whole number");
            return [];
        }
    }
}
