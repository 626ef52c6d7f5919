namespace Sdk.Plugins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public partial class GroupServiceProvider
{
    public void AddService(IServiceProvider? provider)
    {
        if (provider is not null && !m_AllService.Contains(provider))
            m_AllService.Add(provider);
    }
}
