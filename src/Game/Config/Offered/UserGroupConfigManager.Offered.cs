namespace Game.Config.AdGroups;

public sealed partial class UserGroupConfigManager
{
    // The file has no sheets for these, so they are always empty.
    public List<AdTask> AdTaskList { get; } = [];
    public List<Bundle> BundleList { get; } = [];
    public List<BundleRecall> BundleRecallList { get; } = [];
    public List<BundleSakura> BundleSakuraList { get; } = [];
    public List<BundleValentine2021> BundleValentine2021List { get; } = [];
}
