using Engine;
using Sdk.Core;

namespace Game.Config;

/// <summary>
/// Spacing for languages whose letters need it: the rows "m_list" of <c>Export/Fonts/TMP Settings En.json</c> and so on.
/// English needs none and has no file.
/// </summary>
public sealed class TMPSettings
{
    private static readonly TMPSettingParam None = new();

    private readonly Dictionary<(string Locale, string Style), TMPSettingParam> found = [];

    public TMPSettingParam GetLocaleParam(string locale, string style)
    {
        if (found.TryGetValue((locale, style), out var known)) return known;
        var suffix = char.ToUpperInvariant(locale[0]) + locale[1..];
        return found[(locale, style)] = Read($"Export/Fonts/TMP Settings {suffix}").FindLast(row => row.m_name == $"LocaleFont_{suffix} SDF {style}") ?? None;
    }

    private static List<TMPSettingParam> Read(string path)
    {
        if (!Resources.Has<string>(path)) return [];
        using var file = RowReader.Parse(Resources.Load<string>(path)!);
        return file.RootElement.TryGetProperty("m_list", out var rows) ? RowReader.Read<TMPSettingParam>(rows, StringComparer.Ordinal) : [];
    }
}
