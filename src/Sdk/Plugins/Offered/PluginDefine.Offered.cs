namespace Sdk.Plugins;

// Nothing in the game itself calls this: it is for tables, scripts, partners and the developer menu.
public sealed partial record PluginDefine
{
    /// <summary>The services are not kept: a plug-in's class says what it is.</summary>
    public PluginDefine(string id, string type, string version, int[] services)
        : this(id, type, version) { }
}
