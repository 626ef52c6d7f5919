using Engine;
using Engine.Platform;
using Sdk.Storage;

namespace Play;

/// <summary>
/// The monkey's time: runs the frames, looks at the log and the balances after each, and remembers what happened last.
/// </summary>
internal sealed class Outing
{
    private const int TrailLength = 60;

    private readonly Session session;
    private readonly Random dice;
    private readonly Queue<string> trail = [];
    private string? fault;
    private string lastNote = "";
    private ulong checkedVersion;

    public Outing(Session session, Random dice)
    {
        this.session = session;
        this.dice = dice;
        Log.Sink = (level, text) =>
        {
            if (level == LogLevel.Error)
                fault ??= "an error was logged: " + text;
            // The wallets round an overdraft up to nothing.
            else if (text.StartsWith(StorageManager.Overdraft, StringComparison.Ordinal))
                fault ??= $"{text}\n{Environment.StackTrace}";
            else if (level == LogLevel.Warning)
                Travels.Warn(text, lastNote);
        };
    }

    public event Action? AfterFrame;

    public Travels Travels { get; } = new();

    /// <summary>Seconds played, over all restarts.</summary>
    public double Now { get; private set; }

    public long Frames { get; private set; }

    public string Trail => string.Join('\n', trail);

    public void Note(string what)
    {
        if (trail.Count == TrailLength)
            trail.Dequeue();
        lastNote = $"{Now, 10:0.00}  {what}";
        trail.Enqueue(lastNote);
    }

    public void Frame(float seconds = 1 / 60f)
    {
        session.Rush(seconds);
        Now += seconds;
        Frames++;
        Check();
    }

    /// <summary>Called after a frame, and after an order to the game between two frames.</summary>
    public void Check()
    {
        if (Travels.Look() is { } change)
            Note($"    -> {change}");
        CheckLog();
        if (checkedVersion != StorageManager.Instance.LocalVersion)
            Belongings.CheckBalances();
        checkedVersion = StorageManager.Instance.LocalVersion;
        AfterFrame?.Invoke();
    }

    /// <summary>Uses long frames, as on a slow machine: they cost no more than short ones.</summary>
    public void Wait(float seconds)
    {
        for (; seconds > 0.001f; seconds -= Time.LongestFrame)
            Frame(Math.Clamp(seconds, 1 / 60f, Time.LongestFrame));
    }

    /// <summary>A random time from a minute to three days, mostly short.</summary>
    public TimeSpan Absence() => TimeSpan.FromSeconds((int)(60 * Math.Pow(3 * 24 * 60, dice.NextDouble())));

    public void CheckLog()
    {
        if (fault is not null)
            throw new ScriptException(fault);
    }
}
