using Protocol;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Plugins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SDK
{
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
}
