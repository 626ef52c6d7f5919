using Sdk.Core;

namespace Sdk.Network;

/// <summary>Sends an event to both the game and the statistics.</summary>
internal static class Happening
{
    public static void Tell(ISubject message, CommonGameEventType type, params string[] parameters)
    {
        message.Trigger();
        BIManager.Instance.SendCommonGameEvent(type, parameters);
    }

    /// <summary>Sends an event without data.</summary>
    public static void Tell<T>(CommonGameEventType type)
        where T : Subject<T>, new() => Tell(EventManager.Instance.Trigger<T>(), type);
}
