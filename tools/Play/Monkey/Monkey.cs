/*
 * Runs one seeded session of random play from start to verdict. Run builds the monkey, and Play
 * loops over the actions: a trip home when it is due, at times a stretch of proper play or a clock
 * jump, then one deed of the hands. Checks throw a ScriptException, which Run turns into a
 * picture, the trail and the command line for another try. All parts draw from the same dice, so
 * the order of the throws belongs to what a seed means. Memory is measured only in runs without
 * kills.
 */
using System.Diagnostics;
using Engine.Drawing;
using Engine.Input;
using Engine.Platform;
using Game.Debug;
using Game.Frame;
using Game.Hotel;
using Game.UI;

namespace Play;

/// <summary>
/// Taps at random through the whole game. Now and then it plays properly, to make progress, and goes home, to check that this is
/// always possible.
/// </summary>
internal sealed class Monkey
{
    /// <summary>
    /// A mean, not a fixed step: the gap is drawn from 0 to 799 actions.
    /// </summary>
    private const int HomeEvery = 400;
    /// <summary>
    /// Each action has a chance of one in 350, so jumps may also follow each other closely.
    /// </summary>
    private const int JumpEvery = 350;

    private readonly Settings settings;
    private readonly Session session;
    private readonly Random dice;
    private readonly Outing outing;
    private readonly Hands hands;
    private readonly Gauges gauges = new();
    /// <summary>
    /// Null unless kills or a diary were asked for.
    /// </summary>
    private readonly Kills? kills;
    private int done;
    private int homecomings;

    private Monkey(Session session, Settings settings)
    {
        this.session = session;
        this.settings = settings;
        // The seed must have been filled in before; a missing one throws here.
        dice = new Random(settings.Seed!.Value);
        outing = new Outing(session, dice);
        hands = new Hands(outing, dice, new Targets(dice, pays: !settings.Monkey.IsThrifty));
        if (settings.Monkey.Kills > 0 || settings.Monkey.Diary is not null)
            kills = new Kills(session, outing, dice, settings.Monkey);
        else
            outing.Travels.Met += gauges.Watch;
    }

    /// <summary>
    /// Returns false for a ScriptException only; any other exception passes through to the caller.
    /// </summary>
    public static bool Run(Session session, Settings settings)
    {
        var monkey = new Monkey(session, settings);
        var watch = Stopwatch.StartNew();
        try
        {
            monkey.Play();
        }
        catch (ScriptException failure)
        {
            var picture = Path.GetFullPath($"shots/monkey-{settings.Seed}.png");
            Picture.Save(picture);
            Console.Error.WriteLine(
                $"{monkey.outing.Trail}\nFAILED at action {monkey.done} with seed {settings.Seed}: {failure.Message}\nOpen: {Travels.Where}\nPicture: {picture}"
            );
            // The first argument is the program itself and is left out.
            Console.Error.WriteLine($"Again: Play {string.Join(' ', Environment.GetCommandLineArgs()[1..])}");
            return false;
        }
        monkey.Report(watch.Elapsed);
        return true;
    }

    private void Play()
    {
        RenderTexture.StaysBlack = true;
        session.Begin();
        // Comes after the session has begun, because it reads the belongings for the first entry
        // of the diary.
        kills?.Begin();
        for (var nextHome = dice.Next(2 * HomeEvery); done < settings.Monkey.Actions; done++)
        {
            if (done >= nextHome)
            {
                GoHome();
                nextHome = done + dice.Next(2 * HomeEvery);
                if (settings.Monkey.SideDoors && dice.Next(4) > 0)
                    SideDoors.Open(outing, dice);
            }
            // Random hands alone would never win a level.
            if (dice.Next(SceneFsm.mInstance.GetCurrSceneType() is SceneType.CardPass or SceneType.HotelGame ? 30 : 200) == 0)
                PlayInEarnest();
            if (dice.Next(JumpEvery) == 0)
                Jump();
            // Must come before the deed, whose frames count down to the kill. With 1000 actions
            // and 4 kills, they are planned from actions 1, 251, 501 and 751 on, each only once
            // the one before has happened.
            kills?.Aim(done);
            hands.Act();
        }
        // Carries out the kills that are still owed, before the last walk home, so that this also
        // starts from a restarted game.
        kills?.Finish();
        GoHome();
        // Returns at once with fewer than 40 readings, so a verdict takes roughly 16,000 actions,
        // and a run with kills gets none.
        gauges.Judge();
        session.End();
        // No frame follows the end of the session, so an error logged while it closes would
        // otherwise go unnoticed.
        outing.CheckLog();
    }

    /// <summary>
    /// A trip counts only once the walk has returned without throwing.
    /// </summary>
    private void GoHome()
    {
        new WayHome(outing, dice).Walk();
        homecomings++;
        Headless.DropOldPictures();
        // Memory is a matter of one long sitting.
        if (kills is null)
            gauges.Read();
    }

    // Proper play stops at a random moment, so that random taps also meet the windows after a win.
    private void PlayInEarnest()
    {
        outing.Note("plays in earnest");
        if (ClientMgr.Instance.MapBaseController is { } hotel)
        {
            hotel.Bot = new HotelBot(hotel.Floor, dice.Next(4) > 0 ? BotSkill.Quick : BotSkill.Asleep, dice.Next());
            // Ends after at most 399 rounds, or sooner when the hotel is gone or a window opens,
            // which is then left to the random hands.
            for (var left = dice.Next(400); left > 0 && hotel && UIManager.Instance.Stack.Count == 0; left--)
                outing.Wait(Pupil.TryFollow() ? 0.2f : 0.5f);
            // Takes the bot away again, so that the hands play alone from here.
            hotel.Bot = null;
            return;
        }
        // Outside the hotel game, this lasts at most 149 rounds of 0.4 s, about a minute.
        for (var left = dice.Next(150); left > 0; left--)
        {
            if (DebugModel.IsPastLoading)
                Pupil.GoOn();
            Pointer.Leave();
            outing.Wait(0.4f);
            // An open window ends it with a chance of one in eight per round, so some windows are
            // still handled properly.
            if (UIManager.Instance.Stack.Count > 0 && dice.Next(8) == 0)
                return;
        }
    }

    private void Jump()
    {
        var span = outing.Absence();
        // One jump in twenty sets the clock back.
        if (dice.Next(20) == 0)
            span = -span;
        outing.Note($"the clock jumps by {span}");
        session.Clock.Pass(span);
    }

    /// <summary>
    /// Reached only after a run without failure. The hours are game time over all restarts, the
    /// seconds real time.
    /// </summary>
    private void Report(TimeSpan took)
    {
        Console.WriteLine(outing.Travels.Report());
        Console.WriteLine(gauges.Report());
        Console.WriteLine(
            $"Monkey: {done} actions, {homecomings} times home, {kills?.Count ?? 0} kills, {outing.Now / 3600:0.0} hours of play in {took.TotalSeconds:0} s; "
                + $"seed {settings.Seed} ends after {outing.Frames} frames with {Belongings.Summary}"
        );
    }
}
