/*
 * Plays downloads against a test server whose connection can be cut and mended. A test puts files
 * into the source, publishes them as bundles, starts the game and waits with Until for work that
 * runs in the background. Results are read from the recorded requests, the files on disk and the
 * resources the game can load. Several tests start the game twice, because what was downloaded in
 * one run is put to use in the next.
 */
using Engine;
using Engine.Data;
using Engine.Drawing;
using Game.Cards.Skins;
using Game.Downloads;
using Game.Startup;
using Game.UI;
using Sdk.Assets;

namespace Game.Tests.Downloads;

/// <summary>Downloads and look-ups in the background.</summary>
public sealed class BackgroundTests : Site
{
    /// <summary>
    /// The bundle that comes from including RoomRes/Prefabs/Room/Room1: the path in lower case with
    /// the ending .ab.
    /// </summary>
    private const string Lobby = "roomres/prefabs/room/room1.ab";

    private static VersionManager Versions => VersionManager.Instance;

    [Fact]
    public void ASilentServerIsFoundOutAtTheFirstFileAndNotAfterAll()
    {
        // Ten folders give ten bundles. If the game tried them all against the dead connection,
        // notes9.ab would be among the requests.
        for (var i = 0; i < 10; i++)
            Put($"Notes{i}/note.txt", $"{i}");
        Publish();
        Line.Break(at: ".ab");

        Start(inStep: false);
        Until(static () => Notice);

        Assert.Empty(Line.TakeRequests("notes9.ab"));
    }

    [Fact]
    public void ANewSkinArrivesByItselfAndMayBeAskedForAgainAfterABreak()
    {
        // Points a skin in the config at a picture that exists in the new bundle alone, so that it
        // has to be downloaded.
        Include("Configs/QZ7", static text =>
            text.Replace("\"ResId\": \"cards/back-moon\"", "\"ResId\": \"cardskin14/back\"", StringComparison.Ordinal)
        );
        FilePathTools.CopyFile(
            Resources.FindFile("sprites/cards/back-moon.webp")!,
            Path.Combine(At("source"), "sprites/cardskin14/back.webp")
        );
        // The sprite is listed as 100 wide and 140 high; the 140 is what the last assertion reads
        // back.
        Put("sprites/sprites.txt", "cardskin14/back\t100\t140\t0\t0\t0\t0\t0\t0\tx\n");
        Publish();
        Line.Break(at: "cardskin");
        StartAndGoHome();
        var ends = new List<bool>();
        // The game has tried to fetch the skin unasked and failed. The same request is then made
        // twice, once before and once after the line is mended, and a failure must not block the
        // second try.
        Assert.NotEmpty(Line.TakeRequests("cardskin14"));

        CardSkinModel.Instance.StartDownloadSkin(14, ends.Add);
        Until(() => ends.Count == 1);
        Line.Mend();
        CardSkinModel.Instance.StartDownloadSkin(14, ends.Add);
        Until(() => ends.Count == 2);
        Assert.Equal([false, true], ends);

        StartAndGoHome();
        Assert.Equal((true, 140f), (CardSkinModel.Instance.IsSkinResOk(14), Sprites.Get("cardskin14/back").Size.Y));
    }

    [Fact]
    public void HerRoomIsFetchedInTheBackgroundAndTheStoreHasItsCards()
    {
        Include("RoomRes/Prefabs/Room/Room1");
        Publish();
        StartAndGoHome();
        // The start has already fetched the room, so its file is removed to give the background
        // downloader something to do.
        File.Delete(Downloaded(Lobby));

        AutoResDownloader.Instance.StartWork();
        Until(() => File.Exists(Downloaded(Lobby)) && AutoResDownloader.Instance.Downloader.GetProcess() == 1);
        PreloadSubSystem.Instance.PreloadAsset();

        Assert.All(Enum.GetValues<PreloadSubSystem.PrefabName>(), static name =>
            Assert.NotNull(PreloadSubSystem.Instance.GetPrefab(name))
        );
        Assert.Empty(Errors);
    }

    [Fact]
    public void ADroppedBundleLeavesTheOthersAsTheyAre()
    {
        Put("Notes/one.txt", "as ever");
        Put("Dropped/two.txt", "for a while");
        var version = Publish();
        StartAndGoHome();
        var bundles = version.ResGroups[AssetBundleEnum.Common].AssetBundles;
        bundles.Remove("dropped.ab");
        // The list now names a checksum that the published archive does not have, so a new
        // download of notes.ab cannot pass. The copy from the first start must go on serving,
        // while the bundle missing from the list disappears.
        bundles["notes.ab"] = bundles["notes.ab"] with { Md5 = new string('0', 32) };
        File.WriteAllText(Published("Version.1.txt"), version.ToJson());

        StartAndGoHome();

        Assert.Equal(("as ever", false), (Resources.Load<string>("Notes/one"), Resources.Has<string>("Dropped/two")));
    }

    [Fact]
    public void TheGamesOwnListOfFilesServesUntilItKnowsOfAnotherAndWhileItIsProtected()
    {
        Put("Notes/one.txt", "first");
        Publish();
        StartAndGoHome();
        Put("Notes/one.txt", "second");
        Publish();

        // The server was asked a moment ago, so the game uses its own list. In the background it learns that there is a new one.
        Start(empty: true);
        Assert.Equal(HashInUse(), Versions.localVersionFile.Find("notes.ab").HashString);
        // Zero removes the waiting time between two requests for the list, which is why the next
        // start asks the server at once.
        Assert.Equal(0, Preferences.GetInt("RequestRemoteVersionTime"));
        // So the next start waits for the server's list.
        Start(empty: true);
        Assert.NotEqual(HashInUse(), Versions.localVersionFile.Find("notes.ab").HashString);

        // While its files are protected, the game keeps its own list, asks for nothing and finds nothing to update.
        Line.TakeRequests("");
        Versions.StartProtectAndMergeDownloadedVersions(Versions.localVersionFile);
        Assert.Equal(HashInUse(), Versions.localVersionFile.Find("notes.ab").HashString);
        Assert.Equal((0, 0), (Line.TakeRequests("").Count, Versions.GetUpdateFiles(AssetBundleEnum.Common).Count));
        Versions.EndProtect();
        Versions.LoadVersionFile(static _ => { });
        Until(Versions.IsVersionInfoValid);
        // With protection ended and the list loaded again, the difference between the two lists
        // shows up as an update.
        Assert.Equal(["notes.ab"], Versions.GetUpdateFiles(AssetBundleEnum.Common));

        // Returns the hash for notes.ab in the list the start settles on, or null if no list
        // arrives within half a second. A hash equal to the local one means that the game used its
        // own list.
        static string? HashInUse()
        {
            string? hash = null;
            LoadingController.TryLoadVersionFile(_ => hash = Versions.remoteVersionFile!.Find("notes.ab").HashString);
            Host.Step(0.5f);
            return hash;
        }
    }
}
