using System.Diagnostics;
using System.Numerics;
using Desktop;
using Engine;
using Engine.Data;
using Engine.Input;
using Engine.Platform;
using Game.App;
using Game.Debug;
using Game.Events.Activity;
using Game.Frame;
using Game.Home;
using Game.Homecoming;
using Game.Store;
using Game.UI;

namespace Bench;

/// <summary>
/// The game in its window, with its own server, and the veteran at home: all events run and the offers stand, so every button is
/// out.
/// </summary>
public sealed class Visit : IDisposable
{
    private readonly UserFolder user;
    private readonly ServerChoice server = new();

    public Visit(string folder, WindowOptions window)
    {
        user = UserFolder.TryOpen(folder, out var problem) ?? throw new IOException(problem);
        Window = Window.TryOpen(window, out problem) ?? throw new IOException(problem);
        Host.Reset(1);
        GameProgram.Start(
            new GameOptions
            {
                Folder = user,
                Server = server.Open(folder, inStep: false),
                Debug = true,
                NoLessons = true,
            }
        );
        DebugModel.Instance.CloseDebug = true;
        for (var frame = 0; frame < 3000 && UIMainGroupController.Instance is null; frame++)
            Window.Frame();
        Wait(2);
        foreach (var plug in Sockets.Instance.Plugged<EventPlug>())
            TestSchedule.Start(plug.Model());
        foreach (
            var offer in (string[])[UIStoreStarterPackController.Path, UIStoreFailPackController.Path, UINameConst.SpecialOfferUI]
        )
            WindowSamples.Open(offer);
        GoHome();
    }

    public Window Window { get; }

    public static double Memory => Environment.WorkingSet / 1e6;

    /// <summary>
    /// Runs a frame and waits for the next beat, since the game moves by the clock; answers the milliseconds of its work.
    /// </summary>
    public static double Frame(Window window)
    {
        var start = Stopwatch.GetTimestamp();
        window.Frame(wait: false);
        var took = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Thread.Sleep(Math.Max(0, (int)Math.Round(1000 / 60.0 - took)));
        return took;
    }

    /// <summary>Measures this many frames: how long each took, with what the player does before it.</summary>
    public List<double> Frames(int count, Action<int>? move = null)
    {
        var times = new List<double>();
        for (var frame = 0; frame < count; frame++)
        {
            move?.Invoke(frame);
            times.Add(Frame(Window));
        }
        return times;
    }

    /// <summary>The same for frames of a sixtieth of a second each, without waiting between them.</summary>
    public List<double> Hurry(int count)
    {
        var times = new List<double>();
        for (var frame = 0; frame < count; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            Window.Frame(wait: false, 1 / 60f);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return times;
    }

    public double Wait(double seconds) => Wait(Window, seconds);

    /// <summary>Lets the game run at its own pace; answers the share of a core that it took, in percent.</summary>
    public static double Wait(Window window, double seconds)
    {
        var used = Environment.CpuUsage.TotalTime;
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < seconds)
            window.Frame();
        return (Environment.CpuUsage.TotalTime - used) / Stopwatch.GetElapsedTime(start) * 100;
    }

    /// <summary>Lets game time pass quickly, with a picture now and then.</summary>
    public void Skip(float seconds)
    {
        for (; seconds > 0; seconds -= 0.5f)
        {
            Host.Step(0.5f);
            Window.Frame(wait: false);
        }
    }

    /// <summary>Moves the mouse a little, in a corner: home is no longer at rest.</summary>
    public void Stir()
    {
        Pointer.Move(new Vector2(Pointer.ScreenPosition.X == 1 ? 2 : 1, 1));
        Window.Frame(wait: false);
    }

    /// <summary>Goes from any place to the room, without open windows.</summary>
    public void GoHome()
    {
        UIManager.Instance.CloseAllOpenWindows();
        SceneFsm.mInstance.ChangeScene(SceneType.Home);
        UIMainGroupController.TryAnimShow();
        for (var round = 0; round < 4; round++)
        {
            Host.Step(0.5f);
            CloseAll();
        }
        // After some frames at rest the room is drawn from one picture, as for a player who has been there a moment.
        Hurry(15);
    }

    /// <summary>Closes what has popped up, and lets nothing follow.</summary>
    public static void CloseAll()
    {
        WorldCheckModel.Instance.Abandon();
        UIManager.Instance.CloseAllOpenWindows();
    }

    public void Picture(string name)
    {
        if (Environment.GetEnvironmentVariable("BENCH_PICTURES") is { Length: > 0 } folder)
            Window.Save(Engine.Platform.Picture.FileOf(folder, name));
    }

    public void Dispose()
    {
        Host.End();
        Preferences.Flush();
        server.Dispose();
        Window.Dispose();
        user.Dispose();
    }
}
