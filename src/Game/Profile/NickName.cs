using System.Globalization;
using System.Text;
using Sdk.Core;

namespace Game.Profile;

/// <summary>The rules for the player's name.</summary>
public static class NickName
{
    private const int MostLetters = 12;
    private const int MostBytes = 15;

    /// <summary>The key of the line that says what is wrong with the name; null for a good one.</summary>
    public static string? FaultOf(string name) =>
        !MaskWord.Check(name) ? "UI_Pet_Name_003"
        : name.All(IsUnseen) || name.Length > MostLetters || Encoding.UTF8.GetByteCount(name) > MostBytes ? "UI_Pet_InvalidName"
        : null;

    private static bool IsUnseen(char letter) =>
        char.IsWhiteSpace(letter) || char.GetUnicodeCategory(letter) is UnicodeCategory.Format or UnicodeCategory.NonSpacingMark;
}
