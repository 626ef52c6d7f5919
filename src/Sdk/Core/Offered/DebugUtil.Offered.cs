using System.Globalization;

namespace Sdk.Core;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class DebugUtil
{
    public static void LogG(string str, string caller = "") => Log("{0} {1}", caller, str);

    public static void LogP(string str, string caller = "") => Log("{0} {1}", caller, str);

    public static void LogY(string str, string caller = "") => Log("{0} {1}", caller, str);

    /// <summary>Logs the text when the test fails; the game goes on.</summary>
    public static void Assert(bool test, string assertString)
    {
        if (!test)
            LogError(assertString);
    }

    /// <summary>Logs the text as an error; throws nothing.</summary>
    public static void ThrowException(string str, params ReadOnlySpan<object?> args) => LogError(str, args);

    /// <summary>The text with the time of day in front.</summary>
    public static string GetLogString(string str, params ReadOnlySpan<object?> args) =>
        Utils.LocalNow.ToString("HH:mm:ss.fff ", CultureInfo.InvariantCulture) + Format(str, args);
}
