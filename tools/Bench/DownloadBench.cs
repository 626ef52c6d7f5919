/*
 * Measures how smoothly the loading screen runs during a download, and how long that download
 * takes. Run packs random files, starts a host that serves them over loopback, and calls Download
 * for several rounds in one window. Each round first times frames with the queue stopped, then
 * lets the download go and times frames until a bundle is mounted. The rounds add to the same two
 * lists, from which Run prints its figures before it stops the host and deletes the folder.
 */
using System.Diagnostics;
using Desktop;
using Engine;
using Engine.Data;
using Engine.Platform;
using Game.App;
using Game.Frame;
using Sdk.Assets;

namespace Bench;

/// <summary>The loading screen while 100 MB come from the real host, are checked, unpacked and put to use.</summary>
public static class DownloadBench
{
    private const int Megabytes = 100;
    private const int Rounds = 5;
    /// <summary>
    /// The host listens here and the game's link is built from it, so both ends stay in step.
    /// </summary>
    private const string Address = "127.0.0.1:5719";

    public static void Run(WindowOptions options)
    {
        var top = Directory.CreateTempSubdirectory("bench").FullName;
        Publish(top);
        using var host = ServerBench.StartHost("--listen", Address, "--data", top + "/server", "--resources", top + "/published");
        try
        {
            // Opened inside the try, so it is closed before the finally block stops the host and
            // deletes the files.
            using var window = Window.TryOpen(options, out _);
            // The host says a line when it can be reached.
            var ready = host.StandardOutput.ReadLine();
            // A null line means that the host's output ended before it was ready. The finally
            // block still cleans up.
            if (ready is null || window is null)
                return;
            // Over loopback it is a matter of few frames, so it is done several times.
            var idle = new List<double>();
            var frames = new List<double>();
            var seconds = new List<double>();
            for (var round = 0; round < Rounds; round++)
                seconds.Add(Download(window, $"{top}/user", idle, frames));
            // Figure has no target for this name; it is there to compare with. It rests on 5 × 60
            // = 300 frames.
            Figure.Print("frame.download.before", Figure.Median(idle), "ms");
            Figure.Print("frame.download.median", Figure.Median(frames), "ms");
            Figure.Print("frame.download.p95", Figure.Share(frames, 0.95), "ms");
            Figure.Print("download.100mb", Figure.Median(seconds), "s");
        }
        finally
        {
            host.Kill();
            host.WaitForExit();
            Resources.Cover([]);
            FilePathTools.DeleteDirectory(top);
        }
    }

    private static void Publish(string top)
    {
        var bytes = new byte[1 << 20];
        Directory.CreateDirectory(top + "/source/films");
        for (var part = 0; part < Megabytes; part++)
        {
            // Random bytes hardly compress, so the packed files stay near their full 100 ×
            // 1,048,576 bytes.
            Random.Shared.NextBytes(bytes);
            File.WriteAllBytes($"{top}/source/films/{part}.ogg", bytes);
        }
        new Pack.Packer(top + "/source").Write(top + "/published");
    }

    private static double Download(Window window, string folder, List<double> idle, List<double> frames)
    {
        // Otherwise a later round would find the files of the one before. The rest of the user's
        // folder stays.
        FilePathTools.DeleteDirectory(folder + "/DownLoad");
        using var user = UserFolder.TryOpen(folder, out _);
        using var server = new ServerChoice();
        Host.Reset(1);
        GameProgram.Start(
            new GameOptions
            {
                Folder = user,
                Debug = true,
                Server = server.Open(null, inStep: false),
                Resources = ResourceServer.LinkTo($"http://{Address}/resources"),
            }
        );
        // The same screen with the queue stopped, to find the cost of the download itself. The first second does not count.
        DownloadManager.Instance.SetMaxDownloadsCount(0);
        for (var frame = 0; frame < 120; frame++)
        {
            var took = Visit.Frame(window);
            if (frame >= 60)
                idle.Add(took);
        }
        DownloadManager.Instance.SetMaxDownloadsCount(1);
        var begun = Stopwatch.StartNew();
        // A round must begin with nothing mounted, or this loop would end at once without a single
        // frame.
        while (MountedBundles.Instance.Names.Count == 0)
        {
            if (begun.Elapsed.TotalSeconds > 60)
                throw new TimeoutException("The download did not end.");
            frames.Add(Visit.Frame(window));
        }
        // Written while the user's folder is still open. The clock is read afterwards, so the
        // seconds include this.
        Preferences.Flush();
        return begun.Elapsed.TotalSeconds;
    }
}
