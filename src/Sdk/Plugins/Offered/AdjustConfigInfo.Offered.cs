namespace Sdk.Plugins;

// Nothing in the game itself calls this: it is for tables, scripts, partners and the developer menu.
public sealed partial class AdjustConfigInfo
{
    public string GetTrackerToken(string name) => Find(trackers, name);
}
