using System.Globalization;
using Engine;

namespace Sdk.Core;

/// <summary>The log as features use it: a format text with its arguments. The lines go to <see cref="Log.Sink"/>.</summary>
public static partial class DebugUtil
{
    /// <summary>Whether plain messages are logged. Warnings and errors always are.</summary>
    public static bool LogEnable { get; set; } = true;

    public static void Log(string str, params ReadOnlySpan<object?> args)
    {
        if (LogEnable)
            Engine.Log.Info(Format(str, args));
    }

    public static void Log(object? obj, params ReadOnlySpan<object?> args) => Log(obj?.ToString() ?? "", args);

    public static void LogWarning(string str, params ReadOnlySpan<object?> args) => Engine.Log.Warning(Format(str, args));

    public static void LogWarning(object? obj, params ReadOnlySpan<object?> args) => LogWarning(obj?.ToString() ?? "", args);

    public static void LogError(string str, params ReadOnlySpan<object?> args) => Engine.Log.Error(Format(str, args));

    public static void LogError(object? obj, params ReadOnlySpan<object?> args) => LogError(obj?.ToString() ?? "", args);

    private static string Format(string str, ReadOnlySpan<object?> args)
    {
        if (args.IsEmpty)
            return str;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, str, args);
        }
        catch (FormatException)
        {
            return str;
        }
    }
}
