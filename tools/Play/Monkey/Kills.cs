using System.Text;
using Engine;
using Engine.Platform;
using Game.Frame;
using Sdk.Storage;

namespace Play;

/// <summary>
/// Keeps a diary of what the player has at the end of each frame, kills the game, and looks the restarted one up in it.
/// </summary>
internal sealed class Kills(Session session, Outing outing, Random dice, MonkeySettings settings)
{
    /// <summary>Printed by a monkey with a diary file once it may be killed.</summary>
    public const string Ready = "Ready to be killed";

    // The save follows a change within a second; a real disk may take its time on top.
    private const double Oldest = 1.25;
    private const double SlowDisk = 2;
    private const double NoteEvery = 0.25;

    private readonly List<Moment> diary = [];
    private readonly List<string> saved = [];
    private FileStream? file;
    private (string Name, long Value)[]? loaded;
    private ulong version;
    private int aimed;

    // Frames until the next kill; null when none is planned. They count only once the change that it waits for has come.
    private int? framesToKill;
    private bool waitsForChange;

    public int Count { get; private set; }

    public void Begin()
    {
        outing.AfterFrame += AfterFrame;
        if (settings.Diary is { } path)
        {
            if (File.Exists(path))
                Judge(Moment.ReadAll(path), SlowDisk);
            file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
        }
        BeginLife();
        if (file is not null)
            Console.WriteLine(Ready);
    }

    /// <summary>Spreads the kills over the actions. Every other one waits until she has just won or spent something.</summary>
    public void Aim(int actionsDone)
    {
        var isOneDue = (long)actionsDone * settings.Kills > (long)aimed * settings.Actions;
        var isLastStillToCome = aimed > Count;
        if (!isOneDue || isLastStillToCome)
            return;
        aimed++;
        waitsForChange = dice.Next(2) == 0;
        framesToKill = dice.Next(waitsForChange ? 3 : 1000);
    }

    public void Finish()
    {
        while (Count < settings.Kills)
            Kill();
        framesToKill = null;
    }

    private void BeginLife()
    {
        diary.Clear();
        saved.Clear();
        loaded = Belongings.Progress();
        version = StorageManager.Instance.LocalVersion;
        Write(Belongings.State());
        StorageManager.Instance.Saving += () =>
        {
            // The system may kill it before the frame ends, where this state is judged.
            saved.Add(Belongings.State());
            file?.Write(Encoding.UTF8.GetBytes(Now(saved[^1]).ToLine()));
        };
    }

    private void AfterFrame()
    {
        var before = diary[^1];
        var state = version == StorageManager.Instance.LocalVersion ? before.State : Belongings.State();
        version = StorageManager.Instance.LocalVersion;
        CheckSaved(before.State, state);
        if (state != before.State || saved.Count > 0 || outing.Now > before.Played + NoteEvery)
            Write(state);
        saved.Clear();
        if (loaded is not null && SceneFsm.mInstance.GetCurrSceneType() == SceneType.Home)
            CheckArrival(loaded);

        if (state != before.State)
            waitsForChange = false;
        if (CountDown())
            Kill();
        else if (Host.IsQuitting)
            Restart(killed: false);
    }

    // What was saved during a frame holds all of its changes or none.
    private void CheckSaved(string before, string after)
    {
        if (saved.Find(each => each != after && each != before) is { } half)
            throw new ScriptException(
                $"a save holds half of a frame's changes. In it: {Difference(half, before)}. Missing: {Difference(after, half)}"
            );
    }

    /// <summary>True in the frame of the kill.</summary>
    private bool CountDown()
    {
        if (waitsForChange || framesToKill is not { } left)
            return false;
        framesToKill = left > 0 ? left - 1 : null;
        return left == 0;
    }

    private void CheckArrival((string Name, long Value)[] atStart)
    {
        loaded = null;
        foreach (var (then, now) in atStart.Zip(Belongings.Progress()))
            if (now.Value < then.Value)
                throw new ScriptException($"on the way from the start to home, {now.Name} fell from {then.Value} to {now.Value}");
    }

    private void Kill()
    {
        Count++;
        Restart(killed: true);
    }

    private void Restart(bool killed)
    {
        var away = dice.Next(2) == 0 ? TimeSpan.Zero : outing.Absence();
        outing.Note($"{(killed ? "KILLED" : "quits")}, back after {away}");
        Write(diary[^1].State);
        session.Restart(killed, away);
        if (killed)
            Judge(diary, 0);
        BeginLife();
    }

    private static void Judge(List<Moment> life, double diskSeconds)
    {
        var state = Belongings.State();
        var end = life[^1];
        var at = life.FindLastIndex(moment => moment.State == state);
        if (at < 0)
            throw new ScriptException(
                $"the restart shows a state that she never had. It has {Difference(state, end.State)}; she had last {Difference(end.State, state)}"
            );
        if (at == life.Count - 1)
            return;
        // The first change that is lost. It should have been saved if she played on for long enough, and the disk had its time
        // after that.
        var lost = life[at + 1];
        var hadToBeSaved = life.Exists(moment => moment.Played > lost.Played + Oldest && moment.Real <= end.Real - diskSeconds);
        if (hadToBeSaved)
            throw new ScriptException(
                $"the restart shows a state that was {end.Played - lost.Played:0.0} s old: {Difference(state, end.State)} in place of {Difference(end.State, state)}"
            );
    }

    private static string Difference(string state, string other) => string.Join(' ', state.Split(' ').Except(other.Split(' ')));

    private Moment Now(string state) => new(outing.Now, Environment.TickCount64 / 1000.0, session.Clock.Now, state);

    private void Write(string state)
    {
        diary.Add(Now(state));
        file?.Write(Encoding.UTF8.GetBytes(diary[^1].ToLine()));
    }
}
