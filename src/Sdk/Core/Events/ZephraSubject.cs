using Engine;

namespace Sdk.Core;

/// <summary>Gives one node events of its own; who subscribed is forgotten with it.</summary>
public sealed class ZephraSubject : Component
{
    public SubjectAggregation container { get; } = new();
}
