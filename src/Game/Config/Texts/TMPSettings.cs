/*
 * Finds the spacing of a text style by turning the language into a font suffix, building file and
 * row names from it, and searching that file's rows. Answers are kept per language and style, so a
 * file is read again only for a new pair.
 */
using System.Globalization;
using Engine;
using Sdk.Core;
using static Game.Config.LocalizeDefine;

namespace Game.Config;

/// <summary>
/// Spacing for languages whose letters need it: the rows "m_list" of <c>Export/Fonts/TMP Settings En.json</c> and so on.
/// English needs none and has no file.
/// </summary>
public sealed partial class TMPSettings
{
    private readonly Dictionary<(string Locale, string Style), TMPSettingParam> found = [];

    public TMPSettingParam GetLocaleParam(string locale, string style)
    {
        if (found.TryGetValue((locale, style), out var known))
            return known;
        // A language without a suffix counts as ENGLISH.
        var suffix = Local2Suffix.GetValueOrDefault(locale, ENGLISH);
        var name = Fill(STR_MATERIAL_ASSET_NAME, suffix, style);
        // Of two rows with one name the later wins. A miss gives zero spacing, which is remembered
        // as well.
        var param = RowsOf(suffix).FindLast(row => row.m_name == name) ?? new();
        found[(locale, style)] = param;
        return param;
    }

    private static string Fill(string pattern, params object[] values) =>
        string.Format(CultureInfo.InvariantCulture, pattern, values);

    private static List<TMPSettingParam> RowsOf(string suffix)
    {
        var path = Fill(STR_TMP_SETTING_PATH, Fill(STR_TMP_SETTINGS_NAME, suffix));
        if (!Resources.Has<string>(path))
            return [];
        using var file = RowReader.Parse(Resources.Load<string>(path)!);
        return file.RootElement.TryGetProperty("m_list", out var rows)
            ? RowReader.Read<TMPSettingParam>(rows, StringComparer.Ordinal)
            : [];
    }
}
