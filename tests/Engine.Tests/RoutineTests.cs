/*
 * Checks when routines go on after each kind of wait and what ends them. Steps builds a routine
 * that notes the number of the frame each time it goes on, and Run counts the frames while it
 * plays them, so a test compares a short list of numbers. Owner carries the routines and lets a
 * test act from inside an Update. The tables Waits and Ends hold a case in each row, and the later
 * tests follow single routines through their order of steps.
 */
using System.Collections;
using Engine.Animation;

namespace Engine.Tests;

public class RoutineTests : Scene
{
    private sealed class Owner : Component
    {
        /// <summary>
        /// Runs once, in the next Update. It is cleared before the call, so that an action which
        /// sets another does not lose it.
        /// </summary>
        public Action? InUpdate;

        protected internal override void Update(float dt)
        {
            var action = InUpdate;
            InUpdate = null;
            action?.Invoke();
        }
    }

    private readonly Owner owner;
    /// <summary>
    /// Raised before the frame is played, so what happens in the first frame is noted as 1, and
    /// what happens before any frame as 0.
    /// </summary>
    private int frame;

    public RoutineTests() => owner = new GameObject("owner").Add<Owner>();

    private void Run(int frames = 10)
    {
        for (var i = 0; i < frames; i++)
        {
            frame++;
            Host.Frame(0.1f);
        }
    }

    private IEnumerator Steps(params Func<object?>[] waits)
    {
        foreach (var wait in waits)
        {
            // Each wait is created only when the routine reaches it, so its time starts there and
            // not at the start of the routine.
            yield return wait();
            Notes.Add($"{frame}");
        }
    }

    private static IEnumerator Nothing()
    {
        // Makes this an iterator that ends without a single wait; whoever waits for it goes on at
        // once.
        yield break;
    }

    private IEnumerator Two()
    {
        yield return null;
        yield return null;
    }

    /// <summary>
    /// A name for the case; a wait, asked for twice; the numbers of the frames, 0.1 seconds each, in which the routine goes on.
    /// </summary>
    public static readonly TheoryData<string, Func<RoutineTests, object?>, string> Waits = new()
    {
        { "next frame", _ => null, "1, 2" },
        { "end of frame", _ => Wait.EndOfFrame, "1, 2" },
        { "seconds", _ => Wait.Seconds(0.3f), "3, 6" },
        { "no time", _ => Wait.Seconds(0), "1, 2" },
        { "real seconds", _ => Wait.RealSeconds(0.2f), "2, 4" },
        { "condition", test => Wait.Until(() => test.frame % 4 == 0), "4, 8" },
        { "tween", test => test.owner.Node.MoveTo(new(1, 1), 0.2f), "3, 5" },
        {
            "killed tween",
            test =>
            {
                // Left alone this tween would take ten frames; killing it must release the routine
                // that waits for it.
                var tween = test.owner.Node.MoveTo(new(1, 1), 1);
                Tweens.Delay(0.1f, tween.Kill);
                return tween;
            },
            "2, 3"
        },
        { "inner steps", test => test.Two(), "2, 4" },
        { "nothing inside", _ => Nothing(), "0, 0" },
        { "routine", test => test.owner.StartRoutine(test.Two()), "2, 4" },
        {
            "stopped routine",
            test =>
            {
                // A stopped routine counts as finished, so waiting for it costs no frame and both
                // notes say 0.
                var other = test.owner.StartRoutine(test.Two());
                other.Stop();
                return other;
            },
            "0, 0"
        },
        { "finished task", _ => Task.CompletedTask, "0, 0" },
        { "failed task", _ => Task.FromException(new InvalidOperationException("no")), "0, 0" },
    };

    /// <summary>
    /// The rows hold delegates, which the test runner cannot store as text, so they are listed only
    /// when the test runs.
    /// </summary>
    [Theory, MemberData(nameof(Waits), DisableDiscoveryEnumeration = true)]
    public void EveryWaitEndsInItsFrame(string name, Func<RoutineTests, object?> wait, string frames)
    {
        // The same wait twice shows that the second starts afresh: the condition still holds in
        // frame 4 when it is asked for again, yet the routine goes on in frame 8.
        var routine = owner.StartRoutine(Steps(() => wait(this), () => wait(this)));
        Run();
        // The name is compared with itself only to make a failure tell which case it was.
        Assert.Equal((name, frames), (name, Told()));
        Assert.True(routine.IsDone);
    }

