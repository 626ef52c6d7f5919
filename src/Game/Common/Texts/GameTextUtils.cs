using System.Globalization;
using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>Texts that are put together: hints for the loading screen, durations.</summary>
public static class GameTextUtils
{
    private const int Tips = 5;

    private static bool hasTips;

    /// <summary>Says that the texts have been loaded, and the hints with them.</summary>
    public static void PickupLocale() => hasTips = true;

    /// <summary>One of the hints for the loading screen, in the player's language; empty before there are any.</summary>
    public static string GetRandomTip() => hasTips ? Label.Translate($"&key.UI_tips_text{Host.DecorRandom.Next(Tips) + 1}") : "";

    /// <summary>Seconds in their largest unit: "45s", "1.5m", "24h". The "s" is the same in every language.</summary>
    public static string Duration(int seconds) =>
        seconds switch
        {
            < 60 => $"{seconds}s",
            < 3600 => (seconds / 60f).ToString("0.##", CultureInfo.InvariantCulture) + Label.Translate("UI_common_time_m"),
            _ => (seconds / 3600f).ToString("0.##", CultureInfo.InvariantCulture) + Label.Translate("UI_common_time_h"),
        };
}
