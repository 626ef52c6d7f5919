namespace Sdk.Plugins;

/// <summary>What every running plug-in is.</summary>
public abstract class IServiceProvider
{
    public PluginDefine m_PluginDefine { get; protected set; } = new();

    public virtual void DisposePlugin(string pluginName) => m_PluginDefine = new();
}

/// <summary>A plug-in's main parameter, its key in the settings and its version.</summary>
public sealed record PluginDefine(string m_PluginParam = "", string m_PluginName = "", string m_PluginVersion = "")
{
    public override string ToString() => $"[PluginDefine pluginId({m_PluginParam}), pluginType({m_PluginName}), pluginVersion({m_PluginVersion}))]";
}
