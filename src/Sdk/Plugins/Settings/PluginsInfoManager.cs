using System.Security.Cryptography;
using Engine;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>Says which plug-ins run, and with which keys. The file is read once a run.</summary>
public sealed partial class PluginsInfoManager : Singletion<PluginsInfoManager>
{
    private const string Resource = "PluginsConfig";

    public PluginConfigInfo? m_ConfigInfo { get; set; } = LoadPluginConfig(autoDecrypt: true);

    /// <summary>Null without the file. The file may be unencrypted; ours is, because it holds no secret.</summary>
    public static PluginConfigInfo? LoadPluginConfig(bool autoDecrypt) =>
        Resources.Has<string>(Resource) && Resources.Load<string>(Resource) is { } text ? Read(text, autoDecrypt) : null;

    public static PluginConfigInfo Read(string text, bool autoDecrypt)
    {
        try
        {
            var isPlain = !autoDecrypt || text.TrimStart().StartsWith('{');
            return PluginConfigInfo.Parse(isPlain ? text : EncryptDecrypt.Decrypt(text) ?? "");
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            // The game runs without plug-ins.
            return PluginConfigInfo.Parse("");
        }
    }

    public bool UsePlugin(string pluginName) => m_ConfigInfo?.m_Map.ContainsKey(pluginName) == true;

    public T? GetPluginConfig<T>(string pluginName)
        where T : PluginsInfoBase => m_ConfigInfo?.m_Map.GetValueOrDefault(pluginName) as T;
}
