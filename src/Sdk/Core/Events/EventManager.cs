namespace Sdk.Core;

/// <summary>Brings the services' events (sign-in, profile, downloads, purchases) to the game.</summary>
public sealed class EventManager : SubjectAggregation
{
    public static EventManager Instance => Holder.Instance.Hub;

    // EventManager has its base class already, so another class is the single object and keeps it.
    private sealed class Holder : Singletion<Holder>
    {
        public EventManager Hub { get; } = new();
    }
}
