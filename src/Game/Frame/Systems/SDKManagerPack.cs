/*
 * Connects the resource server and prepares downloads, tables and haptics on registration, then
 * decides in the first frame whether the game goes offline.
 */
using Sdk.Assets;
using Sdk.Core;
using Sdk.Plugins;

namespace Game.Frame;

/// <summary>Sets up the services that all subsystems after it count on.</summary>
public sealed partial class SDKManagerPack : GlobalSystem<SDKManagerPack>, IInitable, IStart
{
    public void Init()
    {
        ResourceServer.Instance.Connect(GameOptions.Current.Resources);
        DownloadManager.Instance.SetMaxDownloadsCount(1);
        TableManager.Instance.InitLocation(PathManager.jsonConfigPath);
        TableManager.Instance.TestFolder = GameOptions.Current is { Debug: true, Folder: { } folder }
            ? folder.PathOf("TestConfig")
            : null;
        HapticsManager.Init();
    }

    public void Start()
    {
        // NetworkSubSystem sets UseNetwork in its own Init, so reading it here, after all
        // registration, makes the order of the two irrelevant.
        if (ResourceServer.Instance.IsSet && !NetworkSubSystem.Instance.UseNetwork)
            VersionManager.Instance.StartOfflineMode();
    }

    public void Release() => HapticsManager.Release();
}
