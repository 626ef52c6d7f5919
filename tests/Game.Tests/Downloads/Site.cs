using System.Diagnostics;
using System.IO.Compression;
using System.Text.Json;
using Desktop;
using Engine;
using Engine.Data;
using Engine.Drawing;
using Engine.Platform;
using Engine.UI;
using Game.App;
using Game.Frame;
using Game.UI;
using Microsoft.AspNetCore.Builder;
using Pack;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;
using Server;
using Server.Host;

namespace Game.Tests.Downloads;

/// <summary>
/// A studio that packs a few folders, the real host that serves them on loopback, and a player who starts the game with its
/// address.
/// </summary>
public abstract class Site : IDisposable
{
    private readonly string top = Directory.CreateTempSubdirectory("site").FullName;
    private readonly ServerChoice inside = new();
    private readonly UserFolder user;
    private readonly GameServer server;
    private readonly WebApplication host;

    protected Site()
    {
        Log.Sink = (level, text) =>
        {
            if (level == LogLevel.Error)
                lock (Errors)
                    Errors.Add(text);
        };
        user = UserFolder.TryOpen(At("user"), out _)!;
        server = new(new() { ContentFolder = At("content") });
        host = Task.Run(() => WebServer.Start(server, "http://127.0.0.1:0", At("published"))).Result;
        Line = new Relay(new Uri(host.Urls.First()).Port);
        Singletons.Reset();
    }

    protected Relay Line { get; }

    protected List<string> Errors { get; } = [];

    protected static NoticeController? Notice =>
        UIManager.Instance.GetOpenedWindowByPath<NoticeController>(NoticeController.Path);

    /// <summary>The key of the text that the open notice shows; empty without one.</summary>
    protected static string NoticeKey => Notice?.Node.Find<Label>("Root/MiddleGroup/Title")!.Key ?? "";

    protected static bool IsHome =>
        Game.Home.UIMainGroupController.Instance is { } bar
        && bar
        && SceneFsm.mInstance.GetCurrSceneType() is not (SceneType.Loading or SceneType.Login);

    protected static string Build => Path.Combine(Resources.Folder, "../build");

    public void Dispose()
    {
        Host.Reset();
        Singletons.Reset();
        Preferences.Abandon();
        Preferences.Flush();
        PlayerFolder.Open(null);
        Resources.Use();
        Line.Dispose();
        Task.Run(() => host.DisposeAsync().AsTask()).Wait();
        server.Dispose();
        inside.Dispose();
        user.Dispose();
        FilePathTools.DeleteDirectory(top);
        GC.SuppressFinalize(this);
    }

    protected string At(string folder) => Directory.CreateDirectory(Path.Combine(top, folder)).FullName;

    /// <summary>Where a file of the download folder lies, also while no game runs.</summary>
    protected string Downloaded(string key) => Made(Path.Combine(user.Path, "DownLoad/android", key));

    /// <summary>Where a file lies that the host serves.</summary>
    protected string Published(string path) => Made(Path.Combine(At("published"), "android", path));

    /// <summary>Writes a file that the studio packs.</summary>
    protected void Put(string path, string text) => File.WriteAllText(Made(Path.Combine(At("source"), path)), text);

    /// <summary>Has a folder of the game's own packed, too.</summary>
    protected void Include(string folder, Func<string, string>? change = null)
    {
        foreach (var path in Resources.FilesIn(folder).Where(path => FilePathTools.GetDirectoryName(path) == folder))
        {
            var shipped = Path.Combine(File.Exists(Path.Combine(Build, path)) ? Build : Resources.Folder, path);
            if (!File.Exists(shipped))
                continue;
            if (change is null)
                FilePathTools.CopyFile(shipped, Path.Combine(At("source"), path));
            else
                Put(path, change(File.ReadAllText(shipped)));
        }
    }

    protected VersionInfo Publish() => new Packer(At("source")).Write(At("published"));

    /// <summary>
    /// Publishes a version of one archive with one entry, which the packer would not make. Returns where the archive lies.
    /// </summary>
    protected string PublishByHand(string group, string key, string entry, IEnumerable<string> text)
    {
        var file = Published("v1/" + key.Replace("../", "", StringComparison.Ordinal));
        using (var archive = ZipFile.Open(file, ZipArchiveMode.Create))
        using (var writer = new StreamWriter(archive.CreateEntry(entry, CompressionLevel.Fastest).Open(), bufferSize: 1 << 16))
            foreach (var part in text)
                writer.Write(part);
        var version = new VersionInfo
        {
            Version = "v1",
            ResGroups =
            {
                [group] = new()
                {
                    UpdateWholeGroup = true,
                    AssetBundles =
                    {
                        [key] = new() { AssetBundleName = key, Md5 = Md5Of(file) },
                    },
                },
            },
        };
        File.WriteAllText(Published("Version.1.txt"), version.ToJson());
        return file;
    }

    /// <summary>The program comes with that version.</summary>
    protected void Install(VersionInfo version)
    {
        Packer.Ship(version, At("published"), At("shipped"));
        Resources.Use(Resources.Folder, Build, At("shipped"));
    }

    /// <summary>What the game server answers to requests of this name.</summary>
    protected void Route(string name, object answer) =>
        File.WriteAllText(
            Path.Combine(At("content"), "routes.json"),
            JsonSerializer.Serialize(new Dictionary<string, object> { [name] = answer })
        );

    /// <summary>
    /// Starts the program; one that still runs is killed. The frames wait for each transfer, unless the test wants to watch it.
    /// </summary>
    protected void Start(
        bool empty = false,
        bool inStep = true,
        bool withAddress = true,
        bool signsInThere = false,
        bool asksForConsent = false
    )
    {
        Preferences.Flush();
        Host.Reset(1);
        GameProgram.Start(
            new GameOptions
            {
                Folder = user,
                Debug = !asksForConsent,
                NoLessons = true,
                Meets = [],
                ReadsInStep = true,
                EmptyStage = empty,
                Server = signsInThere ? ServerLink.To(host.Urls.First(), inStep: true) : inside.Open(null, inStep: true),
                Resources = withAddress ? ResourceServer.LinkTo(Line.Url, inStep) : null,
            }
        );
        if (empty)
            Host.Step(0.1f);
    }

    protected void StartAndGoHome()
    {
        Start();
        Until(static () => IsHome || Notice);
        Assert.Equal("", NoticeKey);
    }

    protected static void Until(Func<bool> isThere)
    {
        var begun = Stopwatch.GetTimestamp();
        while (!isThere())
        {
            Assert.True(Stopwatch.GetElapsedTime(begun).TotalSeconds < 40, $"It never came; the player is told '{NoticeKey}'.");
            Headless.Frame();
        }
    }

    protected static void Run(System.Collections.IEnumerator steps)
    {
        var routine = CoroutineManager.Instance.StartCoroutine(steps)!;
        Until(() => routine.IsDone);
    }

    /// <summary>Waits for the notice, and answers it.</summary>
    protected static void Answer(string expected, bool yes)
    {
        Until(static () => IsHome || Notice);
        Assert.Equal(expected, NoticeKey);
        Host.Step(0.4f);
        Notice.Click(yes ? "Root/ButtonGroup/YesButton" : "Root/ButtonGroup/NoButton");
    }

    protected static string Md5Of(string file) => AssetUtils.BuildFileMd5(file)!;

    private static string Made(string file)
    {
        FilePathTools.CreateFolderByFilePath(file);
        return file;
    }
}
