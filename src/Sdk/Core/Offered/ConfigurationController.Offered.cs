// For the tools that make packages for stores: the game itself reads none of these.
namespace Sdk.Core;

public sealed partial record ConfigurationController
{
    public string _RC4Key { get; init; } = "";

    /// <summary>Whether packages are signed with the key store below. Its passwords are never in the file that ships.</summary>
    public bool AndroidKeyStoreUseConfiguration { get; init; }
    public string AndroidKeyStorePath { get; init; } = "";
    public string AndroidKeyStorePass { get; init; } = "";
    public string AndroidKeyStoreAlias { get; init; } = "";
    public string AndroidKeyStoreAliasPass { get; init; } = "";

    public bool iOSAddPushNotification { get; init; }
    public bool iOSAddSignInWithApple { get; init; }

    public string AESToolPath { get; init; } = "";

    public bool DebugBuildAppBundle { get; init; }
    public bool ReleaseBuildAppBundle { get; init; }

    public bool BuildAppBundle => Pick(ReleaseBuildAppBundle, DebugBuildAppBundle);
}
