using System.Globalization;
using Sdk.Core;

namespace Game.Profile;

/// <summary>The rules for the player's name.</summary>
public static class NickName
{
    private const int MostLetters = 12;

    /// <summary>The key of the line that says what is wrong with the name; null for a good one.</summary>
    public static string? FaultOf(string name) =>
        name.All(IsUnseen) ? "UI_name_empty"
        : name.Length > MostLetters ? "UI_Pet_InvalidName"
        : !MaskWord.Check(name) ? "UI_Pet_Name_003"
        : null;

    private static bool IsUnseen(char letter) =>
        char.IsWhiteSpace(letter) || char.GetUnicodeCategory(letter) is UnicodeCategory.Format or UnicodeCategory.NonSpacingMark;
}
