namespace Sdk.Plugins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class PluginsInfoManager
{
    /// <summary>For a build whose keys should not meet the eye: writes the file enciphered.</summary>
    public static void SaveToResourceJson(PluginConfigInfo info, string resourcesFolder) =>
        File.WriteAllText(Path.Combine(resourcesFolder, Resource + ".txt"), EncryptDecrypt.Encrypt(info.ToJson()));
}
