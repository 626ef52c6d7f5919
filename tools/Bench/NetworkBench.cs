/*
 * Runs the game's network code without a window against a server of its own, on a veteran's
 * folder. After the login, 100 rounds each measure a small request and the upload of a changed
 * save, and Statistics then measures the event queue. Cost does the timing for whatever needs an
 * answer: it drives Host.Frame until the callback has come. Time is the plain stopwatch under
 * everything.
 */
using System.Diagnostics;
using Desktop;
using Engine;
using Game.App;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Bench;

/// <summary>
/// Measures the main thread's time for a request and for the upload of a far advanced save, from sending to the callback.
/// </summary>
public static class NetworkBench
{
    public static void Run()
    {
        Log.LogsInfo = false;
        using var veteran = new Veteran();
        using (var server = new ServerChoice())
        {
            Singletons.Reset();
            PlayerFolder.Open(veteran.Folder);
            var storage = StorageManager.Instance;
            storage.Init(GameMain.NewRecords());
            APIManager.Instance.Connect(server.Open(veteran.Folder, inStep: false));
            AccountManager.Instance.Login(null);
            // Not measured: waits until she is signed in and the server has her save.
            Cost(static () => { }, () => storage.RemoteVersionACK > 0);

            var requests = new List<double>();
            var uploads = new List<double>();
            for (var i = 0; i < 100; i++)
            {
                // A new flag for each round, so the answer to an earlier request cannot end this
                // wait.
                var answered = false;
                requests.Add(
                    Cost(() => APIManager.Instance.Send<CListMail, SListMail>(new(), _ => answered = true, null), () => answered)
                );
                // Changes the save so that there is something new to upload. Writing it to the
                // disk happens outside the measured time.
                storage.GetStorage<StorageGame>().MaxLevel++;
                storage.SaveToLocal();
                uploads.Add(Cost(storage.UploadProfile, () => storage.RemoteVersionACK == storage.LocalVersion));
            }
            Print("net.request", requests);
            Print("net.upload", uploads);
            Statistics();
        }
        // Comes after the server is disposed and before the veteran is.
        PlayerFolder.Open(null);
    }

    /// <summary>One event, the backup of a full queue, and the frame in which a batch leaves.</summary>
    private static void Statistics()
    {
        var queue = BIManager.Instance;
        var events = new List<double>();
        var backups = new List<double>();
        var batches = new List<double>();
        var change = new BiEventPennmark
        {
            ItemChange = new()
            {
                Item = "ITEM_COIN",
                Amount = 250,
                Extras = { ["level_id"] = "20123", ["pass_id"] = "20123" },
            },
        };
        for (var i = 0; i < 20; i++)
        {
            // Fills the queue to its limit and times each event by itself, so the first round
            // gives many more events than a later one, which only replaces what the last batch
            // took.
            while (queue.QueueLength < BIManager.MAX_QUEUE_SIZE)
                events.Add(Time(() => queue.SendEvent(change)));
            backups.Add(Time(queue.LocalBackupImmediately));
            var frame = 0.0;
            // Frames pass until the queue length changes. Each one overwrites the time of the one
            // before, so only the frame that took the batch out is kept.
            while (queue.QueueLength == BIManager.MAX_QUEUE_SIZE)
                frame = Time(static () => Host.Frame(0.1f));
            batches.Add(frame);
        }
        // Time gives milliseconds, hence the factor: 0.002 ms is printed as 2 µs.
        Figure.Print("statistics.event", Figure.Median(events) * 1000, "µs");
        Print("statistics.backup", backups);
        Print("statistics.batch", batches);
    }

    private static void Print(string name, List<double> times)
    {
        Figure.Print(name, Figure.Median(times), "ms");
        Figure.Print(name + ".p95", Figure.Share(times, 0.95), "ms");
    }

    /// <summary>The sending, and the frame in which the answer arrives.</summary>
    private static double Cost(Action send, Func<bool> isDone)
    {
        // Adds the time of the sending to that of the last frame, in which the condition came
        // true. Waiting frames and the sleeps between them are not counted: sending 0.3 ms, then
        // frames of 0.1, 0.1 and 0.5 ms, costs 0.8 ms. If the condition holds right after sending,
        // only the sending counts.
        var sending = Time(send);
        var frame = 0.0;
        for (var frames = 0; !isDone(); frames++)
        {
            // With 5 ms of sleep a frame, this gives up after ten seconds or somewhat more.
            if (frames > 2000)
                throw new TimeoutException("The server does not answer.");
            Thread.Sleep(5);
            frame = Time(static () => Host.Frame(0));
        }
        return sending + frame;
    }

    private static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
