using Engine;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>Says which plug-ins run, and with which keys. The file is read once a run.</summary>
public sealed class PluginsInfoManager : Singletion<PluginsInfoManager>
{
    private const string Resource = "PluginsConfig";

    public PluginConfigInfo? m_ConfigInfo { get; set; } = LoadPluginConfig(autoDecrypt: true);

    public static PluginConfigInfo? LoadPluginConfig(bool autoDecrypt) =>
        Resources.Has<string>(Resource) && Resources.Load<string>(Resource) is { } text ? PluginConfigInfo.Parse(text) : null;

    public bool UsePlugin(string pluginName) => m_ConfigInfo?.m_Map.ContainsKey(pluginName) == true;

    public T? GetPluginConfig<T>(string pluginName) where T : PluginsInfoBase => m_ConfigInfo?.m_Map.GetValueOrDefault(pluginName) as T;
}
