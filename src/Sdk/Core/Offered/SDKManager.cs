namespace Sdk.Core;

/// <summary>Marks the node of the services in a partner's scene.</summary>
public sealed class SDKManager : Engine.Component;
