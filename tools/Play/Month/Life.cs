/*
 * Runs the whole simulated stay, day by day, and prints a line for each day and a summary at the
 * end. Live makes one Life and calls Visit for each visiting hour; Visit moves the clock, then
 * alternates between playing frames and letting the guest act until she is done. Session, script,
 * diary and guest are shared by all the visits. Trouble on the way is thrown as a ScriptException,
 * which Live reports before it returns false.
 */
using Engine;
using Engine.Platform;
using Game.Debug;

namespace Play.Month;

/// <summary>A new player's days in the game itself: three visits a day, the game closed between them.</summary>
internal sealed class Life
{
    // Seconds between two looks at the screen, and seconds without progress after which the player leaves it.
    private const float Glance = 0.3f;
    private const float Patience = 90;
    private const float LongestVisit = 3600;

    private readonly Session session;
    private readonly Script script;
    private readonly Diary diary;
    private readonly Guest guest;
    private readonly LogWatch errors;

    private Life(Session session, int seed, LogWatch errors)
    {
        this.session = session;
        this.errors = errors;
        diary = new Diary(session.Clock);
        // The script plays its frames through Frame, so the diary also sees those that pass while
        // the guest's own commands run.
        script = new Script(Frame, session.Save, Console.WriteLine);
        guest = new Guest(script, diary, seed);
    }

    /// <summary>False after an error in the log, or a screen that she could not leave.</summary>
    public static bool Live(Session session, Settings settings)
    {
        var sink = Log.Sink;
        Log.Sink = (level, text) =>
        {
            // Info and anything below it is dropped, which keeps the table of days readable.
            if (level > LogLevel.Info)
                sink?.Invoke(level, text);
        };
        using var errors = new LogWatch(LogLevel.Error);
        var life = new Life(session, settings.Seed ?? Environment.TickCount, errors);
        var first = session.Clock.Now.Date;
        Console.WriteLine("day             level   won     coins  entries  stars      room  opened by themselves");
        try
        {
            for (var day = 0; day < settings.Days; day++)
            {
                // The day is added before its visits because Visit counts the days: the count is 1
                // throughout the first day.
                life.diary.Days.Add(new Day(first.AddDays(day)));
                foreach (var hour in AveragePlayer.VisitHours)
                    life.Visit(first.AddDays(day).AddHours(hour));
                Console.WriteLine($"{day + 1, 3} {life.diary.Today}");
            }
            session.End();
            // Checked again inside the try, so that an error logged while the session ends also
            // makes the run fail.
            life.CheckLog();
        }
        catch (ScriptException failure)
        {
            Steps.Report($"{session.Clock.Now:ddd dd MMM HH:mm}, level {Diary.Level}", failure, life.script);
            return false;
        }
        Summary.Print(life.diary);
        return true;
    }

    private void Visit(DateTime at)
    {
        var isFirstOfDay = at.Hour == AveragePlayer.VisitHours[0];
        // Only the very first visit begins a session; each later one restarts it. Either way the
        // clock moves by the time still missing: from 08:20 to a visit at 13:00 that is 4 h 40
        // min.
        if (diary.Days.Count > 1 || !isFirstOfDay)
            session.Restart(killed: false, at - session.Clock.Now);
        else
        {
            session.Clock.Pass(at - session.Clock.Now);
            session.Begin();
        }
        diary.BeginVisit();
        guest.BeginVisit(isFirstOfDay);
        var progress = diary.Progress;
        var since = Time.RealNow;
        while (!guest.IsDone)
        {
            // With frames of 0.1 s, three make a look, even if their sum comes out a hair under
            // 0.3.
            for (var look = Time.RealNow + Glance - 0.01; Time.RealNow < look && !script.IsOver; )
                script.Frame();
            if (script.IsOver)
                throw new ScriptException("the game has ended");
            var front = Guest.Front;
            if (progress != diary.Progress)
            {
                // Any change in progress starts the 90 seconds of patience again, so a long visit
                // is fine as long as something moves.
                progress = diary.Progress;
                since = Time.RealNow;
            }
            if (Time.RealNow - since > Patience || Time.RealNow > LongestVisit)
                throw new ScriptException($"she cannot leave {front?.WindowName ?? "the screen"}");
            guest.Act(front);
            CheckLog();
        }
        diary.EndVisit();
    }

    private bool Frame()
    {
        var goesOn = session.Frame();
        diary.Watch();
        return goesOn;
    }

    private void CheckLog() => Steps.CheckLog(errors);
}
