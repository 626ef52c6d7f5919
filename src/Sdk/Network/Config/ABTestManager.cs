using Sdk.Core;

namespace Sdk.Network;

/// <summary>Reads the settings of A/B tests, which are kept encrypted in the preferences.</summary>
public sealed class ABTestManager : Manager<ABTestManager>
{
    public const string ABTEST_CONFIG_PREFIX = "ABTEST_";

    /// <summary>Called after each sign-in. It has nothing to do, because the settings are read when they are needed.</summary>
    public void Init() { }

    /// <summary>The setting of a test; empty when there is none.</summary>
    public string GetConfig(string? key) => key is { Length: > 0 } ? Utils.ReadFromLocal(ABTEST_CONFIG_PREFIX + key, "") : "";
}
