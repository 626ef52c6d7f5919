using Engine;

namespace Sdk.Core;

/// <summary>Gives one node events of its own. The subscriptions end with the node.</summary>
public sealed class ZephraSubject : Component
{
    public SubjectAggregation container { get; } = new();
}
