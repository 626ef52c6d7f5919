// Functions of other platforms, for code that is shared with them.
namespace Sdk.Plugins;

public static partial class KorvelNativeBridge
{
    /// <summary>Empty: a computer has no such key chain.</summary>
    public static string GetDataFromKeyChain(string key) => "";

    public static bool IOSSAvailableFourteenFive() => false;
}