    /// <summary>
    /// A name for the case; what happens to a routine after the first of its three waits; the frames in which it went on.
    /// </summary>
    public static readonly TheoryData<string, Action<RoutineTests, Routine>, string> Ends = new()
    {
        { "nothing", (_, _) => { }, "1, 2, 3" },
        { "stopped", (_, routine) => routine.Stop(), "1" },
        { "all stopped", (test, _) => test.owner.StopRoutines(), "1" },
        { "component removed", (test, _) => test.owner.Destroy(), "1" },
        { "component switched off", (test, _) => test.owner.Enabled = false, "1, 2, 3" },
        {
            "node switched off and on",
            (test, _) =>
            {
                // Switching off ends the routine for good, even if the node is on again within the
                // same Update.
                test.owner.Node.Active = false;
                test.owner.Node.Active = true;
            },
            "1"
        },
        { "node destroyed", (test, _) => test.owner.Node.Destroy(), "1" },
        { "game time stopped", (_, _) => Time.Scale = 0, "1, 2, 3" },
        { "a neighbour fails", (test, _) => test.owner.StartRoutine(Fail()), "1, 2, 3" },
    };

    private static IEnumerator Fail()
    {
        // The failure comes a frame after the start, from the engine's own loop and not from the
        // call that starts the routine.
        yield return null;
        throw new InvalidOperationException("oops");
    }

    [Theory, MemberData(nameof(Ends), DisableDiscoveryEnumeration = true)]
    public void ARoutineEndsWithItsOwner(string name, Action<RoutineTests, Routine> end, string frames)
    {
        var routine = owner.StartRoutine(Steps(static () => null, static () => null, static () => null));
        Run(1);
        // Acts in the Update of frame 2, before the routine would go on in that frame, which is
        // why the cases that end it note only 1.
        owner.InUpdate = () => end(this, routine);
        Run();
        Assert.Equal((name, frames), (name, Told()));
        Assert.True(routine.IsDone);
        // Only the failing neighbour leaves a line, which names the component and its node.
        Assert.Equal(
            name == "a neighbour fails" ? 1 : 0,
            Lines.Count(static line => line.Contains("Owner on 'owner'") && line.Contains("oops"))
        );
    }

    [Fact]
    public void OneThatDestroysItsNodeRunsToItsNextWait()
    {
        owner.StartRoutine(Close());
        Run();
        Assert.Equal("closed", Told());

        IEnumerator Close()
        {
            yield return null;
            // Destroying the node cannot interrupt code that is already running: the next note is
            // still made, and only the wait after it is never resumed.
            owner.Node.Destroy();
            Notes.Add("closed");
            yield return Wait.EndOfFrame;
            Notes.Add("never");
        }
    }

    [Fact]
    public void TheNextFrameIsNeverThisOne()
    {
        // Started in the Update of frame 1, the routine must not go on before frame 2. The end of
        // that same frame is then still to come, so the notes are 2, 2, 3.
        owner.InUpdate = () => owner.StartRoutine(Steps(static () => null, static () => Wait.EndOfFrame, static () => null));
        Run();
        Assert.Equal("2, 2, 3", Told());
    }

    private static IEnumerator Walk(List<string> steps)
    {
        steps.Add("now");
        yield return null;
        steps.Add("next");
        yield return Inner(steps);
        yield return Wait.Seconds(0.5f);
        steps.Add("later");
        yield return Wait.EndOfFrame;
        steps.Add("end");
    }

    private static IEnumerator Inner(List<string> steps)
    {
        steps.Add("inner");
        yield return null;
        steps.Add("inner end");
    }

    [Fact]
    public void RoutinesRunAtOnceWaitAndEndWithTheirOwner()
    {
        List<string> steps = [];
        // Fails in the next frame beside the routine under test, which has to go on regardless.
        owner.StartRoutine(Fail());
        var routine = owner.StartRoutine(Walk(steps));
        // Starting runs the routine at once up to its first wait, before any frame.
        Assert.Equal("now", string.Join(",", steps));
        Host.Frame(0.01f);
        Host.Frame(0.01f);
        // The first frame goes on and enters Inner within the same frame; the second ends Inner
        // and begins the half second.
        Assert.Equal("now,next,inner,inner end", string.Join(",", steps));
        // 0.45 seconds are short of the 0.5, and the 0.1 that follow pass it; 'later' and 'end'
        // then come in the same step.
        Host.Step(0.45f);
        Assert.Equal(4, steps.Count);
        Host.Step(0.1f);
        Assert.Equal("end", steps[^1]);
        Assert.True(routine.IsDone);
        Assert.Contains(Lines, line => line.Contains("oops"));

        steps.Clear();
        owner.StartRoutine(Walk(steps));
        owner.Node.Active = false;
        Host.Step(1);
        owner.Node.Active = true;
        Host.Step(1);
        // Neither the time spent switched off nor switching on again brings the routine back.
        Assert.Equal("now", string.Join(",", steps));
        owner.Node.Active = false;
        // On an inactive node a routine is done without running its first step, so the list still
        // holds just the earlier 'now'.
        Assert.True(owner.StartRoutine(Walk(steps)).IsDone);
        Assert.Single(steps);
    }
}
