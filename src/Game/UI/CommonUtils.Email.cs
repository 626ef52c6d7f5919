using System.Text.RegularExpressions;

namespace Game.UI;

public static partial class CommonUtils
{
    /// <summary>True when a typed text has the form of a mail address.</summary>
    public static bool IsEmail(string? email) => email is not null && EmailForm().IsMatch(email.Trim());

    // Without backtracking, because a long text that is no address could otherwise take minutes.
    [GeneratedRegex(
        @"^([0-9a-zA-Z]([-.\w]*[0-9a-zA-Z])*@([0-9a-zA-Z][-\w]*[0-9a-zA-Z]\.)+[a-zA-Z]{2,9})$",
        RegexOptions.NonBacktracking
    )]
    private static partial Regex EmailForm();
}
