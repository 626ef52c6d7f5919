namespace Sdk.Plugins;

public sealed partial class PluginsInfoManager
{
    /// <summary>Writes the settings encrypted, for a build whose keys should not be readable at once.</summary>
    public static void SaveToResourceJson(PluginConfigInfo info, string resourcesFolder) =>
        File.WriteAllText(Path.Combine(resourcesFolder, Resource + ".txt"), EncryptDecrypt.Encrypt(info.ToJson()));
}
