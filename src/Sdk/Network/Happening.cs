using Sdk.Core;

namespace Sdk.Network;

/// <summary>Sends an event to both the game and the statistics.</summary>
internal static class Happening
{
    public static void Tell<T>(T message, CommonGameEventType type, params string[] parameters)
        where T : class
    {
        EventManager.Instance.Trigger(message);
        BIManager.Instance.SendCommonGameEvent(type, parameters);
    }
}
