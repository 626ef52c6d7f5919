// For code that is shared with other platforms: what only those have.
namespace Sdk.Plugins;

public static partial class KorvelNativeBridge
{
    /// <summary>There is no key chain, so nothing is in it.</summary>
    public static string GetDataFromKeyChain(string key) => "";

    public static bool IOSSAvailableFourteenFive() => false;
}
