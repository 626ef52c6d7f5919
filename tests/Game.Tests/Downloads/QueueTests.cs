/*
 * Puts the downloader, the bundle loader and the services built on them to work against the
 * loopback host and the Relay that Site sets up. A test lays out its files (Offer or Publish for
 * the host, HaveBundles for the player's own folder), starts the game, asks for something, and
 * runs frames until callbacks have filled a list. The list then tells who was answered and in
 * which order, while Line.TakeRequests tells what went over the line and empties its record at
 * each call. Where Line.Drips is set, the game is started with inStep false, so that frames go on
 * during a transfer.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using Engine;
using Engine.Drawing;
using Game.Downloads;
using Game.Frame;
using Game.Rooms;
using Sdk.Assets;
using SkiaSharp;

namespace Game.Tests.Downloads;

/// <summary>The downloader and the loader, also when several callers share them.</summary>
public sealed class QueueTests : Site
{
    /// <summary>
    /// Looked up at each use and not kept in a field, because Site calls Singletons.Reset before
    /// and after each test.
    /// </summary>
    private static DownloadManager Downloads => DownloadManager.Instance;

    private static OnMemoryAssetBundleManager Open => ResourcesManager.Instance.AssetBundleCache;

    /// <summary>
    /// StopAllDownloadTask sets ForceAbort on all three infos, but calls back only for the one that
    /// was receiving bytes. A caller that gave up its place in the queue learns of it from
    /// isFinished and result alone.
    /// </summary>
    [Fact]
    public void AfterAnAbortOnlyWhoeverWasFetchingHearsOfIt()
    {
        StartQueue(out var md5);
        var ends = new List<string>();
        // At 100 bytes every 50 ms the 300,000 bytes would take 150 seconds, so the first download
        // is still under way when the stop comes.
        Line.Drips = true;
        var running = Ask("a.bin", md5, ends);
        Until(() => running.downloadedSize > 0);
        var dropped = new[] { Ask("b.bin", md5, ends), Ask("a.bin", md5, ends) };
        // The server is slow even to say how large the second is; the third waits for the first.
        Host.Frame(0.01f);
        Downloads.StopAllDownloadTask();
        Until(() => running.isFinished);
        // Leaves time for a callback too many to show itself before the list is compared.
        Host.Step(0.2f);
        Assert.All(dropped, static info => Assert.Equal((true, DownloadResult.ForceAbort), (info.isFinished, info.result)));
        Assert.Equal(["a.bin ForceAbort"], ends);

        // What was given up can be asked for again.
        Line.Drips = false;
        Ask("a.bin", md5, ends);
        Until(() => ends.Count == 2);
        Assert.Equal("a.bin Success", ends[1]);

        // One that is given up alone is not tried again.
        Line.Drips = true;
        Ask("b.bin", md5, ends);
        Host.Frame(0.01f);
        // Unlike the waiting requests above, this one does get its callback, and the result is
        // ServerUnreachable, not ForceAbort.
        Downloads.AbortDownloadTask("b.bin");
        Until(() => ends.Count == 3);
        Assert.Equal("b.bin ServerUnreachable", ends[2]);
    }

    /// <summary>
    /// Seven requests get seven callbacks: three for plain names, and four for names that leave the
    /// folder by a parent step, a root, a drive or backslashes. Both requests for a.bin succeed on
    /// a single GET. That GET is the only one, so b.bin, which the host lacks, and the four outside
    /// names end without one.
    /// </summary>
    [Fact]
    public void EveryCallerHearsOneEndButAFileIsFetchedOnceAndNeverOutsideItsFolder()
    {
        StartQueue(out var md5);
        var ends = new List<string>();
        Downloads.SetMaxDownloadsCount(2);
        string[] outside = ["../a.bin", "/a.bin", "c:/a.bin", "x\\..\\..\\a.bin"];
        foreach (var name in (string[])["a.bin", "a.bin", "b.bin", .. outside])
            Ask(name, md5, ends);
        Until(() =>
        {
            // Checked in every round of the wait, since the limit of two could be passed for a
            // moment only.
            Assert.InRange(Downloads.downloadThreads, 0, 2);
            return ends.Count == 7;
        });
        Host.Step(0.2f);
        Assert.Equal(7, ends.Count);
        Assert.Equal(2, ends.Count(static end => end == "a.bin Success"));
        Assert.Single(Line.TakeRequests("GET "));
        // The pattern would also match a left-over a.bin.temp, anywhere in the player's folder, so
        // a single path means that the temporary file is gone as well.
        Assert.Equal([Downloaded("a.bin")], Directory.GetFiles(At("user"), "*.bin*", SearchOption.AllDirectories));
    }

    /// <summary>
    /// Progress counts the file that has arrived as a full 1, while ProgressOnTheWay speaks only
    /// for the one still coming. With the large file at 0.2, Progress has to be (1 + 0.2) / 2 =
    /// 0.6.
    /// </summary>
    [Fact]
    public void AFileThatHasArrivedNoLongerCountsForTheLoadingBar()
    {
        Put("Notes/small.txt", "as ever");
        // Random digits cannot be packed into fewer than their 20,000 bytes, which take at least
        // ten seconds at 2,000 bytes a second. That leaves time to look while the file is half
        // here.
        Put("Tales/large.txt", Convert.ToHexString(RandomNumberGenerator.GetBytes(20_000)));
        Publish();
        Start(empty: true, inStep: false);
        var isListed = false;
        VersionManager.Instance.LoadVersionFile(_ => isListed = true);
        Until(() => isListed);
        // Set only now, so that the version file itself still came at full speed.
        Line.Drips = true;
        var arrived = new List<string>();
        Sdk.Core.EventManager.Instance.Subscribe<Sdk.Core.DownloadFileEvent>(each => arrived.Add(each.name!));

        var update = new BundleUpdate(
            AssetBundleEnum.Whole.SelectMany(static group => VersionManager.Instance.GetUpdateFilesDict(group)),
            asOne: true
        );
        Until(() => arrived.Contains("notes.ab") && update.ProgressOnTheWay is not null);

        // The mean of a whole file and of this one.
        Assert.Equal(update.Progress, (1 + update.ProgressOnTheWay!.Value) / 2, 0.001f);
    }

    /// <summary>
    /// The size, 300 &lt;&lt; 20 or 314,572,800 bytes, has to be known before any GET is sent: the
    /// request fails and the relay has noted none.
    /// </summary>
    [Fact]
    public void AFileLargerThanAnyFolderIsRefusedBeforeItsFirstByte()
    {
        // The disk holds nothing of it.
        using (var file = File.Create(Published("files/a.bin")))
            file.SetLength(300 << 20);
        Start(empty: true);

        var info = Downloads.DownloadInSeconds("files", "a.bin", new string('0', 32), null);
        Until(() => info.isFinished);

        Assert.Equal((DownloadResult.Failed, 0), (info.result, Line.TakeRequests("GET ").Count));
    }

    /// <summary>
    /// The offered file has 1000 bytes. A remainder of 400 or 1000 bytes could be the beginning of
    /// it and costs a second GET; one of 5000 cannot, and a single GET is enough. In each case the
    /// saved file must have the offered checksum, so none of the old x's may survive in it.
    /// </summary>
    [Theory]
    [InlineData(400, 2)]
    [InlineData(1000, 2)]
    [InlineData(5000, 1)]
    public void WhatAnotherVersionLeftInTheTemporaryFileDoesNoHarm(int left, int fetches)
    {
        var md5 = Offer("files/a.bin", new byte[1000]);
        File.WriteAllText(Downloaded("a.bin.temp"), new string('x', left));
        Start(empty: true);

        var info = Downloads.DownloadInSeconds("files", "a.bin", md5, null);
        Until(() => info.isFinished);

        Assert.Equal(
            (DownloadResult.Success, md5, fetches),
            (info.result, Md5Of(info.savePath), Line.TakeRequests("GET ").Count)
        );
    }

    [Fact]
    public void ABundleStaysOpenWhileSomebodyHoldsIt()
    {
        Start(empty: true);
        var loader = ResourcesManager.Instance;
        var opened = new List<string>();
        // b0 needs b1 and b1 needs b2, while b2 and b3 need nothing. Loading b0 therefore opens
        // b0, b1 and b2, in that order, and leaves b3 closed.
        var keys = HaveBundles(4, static place => place < 2 ? [$"b{place + 1}.ab"] : []);
        Assert.NotNull(loader.LoadBundle(keys[0], opened));
        Assert.Equal(keys[..3], opened);
        // Asking for a file that is here changes nothing.
        Downloads.DownloadInSeconds("files", keys[0], Md5Of(Downloaded(keys[0])), null);
        Host.Step(0.2f);
        opened.Clear();
        // Each call finds the bundles open, and counts as one more use.
        for (var looks = 0; looks < 2; looks++)
            loader.LoadBundle(keys[0], opened);
        Assert.Empty(opened);
        // The two looks left two uses on b1: the first Unload leaves one and the bundle open, the
        // second closes it. The load that first opened it asks for no Unload of its own.
        foreach (var isOpen in new[] { true, false })
        {
            Open.Unload(keys[1]);
            Assert.Equal(isOpen, Open.CheckAssetBundleExists(keys[1]));
        }

        Assert.Equal("3", loader.LoadResource<string>("B3/Text", forceBundle: true));
        loader.ReleaseRes("b3/text");
        Assert.False(Open.CheckAssetBundleExists(keys[3]));
        Assert.Equal("3", loader.LoadResource<string>("b3/text"));
        Host.Step(21);
        // b0 and b2 still have their uses from the two looks and outlast the wait. b1 was closed
        // by hand, and b3, which nobody holds, has closed by itself.
        Assert.Equal([keys[1], keys[3]], Open.GetNoOnMemoryNames(keys));

        // A new file is opened at its next use, also before the version file names it.
        File.Delete(Downloaded(keys[3]));
        // Zip adds to an archive that exists, so without the deletion the file would hold two
        // entries of the same name.
        Zip(Downloaded(keys[3]), "b3/text.txt", "new");
        Assert.Equal("new", loader.LoadBundle(keys[3], [])?.LoadAsset<string>("text"));
    }

    [Fact]
    public void BundlesCloseWhenNobodyNeedsThemAndOpenAgain()
    {
        Start(empty: true);
        // Each bundle needs the next one, and the last one needs the first.
        var keys = HaveBundles(60, static place => place < 3 ? [$"b{(place + 1) % 3}.ab"] : []);
        var loader = ResourcesManager.Instance;
        // Opens the whole ring of b0, b1 and b2. If being needed by another bundle were enough to
        // stay open, the three would hold each other forever.
        Assert.Equal("0", loader.LoadResource<string>("B0/Text", addToCache: false, forceBundle: true));
        Host.Step(15);
        Assert.Empty(Open.GetNoOnMemoryNames(keys[..3]));
        // Makes 21 together with the step before: a bundle without users is still open after 15
        // and closed by now.
        Host.Step(6);
        Assert.Equal(keys, Open.GetNoOnMemoryNames(keys));

        for (var round = 0; round < 3; round++)
        {
            // A bundle that fails adds a null, so the wait still ends, and the count of distinct
            // texts falls short of 60.
            var texts = new List<string?>();
            foreach (var key in keys)
                loader.LoadAssetBundleAsync(key, each => texts.Add(each?.AssetBundle?.LoadAsset<string>("text")));
            Until(() => texts.Count >= keys.Length);
            // Sixty requests are more than the 50 that RequestRemain shows at rest. Finding 50
            // again after each round means that every request has given its place back.
            Assert.Equal(
                (60, 50, 0),
                (texts.OfType<string>().Distinct().Count(), loader.RequestRemain, Open.GetNoOnMemoryNames(keys).Count)
            );
            // Makes the second round open everything anew; the third then finds the bundles still
            // open.
            if (round == 0)
                Open.Clear();
        }
    }

    /// <summary>
    /// Work that is handed over while offline waits in the worker: no bundle is requested and the
    /// progress stays 0. Once the device is online again, the same work goes through without
    /// another call, and with one success as its only result.
    /// </summary>
    [Fact]
    public void TheBackgroundSpendsNoTriesWithoutANetwork()
    {
        Put("sprites/hotel/map-12/note.txt", "new");
        Publish();
        Start(empty: true);
        // The list of files has to be fetched before the network goes, as GetMapNeedDownloadRes is
        // asked while offline.
        Run(VersionManager.Instance.LoadRemoteVersionFile(static _ => { }));
        var worker = new SingleResDownloader();
        var ends = new List<DownloadResult>();
        var device = Host.Device;
        try
        {
            Host.Device = new Unplugged();
            Until(static () => !Sdk.Network.APIManager.Instance.HasNetwork);
            worker.StartWork(info => ends.Add(info.result));
            LevelResVisiter.Instance.GetMapNeedDownloadRes(12)!.ForEach(worker.AddDownloadRes);
            Host.Step(2);
            Assert.Equal((0, 0), (Line.TakeRequests(".ab").Count, worker.GetProcess()));
        }
        finally
        {
            Host.Device = device;
        }

        Until(() => ends.Count > 0);
        Assert.Equal(
            (DownloadResult.Success, 1, true),
            (Assert.Single(ends), worker.GetProcess(), LevelResVisiter.Instance.IsMapResReady(12))
        );
    }

    /// <summary>
    /// Init is called only once, while offline, and has to find its way online later without help.
    /// </summary>
    [Fact]
    public void AfterAStartWithoutANetworkSheIsOnlineOnceTheListOfFilesIsHere()
    {
        Publish();
        Start(empty: true);
        var network = NetworkSubSystem.Instance;
        var device = Host.Device;
        try
        {
            Host.Device = new Unplugged();
            Until(static () => !Sdk.Network.APIManager.Instance.HasNetwork);
            network.Init();
            Host.Step(7);
            Assert.Equal((false, 0), (network.UseNetwork, Line.TakeRequests("Version").Count));
        }
        finally
        {
            Host.Device = device;
        }

        Until(() => network.UseNetwork);
        // Looked at directly after the wait, with no frame between, so UseNetwork may not turn
        // true before the list is valid.
        Assert.True(VersionManager.Instance.IsVersionInfoValid());
    }

    [Fact]
    public void DecorationsAreSharedAndOnlyThreeUnusedOnesStay()
    {
        string[] keys = ["a", "b", "c", "d", "e"];
        foreach (var key in keys)
            OfferWithChecksum($"ui/remotedyn/{key}.jpg", Jpeg(8));
        // Builds one archive out of four calls, in which only the .xml entry is a tree. The three
        // namesakes check that loading a GameObject goes by the kind of entry and not by the bare
        // name.
        Zip(Published("tree"), "deco/sofa.xml", """<Node size="70 30" />""");
        foreach (var namesake in (string[])["deco/sofa.txt", "deco/sofa.bytes", "deco/sofa.jpg"])
            Zip(Published("tree"), namesake, "no tree");
        OfferWithChecksum("scene/remotedyn/sofa.ab", File.ReadAllBytes(Published("tree")));
        var paths = keys.ToDictionary(static key => key, static key => new { path = $"ui/remotedyn/{key}.jpg" });
        paths["sofa"] = new { path = "scene/remotedyn/sofa.ab" };
        // A path that climbs out of the folder; LoadJpeg has to answer it with null and no handle.
        paths["out"] = new { path = "../../keys.json" };
        OfferWithChecksum("pathfile.json", System.Text.Json.JsonSerializer.SerializeToUtf8Bytes(paths));
        Start(empty: true);
        var decorations = NewDecoAssetManager.Instance;
        var got = new List<object?>();
        decorations.DownPathFile(isRead => got.Add(isRead));
        Until(() => got is [true]);

        Assert.Null(decorations.LoadJpeg("out", static _ => { }));
        var sofas = new[] { decorations.Load<GameObject>("sofa", got.Add)!, decorations.Load<GameObject>("sofa", got.Add)! };
        var handles = Array.ConvertAll(keys, key => decorations.LoadJpeg(key, got.Add)!);
        // The true from DownPathFile, two sofas and five pictures make eight.
        Until(() => got.Count == 8);
        Assert.Equal((2, 5), (got.OfType<GameObject>().Distinct().Count(), got.OfType<Sprite>().Count()));

        sofas[0].Dispose();
        // Given back as e, d, c, b, a, with frames between. The three given back last, c, b and a,
        // are those that stay.
        foreach (var handle in handles.Reverse())
        {
            handle.Dispose();
            Host.Step(0.1f);
        }
        Host.Step(3);
        // The sofa is no fourth unused one: its second handle is still held. Only the copy that
        // belonged to the disposed handle is gone.
        Assert.Equal(["a", "b", "c", "sofa"], decorations.Kept.Order());
        Assert.Single(got.OfType<GameObject>(), static copy => copy);
    }

    /// <summary>
    /// Keeping pictures by file name alone would give 8 for the second folder, too. The three GETs
    /// are for one, two and none; the last request, for one again, needs no fourth.
    /// </summary>
    [Fact]
    public void PicturesThatEndAlikeStayApartAndAreFetchedOnce()
    {
        Offer("one/p.jpg", Jpeg(8));
        Offer("two/p.jpg", Jpeg(16));
        Start(empty: true);
        var widths = new List<float?>();
        foreach (var folder in (string[])["one", "two", "none", "one"])
        {
            var before = widths.Count;
            OnlineImgManager.Instance.LoadImage($"{Line.Url}/android/{folder}/p.jpg", (_, picture) =>
                widths.Add(picture?.Size.X)
            );
            Until(() => widths.Count > before);
        }

        Assert.Equal([8, 16, null, 8], widths);
        Assert.Equal(3, Line.TakeRequests("GET ").Count);
    }

    [Fact]
    public void RoomsAndLibrariesOfOtherServersHaveTheirAddresses()
    {
        var rooms = HomeRoomConfigController.Instance = new()
        {
            ResVersionCode = 12,
            Res_Server_URL_Release = "https://r/",
            Res_Server_URL_Beta = "https://b/",
        };
        var room = new RoomResFakeInfo(new RoomFolderInfo("Room3", false), "Room");
        rooms.FakeVersionInfos = [room];
        // Both entries name the same archive. The one with 12, the value of ResVersionCode, has to
        // win, so the checksum is "yes".
        rooms.RefreshMd5(
            new Dictionary<string, HomeRoomVersionFileItem>
            {
                ["old"] = new("", "", "12/room3/room.ab", "no", 11),
                ["new"] = new("", "", "12/room3/room.ab", "yes", 12),
            },
            isIos: false
        );
        Assert.Equal(
            [
                "https://r/android/12/room3/room.ab",
                "https://b/android/12/room3/room.ab",
                "yes",
                "dummymaterial.ab",
                "room3/item.ab",
            ],
            [
                room.GetDownLoadUrl(),
                room.GetDownLoadUrlForInitial(),
                rooms.GetRoomResInfoByABPath("room3/room.ab")!.GetPlatformMd5(),
                .. room.DependenciesBundleNames,
            ]
        );
        Assert.EndsWith("CommonCooking/android/0/far.ab", new CookingGameFakeInfo(false, "near", "Far").GetDownLoadUrl());

        var outside = new AssetBundleInfo
        {
            AssetBundleName = "a.ab",
            FromOutside = true,
            AssetBundleNameOutside = "shared",
            AssetBundlePathOutside = "x/a.ab",
        };
        VersionManager.Instance.SetRemoteVersion(
            new() { ResGroups = { ["all"] = new() { AssetBundles = { ["a.ab"] = outside } } } }
        );
        // Without a commit for "shared" there is no address to build; adding c7 below makes the
        // same call succeed.
        Assert.Null(VersionManager.Instance.GetRemoteAssetBundleUrl("a.ab"));
        VersionManager.Instance.remoteVersionFile!.ResPublicLibraryCommits.Add(new("shared", "https://r", "https://b", "c7"));
        Assert.Equal("https://r/android/c7/v10000_0_1/x/a.ab", VersionManager.Instance.GetRemoteAssetBundleUrl("a.ab"));
    }

    /// <summary>
    /// The version follows from the content, so packing unchanged files twice gives the same one.
    /// Cutting the JSON to "[1" makes Publish throw, and the message has to name the file.
    /// </summary>
    [Fact]
    public void ABrokenTableIsNotPublishedAndTheSameFilesMakeNoNewVersion()
    {
        Put("Configs/a.json", "[1]");
        Assert.Equal(Publish().Version, Publish().Version);

        Put("Configs/a.json", "[1");

        Assert.Contains("Configs/a.json", Assert.Throws<InvalidDataException>(Publish).Message);
    }

    [Fact]
    public void WhatTheStudiosOwnStepMakesIsPacked()
    {
        // The folder starts out empty. The step runs within Publish and puts a placeholder into
        // it, which is what makes empty.ab appear.
        AssetConfigController.Instance.ProjectPretreatmentDelegate = new Placeholder(At("source/Empty"));

        Assert.Equal("empty.ab", Assert.Single(Publish().Bundles()).Key);
    }

    /// <summary>
    /// Bytes come every 50 ms, so a timeout that began anew with each of them would never run out,
    /// and the whole file would take 500 seconds. The lower bound of 1 shows that the transfer had
    /// really begun.
    /// </summary>
    [Fact]
    public void AServerThatDripsBytesIsGivenUp()
    {
        var md5 = Offer("files/a.bin", new byte[1_000_000]);
        Start(empty: true, inStep: false);
        Line.Drips = true;

        var info = Downloads.DownloadInSeconds("files", "a.bin", md5, null);
        info.timeout = 0.3f;
        Until(() => info.isFinished);

        Assert.Equal(DownloadResult.ServerUnreachable, info.result);
        Assert.InRange(info.downloadedSize, 1, 100_000);
    }

    /// <summary>A server that has a.bin, and no b.bin.</summary>
    private void StartQueue(out string md5)
    {
        md5 = Offer("files/a.bin", new byte[300_000]);
        Start(empty: true, inStep: false);
    }

    /// <summary>
    /// Notes each end as, say, "a.bin Success". The checksum is passed with a blank behind it,
    /// which the downloader has to bear.
    /// </summary>
    private static DownloadInfo Ask(string name, string md5, List<string> ends) =>
        Downloads.DownloadInSeconds("files", name, md5 + " ", info => ends.Add($"{info.fileName} {info.result}"));

    /// <summary>
    /// Writes the archives straight into the download folder and enters them in the local version
    /// file, so the loader finds them without a request. Bundle b2.ab holds b2/text.txt with the
    /// text "2". Call it after Start, as its callers do.
    /// </summary>
    private string[] HaveBundles(int count, Func<int, string[]> needs)
    {
        var keys = Enumerable.Range(0, count).Select(static number => $"b{number}.ab").ToArray();
        foreach (var (place, key) in keys.Index())
        {
            Zip(Downloaded(key), $"b{place}/text.txt", $"{place}");
            VersionManager.Instance.localVersionFile.Refresh(
                "all",
                new()
                {
                    AssetBundles =
                    {
                        [key] = new()
                        {
                            AssetBundleName = key,
                            Md5 = Md5Of(Downloaded(key)),
                            DependenciesBundleNames = needs(place),
                        },
                    },
                }
            );
        }
        return keys;
    }

    private string Offer(string path, byte[] bytes)
    {
        File.WriteAllBytes(Published(path), bytes);
        return Md5Of(Published(path));
    }

    /// <summary>
    /// The checksum goes beside the file under the same name with .txt, so a.jpg gets a.txt. Two
    /// files that differ only in their extension would share it.
    /// </summary>
    private void OfferWithChecksum(string path, byte[] bytes) =>
        File.WriteAllText(Published("DynRes/" + Path.ChangeExtension(path, ".txt")), Offer("DynRes/" + path, bytes) + "\n");

    private static byte[] Jpeg(int side)
    {
        using var picture = new SKBitmap(side, side);
        return picture.Encode(SKEncodedImageFormat.Jpeg, 80).ToArray();
    }

    private static void Zip(string file, string entry, string text)
    {
        // Update creates a missing archive and adds to an existing one. The writer is declared
        // second and so disposed first, before the archive is written out.
        using var archive = ZipFile.Open(file, ZipArchiveMode.Update);
        using var writer = new StreamWriter(archive.CreateEntry(entry).Open());
        writer.Write(text);
    }

    private sealed class Placeholder(string folder) : PretreatmentStreamDelegate
    {
        public override void ExecutePretreatment() => CommonResUtils.AddPlaceholderFile(folder);
    }

    private sealed class Unplugged : Device
    {
        public override bool IsOnline => false;
    }
}
