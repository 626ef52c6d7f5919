/*
 * Checks the way of a change from the source folder, through packing, download and unpacking, to
 * what the running game shows. A test changes files, publishes them, often with Edition, starts
 * the game with the helpers of Site, and reads the outcome through Seen, the open notice and the
 * log of requests. An edition has to be published or installed before the Start that is to find
 * it, and a fault has to be set on the line before the step that should meet it. Downloads last
 * from one Start to the next within a test, so a second Start plays the same player's next visit.
 */
using System.IO.Compression;
using Engine;
using Engine.Data;
using Engine.Drawing;
using Game.Cards.Skins;
using Game.Config.Hotel;
using Game.Config.Rooms;
using Game.Downloads;
using Game.Frame;
using Game.Rooms;
using Game.Startup;
using Game.UI;
using Sdk.Assets;
using Sdk.Plugins;
using SkiaSharp;

namespace Game.Tests.Downloads;

/// <summary>From a change in the studio to the player's home screen, and all that can go wrong on the way.</summary>
public sealed class UpdateTests : Site
{
    private const string Failed = "UI_download_resources_error";
    /// <summary>
    /// The key is the packed folder's path in lower case. The same text names the file on the
    /// server, the downloaded copy and, with ".temp" added, the part that has arrived so far.
    /// </summary>
    private const string Tables = "configs/qz7.ab";
    private const string Pictures = "sprites/piggy.ab";
    private const string Picture = "piggy/edition";

    /// <summary>The editions of the table and of the sprite that are in use; 0 for the shipped ones.</summary>
    private static (int Table, int Sprite) Seen =>
        (
            CardSkinModel.Find(14)!.ResName is ['e', var digit] ? digit - '0' : 0,
            Resources.Has<Sprite>(Picture) && Sprites.Get(Picture).IsSolidAt(new(0.5f))
                ? (int)Sprites.Get(Picture).Size.X / 100
                : 0
        );

