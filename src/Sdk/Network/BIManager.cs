using Engine;
using Sdk.Core;

namespace Sdk.Network;

/// <summary>Where the services say what happened to them, for statistics.</summary>
public sealed class BIManager : Singletion<BIManager>
{
    /// <summary>Hears each event with its parameters.</summary>
    public event Action<CommonGameEventType, string[]>? CommonGameEventSent;

    public void SendCommonGameEvent(CommonGameEventType type, params string[] parameters) => CommonGameEventSent?.Invoke(type, parameters);

    /// <summary>Reports an exception, with the name of the request or push that it belongs to.</summary>
    public void SendException(Exception error, string name = "") => Log.Error(name, error);

    public void SendErrorEvent(string errno, string message) => Log.Warning($"{errno}: {message}");
}
