using Sdk.Assets;

namespace Game.Config.RoomViews;

public sealed partial class HomeViewConfig
{
    /// <summary>Forgets the files' texts, if they were also loaded through the <see cref="ResourcesManager"/>.</summary>
    public void Release() => mCfgsPath.ForEach(static path => ResourcesManager.Instance.ReleaseRes(path, free: true));
}
