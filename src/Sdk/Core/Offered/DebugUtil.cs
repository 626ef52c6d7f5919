using System.Globalization;

namespace Sdk.Core;

/// <summary>The log for whoever has a format text with its arguments. The game itself writes to <see cref="Engine.Log"/>.</summary>
public static class DebugUtil
{
    /// <inheritdoc cref="Engine.Log.LogsInfo"/>
    public static bool LogEnable
    {
        get => Engine.Log.LogsInfo;
        set => Engine.Log.LogsInfo = value;
    }

    public static void Log(string str, params ReadOnlySpan<object?> args) => Engine.Log.Info(Format(str, args));

    public static void Log(object? obj, params ReadOnlySpan<object?> args) => Engine.Log.Info(Format(obj, args));

    public static void LogWarning(string str, params ReadOnlySpan<object?> args) => Engine.Log.Warning(Format(str, args));

    public static void LogWarning(object? obj, params ReadOnlySpan<object?> args) => Engine.Log.Warning(Format(obj, args));

    public static void LogError(string str, params ReadOnlySpan<object?> args) => Engine.Log.Error(Format(str, args));

    public static void LogError(object? obj, params ReadOnlySpan<object?> args) => Engine.Log.Error(Format(obj, args));

    /// <summary>Named after green, as the next two after purple and yellow; the log has no colours.</summary>
    public static void LogG(string str, string caller = "") => Log("{0} {1}", caller, str);

    public static void LogP(string str, string caller = "") => Log("{0} {1}", caller, str);

    public static void LogY(string str, string caller = "") => Log("{0} {1}", caller, str);

    public static void LogPjTransTip(string msg, params ReadOnlySpan<object?> args) => Log(msg, args);

    /// <summary>Logs the text when the test fails; the game goes on.</summary>
    public static void Assert(bool test, string assertString)
    {
        if (!test)
            LogError(assertString);
    }

    /// <summary>Logs the text as an error; throws nothing.</summary>
    public static void ThrowException(string str, params ReadOnlySpan<object?> args) => LogError(str, args);

    /// <summary>Mends what only an editor breaks, so nothing here.</summary>
    public static void FixMaterialInEditor(Engine.GameObject? go) { }

    /// <summary>The text with the time of day in front.</summary>
    public static string GetLogString(string str, params ReadOnlySpan<object?> args) =>
        Utils.LocalNow.ToString("HH:mm:ss.fff ", CultureInfo.InvariantCulture) + Format(str, args);

    /// <summary>Never fails: the text stands alone when the arguments do not fit, and what has no text is left out.</summary>
    private static string Format(object? obj, ReadOnlySpan<object?> args)
    {
        var str = "";
        try
        {
            str = obj?.ToString() ?? "";
            return args.IsEmpty ? str : string.Format(CultureInfo.InvariantCulture, str, args);
        }
        catch (Exception)
        {
            return str;
        }
    }
}
