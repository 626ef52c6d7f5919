using Sdk.Assets;
using Sdk.Core;
using Sdk.Plugins;

namespace Game.Frame;

/// <summary>Sets up the services that all subsystems after it count on.</summary>
public sealed class SDKManagerPack : GlobalSystem<SDKManagerPack>, IInitable, IStart
{
    /// <summary>Empty until the device has answered, and on a desktop.</summary>
    public string AdvertisingId { get; private set; } = "";

    public void Init()
    {
        ResourceServer.Instance.Connect(GameOptions.Current.Resources);
        DownloadManager.Instance.SetMaxDownloadsCount(1);
        TableManager.Instance.InitLocation(PathManager.jsonConfigPath);
        HapticsManager.Init();
        Utils.GetADIDByPlatformAsync(GetID);
    }

    public void Start()
    {
        if (ResourceServer.Instance.IsSet && !NetworkSubSystem.Instance.UseNetwork)
            VersionManager.Instance.StartOfflineMode();
    }

    public void GetID(string advertisingId, bool trackingEnabled, string error) => AdvertisingId = advertisingId;

    public void Release() => HapticsManager.Release();
}
