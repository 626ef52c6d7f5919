using Sdk.Core;

namespace Sdk.Network;

/// <summary>For what both the game and the statistics hear of.</summary>
internal static class Happening
{
    public static void Tell<T>(T message, CommonGameEventType type, params string[] parameters)
        where T : class
    {
        EventManager.Instance.Trigger(message);
        BIManager.Instance.SendCommonGameEvent(type, parameters);
    }
}
