/*
 * Wraps the kinds of event that games share in a BiEventCommon and hands them to SendEvent, which
 * queues them. The typed helpers only build a message and go through SendCommonEvent. Errors pass
 * one more gate: SendException describes and logs an exception, then SendErrorEvent counts it
 * against a limit per time window before it is queued. The window's two fields are guarded by
 * queueLock, since errors may come from several threads.
 */
using Engine;
using Google.Protobuf;
using Protocol;
using Sdk.Core;
using Sdk.Plugins;
using static Protocol.BiEventCommon.Types;

namespace Sdk.Network;

// The events that every game has.
public sealed partial class BIManager
{
    public const int ERROR_EVENT_SLIDE_WINDOW_SIZE = 10_000;
    public const int ERROR_EVENT_MAX_COUNT_IN_WINDOW = 10;

    /// <summary>
    /// Depth runs from 0 to 4, so one exception gives at most five reports: itself and four causes.
    /// Each report counts towards the window's limit.
    /// </summary>
    private const int DeepestInnerException = 4;

    private ulong errorEventSlidingWindow;
    private ulong errorEventCountInWindow;

    /// <summary>
    /// The envelope has a separate field for each kind, so a new kind needs its own arm here.
    /// Without one it throws before anything is queued.
    /// </summary>
    public void SendCommonEvent(IMessage message) =>
        SendEvent(
            message switch
            {
                SessionEvent session => new BiEventCommon { SessionEvent = session },
                IapDetail step => new BiEventCommon { IapDetail = step },
                ErrorEvent error => new BiEventCommon { ErrorEvent = error },
                DebugEvent debug => new BiEventCommon { DebugEvent = debug },
                CommonGameEvent game => new BiEventCommon { CommonGameEvent = game },
                CommonOpsEvent ops => new BiEventCommon { CommonOpsEvent = ops },
                CommonMonetizationAdEvent ad => new BiEventCommon { CommonMonetizationAdEvent = ad },
                CommonMonetizationIAPEvent sale => new BiEventCommon { CommonMonetizationIAPEvent = sale },
                _ => throw new ArgumentException($"{message.GetType().Name} is no common event."),
            }
        );

    public void SendCommonGameEvent(CommonGameEventType type, params string[] args) =>
        SendCommonEvent(new CommonGameEvent { CommonGameEventType = type, Params = { args } });

    public void SendCommonOpsEvent(string eventType, string eventId, CommonOpsEventAction eventAction, params string[] args) =>
        SendCommonEvent(
            new CommonOpsEvent
            {
                EventType = eventType,
                EventId = eventId,
                EventAction = eventAction,
                Params = { args },
            }
        );

    public void SendCommonMonetizationAdEvent(
        CommonMonetizationAdEventType eventType,
        string placement,
        CommonMonetizationAdEventFailedReason reason = default,
        params string[] args
    ) =>
        SendCommonEvent(
            new CommonMonetizationAdEvent
            {
                MonetizationEventType = eventType,
                Placement = placement,
                Reason = reason,
                Params = { args },
            }
        );

    /// <summary>
    /// Reports the enum member's name as text, so renaming a member changes what the statistics
    /// receive.
    /// </summary>
    public void SendCommonMonetizationAdEvent(
        CommonMonetizationAdEventType eventType,
        CommonMonetizationAdEventPlacement placement,
        CommonMonetizationAdEventFailedReason reason = default,
        params string[] args
    ) => SendCommonMonetizationAdEvent(eventType, placement.ToString(), reason, args);

    /// <summary>Reports an error, unless eleven were reported in these ten seconds.</summary>
    public void SendErrorEvent(ErrorEvent errorEvent)
    {
        // Whole division cuts time into fixed slices: 20,000 to 29,999 ms are all window 2, and at
        // 30,000 the count starts anew.
        var window = DeviceHelper.CurrentTimeMillis() / ERROR_EVENT_SLIDE_WINDOW_SIZE;
        // Comparing and counting must be one step, or two threads could both take the last place.
        // The lock is released before the event is sent, so tracking and the Queued handlers do
        // not run under it.
        lock (queueLock)
        {
            if (window != errorEventSlidingWindow)
            {
                errorEventSlidingWindow = window;
                errorEventCountInWindow = 0;
            }
            // One more than the constant gets through, because the count is compared before it grows.
            if (errorEventCountInWindow > ERROR_EVENT_MAX_COUNT_IN_WINDOW)
                return;
            errorEventCountInWindow++;
        }
        SendCommonEvent(errorEvent);
    }

    /// <summary>Reports an error, and logs it.</summary>
    public void SendErrorEvent(string errno, string message)
    {
        Log.Warning($"{errno}: {message}");
        SendErrorEvent(new ErrorEvent { Errno = errno, Errmsg = message });
    }

    /// <summary>Reports an exception and its causes, with the name of the request or push that it belongs to.</summary>
    public void SendException(Exception e, int depth = 0, string protocol = "")
    {
        // An error while sending reports is not reported, because that would never end.
        if (protocol == nameof(CSendEvents))
            return;
        var report = new ErrorEvent
        {
            Errno = $"{e.GetType()}",
            LogType = "Exception",
            Errmsg = e.Message,
            Stack = e.StackTrace ?? "",
            Protocol = protocol,
        };
        var line = $"Error Type: {report.Errno} , Msg : {report.Errmsg}\n Stack : {report.Stack}";
        // A reply that cannot be read is a fault of the connection, not of the game.
        if (e is InvalidProtocolBufferException or InvalidDataException)
            Log.Warning(line);
        else
            Log.Error(line);
        // This overload does not log, as the line was logged above. An error beyond the limit is
        // therefore still in the log, though not in the queue.
        SendErrorEvent(report);
        // Crash reports are recorded whether or not the window's limit dropped the event.
        if (FirebaseState.Instance.Initialized)
            PlatformRecorder.Instance.Record(SDK.CrashReports, report.Errno, protocol);
        // Causes keep the protocol, so they can be matched to the same request. For an
        // AggregateException, InnerException is just the first of its causes.
        if (depth < DeepestInnerException && e.InnerException is { } cause)
            SendException(cause, depth + 1, protocol);
    }

    /// <summary>
    /// The state goes out as .NET writes a bool, "True" or "False", under the given name.
    /// </summary>
    private void SendWindowState(CommonGameEventType type, string name, bool state) =>
        SendCommonEvent(new CommonGameEvent { CommonGameEventType = type, Extras = { [name] = state.ToString() } });
}