    /// <summary>
    /// Edition 1 makes four requests for bundles. Edition 2 makes only two, for the table and the
    /// sprite, because the notes did not change and a dropped folder needs no request.
    /// </summary>
    [Fact]
    public void AChangeIsSeenAtTheNextStartAndOnlyWhatChangedIsFetched()
    {
        Put("Notes/one.txt", "as ever");
        Put("Dropped/two.txt", "for a while");
        Edition(1);
        StartAndGoHome();
        Assert.Equal(((1, 1), 4), (Seen, Line.TakeRequests("GET /resources/android/v1_0_1/").Count));

        // The folder has to go before Edition(2) publishes, so that the new list no longer names
        // its bundle.
        Directory.Delete(At("source/Dropped"), recursive: true);
        Edition(2);
        StartAndGoHome();
        Assert.Equal(
            ((2, 2), 2, "as ever", false),
            (
                Seen,
                Line.TakeRequests("GET /resources/android/v1_0_2/").Count,
                Resources.Load<string>("Notes/one"),
                Resources.Has<string>("Dropped/two")
            )
        );
        // Notes, table and sprite remain. A folder left over from the dropped bundle or from a
        // replaced edition would raise the count.
        Assert.Equal(3, Directory.GetDirectories(AssetBundle.UnpackedPath).Length);

        // Empties the log, so that the zero below counts only what the start without an address
        // asks for. That start shows the shipped files although edition 2 lies on the disk.
        Line.TakeRequests("");
        Start(withAddress: false);
        Until(static () => IsHome);
        Assert.Equal(((0, 0), 0), (Seen, Line.TakeRequests("").Count));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheWholeGameComesHomeFromBundles()
    {
        new Pack.Packer(Resources.Folder, Build).Write(At("published"));

        StartAndGoHome();

        Assert.Empty(Errors);
        // One path each for a layout, a picture, a sound and a sprite list. Looking for "Unpacked"
        // in the found path proves that the file comes out of a bundle and not from the shipped
        // folder, which holds it as well.
        Assert.All(
            (string[])["pieces/Panel.xml", "sprites/icons/coin.webp", "sounds/music/home.ogg", "sprites/rooms/lobby/sprites.txt"],
            static path => Assert.Contains("Unpacked", Resources.FindFile(path))
        );
    }

    [Fact]
    public void ACutLineLeavesTheWholeLastVersionAndTheNextStartGoesOnWhereItBroke()
    {
        Edition(1);
        StartAndGoHome();
        Edition(2);
        // Only the GET for the table is cut, after 3000 bytes; null leaves an answer whole. The
        // sprite therefore arrives, and the start ends with one new file and one broken one.
        Line.CutAfter = static request =>
            request.StartsWith("GET", StringComparison.Ordinal) && request.Contains(Tables, StringComparison.Ordinal)
                ? 3000
                : null;

        Start();
        Answer(Failed, yes: false);
        Until(static () => IsHome);
        // The part file has to be measured before the next start goes on with it. Its length,
        // between 8000 and 12000 bytes, shows that each attempt added to the last one; beginning
        // anew would leave less than 3000.
        var held = new FileInfo(Downloaded(Tables + ".temp")).Length;
        Assert.Equal((1, 1), Seen);
        // What four attempts have downloaded, without the headers of the answers.
        Assert.InRange(held, 4 * 2000, 4 * 3000);

        Line.Mend();
        Line.TakeRequests("");
        var arrived = new List<string>();
        Start();
        Sdk.Core.EventManager.Instance.Subscribe<Sdk.Core.DownloadFileEvent>(each => arrived.Add(each.name!));
        Until(static () => IsHome);
        Assert.Equal((2, 2), Seen);
        // Single rules out a second request for the sprite, and the range has to begin at the very
        // byte where the part file ended.
        Assert.Contains($"Range: bytes={held}-", Assert.Single(Line.TakeRequests("GET /resources/android/v1_0_2/")));
        // The other file came before the break.
        Assert.Equal([Tables], arrived);
    }

    [Fact]
    public void AWrongByteIsNeverUsedNorReportedAsArrived()
    {
        // Edition publishes first and returns the version, whose name is also the folder of its
        // bundles on the server.
        var file = Published($"{Edition(1).Version}/{Tables}");
        var good = File.ReadAllBytes(file);
        var bad = File.ReadAllBytes(file);
        var arrived = new List<string>();
        // Flips the lowest bit of the middle byte. The length stays the same, so only a look at
        // the content can tell the two files apart.
        bad[bad.Length / 2] ^= 1;
        File.WriteAllBytes(file, bad);
        Start();
        Sdk.Core.EventManager.Instance.Subscribe<Sdk.Core.DownloadFileEvent>(each => arrived.Add(each.name!));

        Until(static () => Notice);
        // The four requests are the attempts made before the player is asked. By then the bad file
        // must neither lie under its final name nor have been reported as arrived.
        Assert.Equal(
            (4, false),
            (
                Line.TakeRequests($"GET /resources/android/v1_0_1/{Tables}").Count,
                File.Exists(Downloaded(Tables)) || arrived.Contains(Tables)
            )
        );

        // The server has to hold the good file before the answer is yes, because that answer
        // starts the attempts again.
        File.WriteAllBytes(file, good);
        Answer(Failed, yes: true);
        Until(static () => IsHome);
        Assert.Equal((1, 1), Seen);
    }

    [Fact]
    public void AFullDiskIsCalledByItsNameInTheExportAndInADownload()
    {
        // The device that is always full.
        if (!OperatingSystem.IsLinux())
            return;
        Install(Edition(1));
        // Writing to this device fails with "no space left". One link stands at the final name,
        // where the export writes, and the other at the part file, where a download writes.
        File.CreateSymbolicLink(SafeFile.Fresh(Downloaded(Tables)), "/dev/full");
        File.CreateSymbolicLink(Downloaded(Tables + ".temp"), "/dev/full");
        Start();
        var told = 0;
        Sdk.Core.EventManager.Instance.Subscribe<Sdk.Core.DownloadFileEvent>(each =>
        {
            if (each.stage == "DiskFullException")
                told++;
        });

        // The disk fault is told after the export and at each of the four attempts, and the player reads it once.
        Until(() => told == 4);
        Answer("UI_storagefull_notice_text", yes: true);
        Until(static () => !Notice);
        Answer("UI_download_resources_error", yes: false);
        Until(static () => IsHome);

        // The table stays the shipped one, and the missing key shows that an export that failed is
        // not marked as done.
        Assert.Equal((0, false), (Seen.Table, Preferences.HasKey("InInitialPacketExported")));
    }

    [Fact]
    public void AnExportThatWasCutShortIsFinishedAtTheNextStartWithoutADownload()
    {
        // Twelve small bundles give the export work between the table and the sprite, so that
        // Until can stop it after the first and before the second. The two checks below hold it to
        // that.
        for (var i = 0; i < 12; i++)
            Put($"Notes{i}/note.txt", $"{i}");
        Install(Edition(1));
        Start();
        Until(() => File.Exists(Downloaded(Tables)));
        Assert.False(File.Exists(Downloaded(Pictures)));
        // A damaged copy under the final name. The next start must not take the file for finished
        // just because it exists.
        File.WriteAllText(SafeFile.Fresh(Downloaded(Pictures)), "half a copy");
        Preferences.Abandon();

        StartAndGoHome();

        // No request for a bundle means that everything, including the repaired sprite, came out
        // of the program itself.
        Assert.Equal(((1, 1), "11", 0), (Seen, Resources.Load<string>("Notes11/note"), Line.TakeRequests(".ab").Count));
    }

    [Fact]
    public void WhatAPowerCutEmptiedIsUnpackedAgain()
    {
        Edition(1);
        StartAndGoHome();
        // The emptied file still exists and the other is gone, so both kinds of loss are tried:
        // one shows only in the content or size, the other in the missing name.
        File.WriteAllText(Resources.FindFile("Configs/QZ7/gameconfig.json")!, "");
        File.Delete(Resources.FindFile($"sprites/{Picture}.webp")!);

        StartAndGoHome();

        Assert.Equal((1, 1), Seen);
    }

    [Fact]
    public void ANewProgramAndABrokenLocalFileKeepOnlyWhatFits()
    {
        Put("Notes/one.txt", "as ever");
        Edition(1);
        StartAndGoHome();
        // The player has edition 1 from the server and now gets a program that carries edition 2.
        // With every line broken, edition 2 can only come from that program.
        Install(Edition(2));
        Line.Break(at: "");
        Start();
        Answer(Failed, yes: false);
        Until(static () => IsHome);
        Assert.Equal((2, 2), Seen);
        // The notes are the same in both editions, so their downloaded copy stays. The table
        // changed, so its old copy no longer counts as downloaded.
        Assert.Equal(
            [AssetState.ExistInDownLoad, AssetState.NotExist],
            ((string[])["notes.ab", Tables]).Select(static key => VersionManager.Instance.GetAssetBundleInfo(key).State)
        );

        Line.Mend();
        // The text lacks its closing brace and cannot be read as JSON. The start has to get over
        // that and still show edition 2.
        File.WriteAllText(Downloaded("Version.txt"), """{"Version": "v1""");
        StartAndGoHome();
        Assert.Equal((2, 2), Seen);
    }

    /// <summary>
    /// The first row leaves the folder by the name of the bundle, the second by the name of an
    /// entry inside it. The third stays inside but names a settings file, which a bundle may not
    /// bring.
    /// </summary>
    [Theory]
    [InlineData("../../escaped.ab", "Notes/a.txt")]
    [InlineData("notes.ab", "../../../../escaped.ab")]
    [InlineData("notes.ab", "Settings/ConfigurationController.json")]
    public void NothingIsWrittenWhereItDoesNotBelong(string key, string entry)
    {
        var file = PublishByHand(AssetBundleEnum.Common, key, entry, text: []);

        Start();
        // Waiting for either end lets a start that accepts the bundle fail at the check of the
        // notice, and not in an endless wait.
        Until(static () => IsHome || Notice);

        Assert.Equal(Failed, NoticeKey);
        // The pattern also matches names such as "x.ab.temp". The published file has to be the
        // only one, so neither a download nor a part of one may remain.
        Assert.Equal([file], Directory.GetFiles(At(""), "*.ab*", SearchOption.AllDirectories));
    }

    [Fact]
    public void RoomsAndMapsComeWhenTheyAreNeededAndPatchesAreOnlyNoted()
    {
        foreach (var room in (string[])["Room1", "Room3"])
            Include("RoomRes/Prefabs/Room/" + room);
        Include("sprites/rooms/terrace");
        Put("sprites/hotel/map-12/note.txt", "new");
        // The list holds an empty line, a name without a file and a name given twice. Two notes
        // come of it, one for each file that exists, with lengths of 2 and 3 bytes.
        Put("Patches/patchlist.txt", "Game.patch\n\nLost.patch\nSdk.patch\nGame.patch\n");
        Put("Patches/Game.patch", "MZ");
        Put("Patches/Sdk.patch", "MZ!");
        Publish();
        StartAndGoHome();
        var rooms = LevelResVisiter.Instance;
        var ends = new List<bool>();
        Assert.Equal(["patches.ab", "roomres/prefabs/room/room1.ab"], MountedBundles.Instance.Names.Order());
        Assert.Equal(
            ["not run Game.patch, 2 bytes", "not run Sdk.patch, 3 bytes"],
            PlatformRecorder.Instance.Of("patches").Select(static call => $"{call.Name} {call.Details}")
        );
        // Map 11 has nothing published and is ready at once. Map 12 lacks three files: its own
        // folder, room 3 and the terrace pictures, which are published but not mounted by the
        // start.
        Assert.Equal(
            (true, false, false, 3),
            (rooms.IsMapResReady(11), rooms.IsRoomResReady(3), rooms.IsMapResReady(12), rooms.GetMapNeedDownloadRes(12)!.Count)
        );
        Assert.Equal((true, false), (rooms.IsWorldResReady(1), rooms.IsWorldResReady(7)));
        // Without bundles everything counts as ready, even world 7. The switch belongs to a shared
        // instance and is set back before the downloads below.
        AssetConfigController.Instance.UseAssetBundle = false;
        Assert.Equal((true, true), (rooms.IsWorldResReady(7), rooms.IsMapResReady(12)));
        AssetConfigController.Instance.UseAssetBundle = true;
        // A day later the list is due again, but what is missing still is.
        Time.Scale = 90_000;
        // One second at this scale is 90,000 seconds, or 25 hours.
        Host.Step(1);
        Time.Scale = 1;
        Assert.Equal((false, false), (VersionManager.Instance.IsVersionInfoValid(), rooms.IsMapResReady(12)));

        // Room 3 needs two files and only the terrace is broken. The first download therefore ends
        // with false, although the other file arrives, and the second has only the terrace left to
        // fetch.
        Line.Break(at: "terrace");
        RoomResDownloadUtil.I.StartDownload(3, null, ends.Add);
        Until(() => ends.Count == 1);
        // The other file has arrived and is in use already.
        Until(static () => MountedBundles.Instance.Names.Contains("roomres/prefabs/room/room3.ab"));
        Line.Mend();
        RoomResDownloadUtil.I.StartDownload(3, null, ends.Add);
        Until(() => ends.Count == 2);
        // Each call of StartDownload reports its end once, in the order of the calls.
        Assert.Equal([false, true], ends);
        Assert.Contains(
            "Unpacked",
            Resources.FindFile(
                Resources.FilesIn("sprites/rooms/terrace").First(static file => file.EndsWith(".webp", StringComparison.Ordinal))
            )
        );

        var listener = new Listener();
        Run(DownloadUtils.DownloadRes(listener, 12));
        Assert.Equal(
            ("finished", true, "new"),
            (listener.Heard, rooms.IsMapResReady(12), Resources.Load<string>("sprites/hotel/map-12/note"))
        );
    }

    [Fact]
    public void TheServersTableHoldsFromTheFirstStartAndABrokenOneDoesNot()
    {
        // The table for "game" is the shipped text and can be read, while the one for "world" is
        // broken JSON. The broken one must not keep the good one from being used.
        Route(
            "remoteConfig",
            new
            {
                group = "A1",
                world = "{broken",
                game = Resources.Load<string>(HotelConfigManager.Instance.ResourcePath!),
            }
        );
        Edition(1);
        Start(signsInThere: true);
        // "A10" contains the text "A1", so the server's group is added only if whole names are
        // compared. Handing the full list back below must not double it: "A10,A1" stays as it is.
        ChangeableConfig.UpdateGroupsAll("A10");
        Until(static () => IsHome);
        ChangeableConfig.Instance.SetGroupId(ChangeableConfig.Instance.GetGroups());
        Assert.Equal(
            (true, true, "A10,A1"),
            (
                HotelConfigManager.Instance.ConfigFromRemote,
                HotelConfigManager.Instance.MapConfigDic.ContainsKey(11),
                ChangeableConfig.GetGroupsAll()
            )
        );

        // No server answers this time, so a table marked as remote can only be the one kept from
        // the first start.
        Start(empty: true, withAddress: false);
        Assert.True(HotelConfigManager.Instance.ConfigFromRemote);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AProgramThatIsTooOldSaysSoAndEnds(bool isNew)
    {
        // The value of "force" is itself JSON written as text. A new player has to accept the
        // terms before the notice comes; the other one meets it straight away.
        Route("minSupportAppVer", new { google = "990000", force = """{"google": true}""" });
        Start(withAddress: false, signsInThere: true, asksForConsent: isNew);
        if (isNew)
        {
            Until(static () => Terms);
            Terms.Click("Root/AgreeButton");
        }

        Answer("UI_update_app_desc_text", yes: false);

        // Going home also ends the wait. The check of the scene then fails, because a program that
        // is too old may not leave the loading scene.
        Until(static () => Host.IsQuitting || IsHome);
        Assert.Equal(SceneType.Loading, SceneFsm.mInstance.GetCurrSceneType());
    }

    [Fact]
    public void TheAssetCheckFindsWhatIsWrongAndAlwaysEnds()
    {
        Install(Edition(1));
        Start(empty: true);
        Assert.EndsWith("success!!!</color>\n", Check());
        // What came with the program is fetched from the server, too.
        Assert.NotEmpty(Line.TakeRequests(".ab"));

        // Has to be written before Edition(2), which publishes the whole source. The two unknown
        // nodes have to give two lines, which the {2} in the pattern counts.
        Put("UI/Odd/Odd.xml", "<Node><NoSuchThing /><NoSuchThing /></Node>");
        File.Delete(Published($"{Edition(2).Version}/{Pictures}"));
        Assert.Matches("(?s)can not download : .*piggy.*(Odd prefab exist null component.*){2}fail!!!", Check());

        File.Delete(Published("Version.1.txt"));
        Assert.Contains("StatusCode = 404", Check());

        static string Check()
        {
            // The lines are read before the window closes. Waiting for IsOver also proves that a
            // check with faults comes to an end.
            var window = AssetCheck.CheckStart()!;
            Until(() => window.IsOver);
            var lines = window.Lines;
            window.CloseWindowWithinUIMgr(true);
            return lines;
        }
    }

    /// <summary>
    /// With 0 rounds, LLLRRR is the whole gesture. The third row ends with just these six taps but
    /// stays closed, because the fourth L before them has spoilt it. With 1 round the same six are
    /// only the first half, and RLRLRL has to follow.
    /// </summary>
    [Theory]
    [InlineData(0, "LRLRL", false)]
    [InlineData(0, "LLLRRR", true)]
    [InlineData(0, "LLLLRRRLLLRRR", false)]
    [InlineData(1, "LLLRRR", false)]
    [InlineData(1, "LLLRRRRLRLRL", true)]
    public void OnlyTheWholeGestureOpensTheAssetCheck(int rounds, string taps, bool opens)
    {
        Start(empty: true, withAddress: false);
        var entry = new GameObject("Entry").Add<EnterAssetCheck>();
        entry.loopTime = rounds;

        foreach (var tap in taps)
            if (tap == 'L')
                entry.LeftOnClick();
            else
                entry.RightOnClick();

        Assert.Equal(opens, UIManager.Instance.IsWindowOpen(AssetCheck.Path));
    }

    [Fact]
    public void BundlesWithAPasswordOpenOnlyInAProgramThatHasIt()
    {
        // The password has to be known before Edition packs. The failing ZipFile below shows that
        // the published file is no plain archive, and the start with "barley" that a wrong
        // password leaves the shipped files in use.
        Know("sesame");
        var file = Published($"{Edition(1).Version}/{Tables}");
        Assert.Throws<InvalidDataException>(() => ZipFile.OpenRead(file));

        Know("barley");
        Start();
        Answer(Failed, yes: false);
        Until(static () => IsHome);
        Assert.Equal((0, 0), Seen);

        Know("sesame");
        StartAndGoHome();
        Assert.Equal((1, 1), Seen);

        void Know(string password)
        {
            File.WriteAllText(
                At("own/Settings") + "/AssetConfigController.json",
                $$"""{"EnhancedEncryptionSecret": "{{password}}"}"""
            );
            // The new password is on the disk before the resets drop what was read earlier. Use
            // then names the folders again, with "own" among them, so that the next reader finds
            // it.
            Host.Reset();
            Sdk.Core.Singletons.Reset();
            Resources.Use(Resources.Folder, Build, At("own"));
        }
    }

    [Fact]
    public void WithoutPicturesOrTheServersListNoRoomIsFetched()
    {
        Edition(1);
        StartAndGoHome();
        // A room with this id has no pictures to fetch, so the first call reports "finished" at
        // once. The second call has to ask for the list again, and fails on the broken line.
        DataVisiter.Instance.GetRoomCfg(9)!.RoomRes_id = DataUtils.ComingSoonId;
        var listener = new Listener();
        Run(DownloadUtils.DownloadRoomRes(listener, 9));
        VersionManager.Instance.EndProtect();
        Line.Break(at: "GET");
        Run(DownloadUtils.DownloadRoomRes(listener, 9));
        Assert.Equal("finished, no list", listener.Heard);
    }

    [Fact]
    public void TheRoomListFetchesARoomAheadOfTime()
    {
        Include("RoomRes/Prefabs/Room/Room3");
        Publish();
        StartAndGoHome();
        Assert.False(LevelResVisiter.Instance.IsRoomResReady(3));
        // The call only begins the download, so the test goes on running frames until the room is
        // ready.
        UIManager.Instance.OpenWindow<UIRoomListPanelController>(UIWindowType.PopupTip)!.PreDowloadRoom(3);
        Until(() => LevelResVisiter.Instance.IsRoomResReady(3));
    }

    /// <summary>
    /// Null until the window is open, so it can serve as the condition of a wait.
    /// </summary>
    private static PrivacyPolicyController? Terms =>
        UIManager.Instance.GetOpenedWindowByPath<PrivacyPolicyController>("PrivacyPolicy/PrivacyPolicy");

    /// <summary>Changes a row of a table and a sprite, and packs.</summary>
    private VersionInfo Edition(int number)
    {
        // Seen reads the edition back from this name, "e2" as 2. It takes exactly one digit, so
        // the number has to lie between 1 and 9.
        Include("Configs/QZ7", text =>
            text.Replace(
                "\"cards/back-moon\", \"ResName\": \"cards\"",
                $"\"cards/back-moon\", \"ResName\": \"e{number}\"",
                StringComparison.Ordinal
            )
        );
        Include("sprites/piggy");
        // The width carries the number, too: edition 2 is 200 wide, and Seen divides by 100. The
        // solid red lets Seen tell the picture from one that is clear in the middle.
        using var picture = new SKBitmap(100 * number, 50);
        picture.Erase(SKColors.Red);
        File.WriteAllBytes(
            Path.Combine(At("source/sprites"), Picture + ".webp"),
            picture.Encode(SKEncodedImageFormat.Webp, 90).ToArray()
        );
        // The list has to state the same size as the picture, and it has to be written before
        // Publish packs the source.
        Put("sprites/sprites.txt", $"{Picture}\t{100 * number}\t50\t0\t0\t0\t0\t0\t0\tx\n");
        return Publish();
    }

    /// <summary>
    /// Adds every call to one text, so that a test sees the order of the calls and any call made
    /// twice.
    /// </summary>
    private sealed class Listener : DownloadingListener
    {
        public string Heard { get; private set; } = "";

        public void OnDownloadVersionFileFailed() => Heard += ", no list";

        public void OnDownloadResFailed() => Heard += "failed";

        public void OnDownloadFinished() => Heard += "finished";
    }
}
