using System.Diagnostics;
using Engine;
using Engine.Audio;
using Engine.Data;
using Engine.Platform;
using Game.App;
using Game.Debug;
using Game.Frame;

namespace Play;

/// <summary>The game on one folder and under one clock, however often it ends and starts.</summary>
internal sealed class Session
{
    private readonly Settings settings;
    private readonly UserFolder user;
    private readonly Window? window;
    private readonly Recording? recording;
    private long lastFrame = Stopwatch.GetTimestamp();
    private int restarts;

    public Session(Settings settings, UserFolder user, Window? window, Recording? recording)
    {
        this.settings = settings;
        this.user = user;
        this.window = window;
        this.recording = recording;
        Clock = new PlayClock(settings.Date ?? DateTime.UtcNow);
        Host.Clock = () => Clock.Now;
        if (settings.Date is not null)
            Host.Zone = TimeZoneInfo.Utc;
    }

    public PlayClock Clock { get; }

    /// <summary>
    /// The first start. A ready-made player is made in a run before it, so that she comes from the disk as anybody does.
    /// </summary>
    public void Begin() => Begin(user, settings.Player);

    /// <summary>The same in another folder, as another player.</summary>
    public void Begin(UserFolder folder, ReadyPlayer? player)
    {
        if (player is { IsNew: false })
        {
            Start(new GameOptions { Folder = folder, EmptyStage = true });
            ReadyPlayers.Become(player);
            End();
        }
        Start(
            new GameOptions
            {
                Folder = folder,
                EmptyStage = settings.Empty,
                Level = settings.Level,
            }
        );
    }

    /// <summary>A game without a scene, with the player that was asked for; it leaves nothing behind.</summary>
    public void SetStage()
    {
        Start(new GameOptions { EmptyStage = true });
        if (settings.Player is { } player)
            ReadyPlayers.Become(player);
    }

    /// <summary>
    /// Ends as when the window is closed, or killed: then only what the game had already sent to the disk stays.
    /// </summary>
    public void End(bool killed = false)
    {
        if (killed)
            Preferences.Abandon();
        else
            Host.End();
        Preferences.Flush();
    }

    public void Restart(bool killed, TimeSpan away)
    {
        End(killed);
        Clock.Pass(away);
        restarts++;
        Start(new GameOptions { Folder = user, EmptyStage = settings.Empty });
    }

    /// <summary>Runs one frame; false once the game ends.</summary>
    public bool Frame()
    {
        var goesOn =
            window is not null ? window.Frame()
            : settings.Days > 0 ? Headless.Rush()
            : Headless.Frame();
        var took = Stopwatch.GetElapsedTime(lastFrame);
        lastFrame = Stopwatch.GetTimestamp();
        Clock.Pass(window is null ? TimeSpan.FromSeconds(Time.RealDelta) : took);
        recording?.Take(Time.RealDelta);
        if (settings.Slow && took.TotalMilliseconds > 25)
            Console.WriteLine($"{Time.RealNow, 8:0.00} a frame of {took.TotalMilliseconds:0} ms");
        return goesOn;
    }

    /// <summary>Runs one frame of any length without a window, as fast as the machine can.</summary>
    public void Rush(float seconds)
    {
        Headless.Rush(seconds);
        Clock.Pass(TimeSpan.FromSeconds(Time.RealDelta));
    }

    public void Save(string picture)
    {
        if (window is null)
            Picture.Save(picture);
        else
            window.Save(picture);
    }

    // Scripts and pictures open no gifts by themselves, unless asked to.
    private bool IsArranged => settings.Script is not null || settings.Gallery is not null;

    private void Start(GameOptions options)
    {
        Host.Reset(settings.Seed + restarts);
        if (settings.Sounds)
            Sound.Began += static name => Console.WriteLine($"{Time.RealNow, 8:0.00} {name}");
        if (window is null)
            Screen.Resize(settings.Size.Width, settings.Size.Height);
        else
            Sound.Open();
        // Each start silences and forgets everything.
        if (recording is not null)
            Sound.Open(device: false);
        var skipsLessons = settings.Level.Length > 0 && !settings.Lessons;
        GameProgram.Start(
            options with
            {
                NoLessons = settings.NoLessons || settings.Gallery is not null || skipsLessons,
                Meets = IsArranged ? settings.Meets : null,
                Resources = settings.Server.Resources(inStep: window is null),
                Debug = !settings.Terms,
                ReadsInStep = window is null,
                Server = settings.Server.Open(options.Folder?.Path, inStep: window is null),
            }
        );
        DebugModel.Instance.CloseDebug = !settings.DebugButton;
        // Without a loading screen, the first frame reads the tables.
        if (options.EmptyStage || options.Level.Length > 0)
            Frame();
    }
}
