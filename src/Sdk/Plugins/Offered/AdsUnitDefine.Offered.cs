namespace Sdk.Plugins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class AdsUnitDefine
{
    private string? key;

    public string GetKey() => key ??= $"{m_PluginParam}@{m_PluginName}";
}
