using System.Globalization;

namespace Sdk.Plugins;

/// <summary>
/// The player's data at a sign-in service. It is no record, because a record's text would bring the tokens into a log.
/// </summary>
public sealed class UserInfo
{
    public string? userId { get; set; }
    public string? userName { get; set; }
    public string? userToken { get; set; }
    public string? email { get; set; }
    public string? appleIdentityToken { get; init; }
    public string? appleAuthorizationCode { get; init; }
    public int status { get; set; }
    public int[]? userPermissions { get; set; }

    /// <summary>Fills as many members as there are texts. A permission that is no number is left out.</summary>
    public static UserInfo? Decode(string[]? str, int startIndex)
    {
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

        static int[] Permission(string text)
        {
            if (int.TryParse(text, out var number))
                return [number];
            SDK.FormatError("UserInfo.Create ----> {0} is not a valid permission number:{1}", text, "no whole number");
            return [];
        }
    }
}
