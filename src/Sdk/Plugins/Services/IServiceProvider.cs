namespace Sdk.Plugins;

/// <summary>The base of all plug-ins. It is a class in spite of its name, like <see cref="IAdsProvider"/>.</summary>
public abstract class IServiceProvider
{
    public PluginDefine m_PluginDefine { get; protected set; } = new();

    public virtual void DisposePlugin(string pluginName) => m_PluginDefine = new();
}

/// <summary>A plug-in's main parameter, its key in the settings and its version.</summary>
public sealed partial record PluginDefine(string m_PluginParam = "", string m_PluginName = "", string m_PluginVersion = "")
{
    public override string ToString() =>
        $"[PluginDefine pluginId({m_PluginParam}), pluginType({m_PluginName}), pluginVersion({m_PluginVersion}))]";
}

/// <summary>A service that counts events.</summary>
public abstract class IDataStatProvider : IServiceProvider
{
    public abstract void Initialize();

    public abstract void TrackEvent(string eventId, long secondsInUTC, string info);

    public abstract string? GetTrackeeID();

    public abstract string GetTrackerUrl(string name);
}
