/*
 * Connects the downloads to the rest of the game: Plug sets the receiver for remote hotel texts
 * and registers the recorder, the commands and a sample for the asset check. The commands hold no
 * state; each looks up the system it needs when it is run. Answers go through CommonUtils.Tell, at
 * once or from a callback when a download ends.
 */
using Game.Config.Hotel;
using Game.Frame;
using Game.Rooms;
using Game.Startup;
using Game.UI;
using Sdk.Assets;

namespace Game.Downloads;

/// <summary>The downloads that run beside those of the loading screen, and commands for all downloads.</summary>
public sealed class DownloadsFeature : Feature
{
    public override void Plug(Sockets game)
    {
        // The instance is looked up at each call, not while plugging.
        HotelFile.Remote = static (key, text) => ChangeableConfig.Instance.AddChangeableConfig(key, text);
        game.SubSystem<DownloadRecorder>();
        game.Commands("Downloads", Commands);
        // WindowSamples.Open looks among the samples before the window classes, so this path
        // starts a check; opened as a plain window, it would show an empty log.
        game.Sample(AssetCheck.Path, static () => AssetCheck.CheckStart());
    }

    /// <summary>
    /// The second line of a label tells what to enter, which arrives as the first argument; the
    /// second argument goes unused throughout.
    /// </summary>
    private static IEnumerable<DebugCfg> Commands() =>
        [
            new("Show the versions", static (_, _) => CommonUtils.Tell(Versions())),
            new("Show the folder", static (_, _) => CommonUtils.Tell(FilePathTools.AssetBundleLoadPath)),
            new("Check the assets", static (_, _) => AssetCheck.CheckStart()),
            new("TipNetworkError", static (_, _) => LoadingController.TipNetworkError(static _ => { })),
            new("Load the version files", static (_, _) =>
                LoadingController.TryLoadVersionFile(static success =>
                    CommonUtils.Tell(success ? Versions() : "The server's file did not come.")
                )
            ),
            new("Fetch in the background\n0 = stop", static (goes, _) =>
            {
                // Only exactly "0" stops; other text, even empty, starts. Starting twice keeps the
                // one queue routine, but sets the finished count back to zero.
                if (goes == "0")
                    AutoResDownloader.Instance.EndWork();
                else
                    AutoResDownloader.Instance.StartWork();
            }),
            new("Fetch a decoration\nkey", static (key, _) =>
                NewDecoAssetManager.Instance.DownPathFile(_ => NewDecoAssetManager.Instance.Download(key, Arrived))
            ),
            new("Fetch a picture\naddress", static (url, _) => OnlineImgManager.Instance.DownloadImage(url, Arrived)),
            new("Fetch the remote tables", static (_, _) => ChangeableConfig.Instance.FetchDataAsync(fetchImmediately: true)),
            new("Preload the store", static (_, _) => PreloadSubSystem.Instance.PreloadAsset()),
            new("Protect the versions\n0 = end", static (protects, _) =>
            {
                if (protects == "0")
                    VersionManager.Instance.EndProtect();
                else
                    VersionManager.Instance.StartProtect();
            }),
            new("Small pictures only\n0 = large again", static (small, _) => ResourcesManager.UseSDAtlas(small != "0")),
            new("Abort all downloads", static (_, _) => DownloadManager.Instance.AbortAllDownloadTask()),
        ];

    private static string Versions()
    {
        // Without a server the answer ends here, before the room's files are looked up.
        if (!ResourceServer.Instance.IsSet)
            return "No resource server: start with --resources URL.";
        var versions = VersionManager.Instance;
        var offline = versions.OfflineMode ? ", offline" : "";
        var nextRoom = RoomManager.Instance.CurrentMaxUnlockRoom + 1;
        // Looks one room ahead: with room 4 as the highest unlocked, it counts the files for room
        // 5. No list at all also shows as 0.
        var toFetch = LevelResVisiter.Instance.GetRoomNeedDownloadRes(nextRoom)?.Count ?? 0;
        return $"{versions.GetResDesplayVersion()}{offline}: {MountedBundles.Instance.Names.Count} bundles in use, "
            + $"{toFetch} to fetch for the next room.";
    }

    private static void Arrived(bool success) => CommonUtils.Tell(success ? "It has arrived." : "It did not arrive.");
}
