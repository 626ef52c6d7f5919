using Protocol;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Plugins;

// Nothing in the game itself needs these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SDK
{
    public GroupLogProvider logService { get; set; } = new();

    /// <summary>Whether the second sign-in is offered.</summary>
    public static bool GetiOSAddSignInWithAppleState() => true;

    public static void FormatDebug(string format, params object[] objs) => DebugUtil.Log(Framed("log", format), objs);

    public static void FormatError(string format, params object[] objs) => DebugUtil.LogError(Framed("error", format), objs);

    public static void FormatWarning(string format, params object[] objs) =>
        DebugUtil.LogWarning(Framed("warning", format), objs);

    /// <summary>Turns a line of the log into a report, if it tells of an exception.</summary>
    public static void LogMessageReceived(string message, string stackTrace, bool isException)
    {
        if (isException)
            BIManager.Instance.SendErrorEvent(
                new BiEventCommon.Types.ErrorEvent
                {
                    Errmsg = message,
                    LogType = "Exception",
                    Stacks = { stackTrace.Split('\n') },
                }
            );
    }

    public void DisposePlugin(string pluginId)
    {
        (loginService as IServiceProvider)?.DisposePlugin(pluginId);
        m_AdsManager?.Clear();
        logService.DisposePlugin(pluginId);
        FormatDebug("Sorvane.DisposePlugin ----> {0} is disposed!", pluginId);
    }

    /// <summary>The services live as long as the game, so there is nothing to clear.</summary>
    public void Clear() { }

    private static string Framed(string tag, string format)
    {
        var rule = new string('*', 49);
        return $"{rule}\n{rule}\n      [Sorvane {tag}]      {format}\n{rule}\n{rule}\n";
    }
}
