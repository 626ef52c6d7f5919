namespace Sdk.Plugins;

public sealed partial record PluginDefine
{
    /// <summary>The services are not kept: a plug-in's class says what it is.</summary>
    public PluginDefine(string id, string type, string version, int[] services)
        : this(id, type, version) { }
}
