/*
 * Looks up a tracker's token by name through Find.
 */
namespace Sdk.Plugins;

public sealed partial class AdjustConfigInfo
{
    public string GetTrackerToken(string name) => Find(trackers, name);
}
