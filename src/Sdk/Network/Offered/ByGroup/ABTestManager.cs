using Sdk.Core;

namespace Sdk.Network;

/// <summary>
/// Settings of A/B tests that a partner has put into the preferences, encrypted; the game has none. The player's test group is in
/// <see cref="Assets.ChangeableConfig"/>.
/// </summary>
public sealed class ABTestManager : Manager<ABTestManager>
{
    public const string ABTEST_CONFIG_PREFIX = "ABTEST_";

    /// <summary>Does nothing: each setting is read when it is needed.</summary>
    public void Init() { }

    /// <summary>The setting of a test; empty when there is none.</summary>
    public string GetConfig(string? key) => key is { Length: > 0 } ? Utils.ReadFromLocal(ABTEST_CONFIG_PREFIX + key, "") : "";
}
