using System.Globalization;
using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>Texts that are put together: hints for the loading screen, durations.</summary>
public static class GameTextUtils
{
    private const int Tips = 5;

    private static string[] tips = [];

    /// <summary>Reads the hints anew, after the texts have been loaded or another language was chosen.</summary>
    public static void PickupLocale() =>
        tips = [.. Enumerable.Range(1, Tips).Select(static number => Label.Translate($"&key.UI_tips_text{number}"))];

    /// <summary>One of the hints for the loading screen; empty before there are any.</summary>
    public static string GetRandomTip() => tips.Length > 0 ? tips[Host.DecorRandom.Next(tips.Length)] : "";

    /// <summary>Seconds in their largest unit: "45s", "1.5m", "24h". The "s" is the same in every language.</summary>
    public static string Duration(int seconds) =>
        seconds switch
        {
            < 60 => $"{seconds}s",
            < 3600 => (seconds / 60f).ToString("0.##", CultureInfo.InvariantCulture) + Label.Translate("UI_common_time_m"),
            _ => (seconds / 3600f).ToString("0.##", CultureInfo.InvariantCulture) + Label.Translate("UI_common_time_h"),
        };
}
