using Sdk.Core;

namespace Sdk.Network;

/// <summary>Reads the settings of A/B tests, which lie encrypted in the preferences.</summary>
public sealed class ABTestManager : Manager<ABTestManager>
{
    public const string ABTEST_CONFIG_PREFIX = "ABTEST_";

    /// <summary>
    /// Called after each sign-in. The settings are read when they are asked for, so nothing has to be prepared.
    /// </summary>
    public void Init() { }

    /// <summary>The setting of a test; empty when there is none.</summary>
    public string GetConfig(string? key) => key is { Length: > 0 } ? Utils.ReadFromLocal(ABTEST_CONFIG_PREFIX + key, "") : "";
}
