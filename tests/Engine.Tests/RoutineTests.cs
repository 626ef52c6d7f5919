using System.Collections;
using Engine.Animation;

namespace Engine.Tests;

public class RoutineTests : Scene
{
    private readonly List<string> told = [];

    private sealed class Owner : Component
    {
        public Action? InUpdate;

        protected internal override void Update(float dt)
        {
            var action = InUpdate;
            InUpdate = null;
            action?.Invoke();
        }
    }

    private readonly Owner owner;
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
        for (var i = 0; i < waits.Length; i++)
        {
            yield return waits[i]();
            told.Add($"{frame}");
        }
    }

    private static IEnumerator Nothing()
    {
        yield break;
    }

    private IEnumerator Two()
    {
        yield return null;
        yield return null;
    }

    /// <summary>A wait, asked for twice, and the numbers of the frames (0.1 s each) in which the routine goes on.</summary>
    public static readonly TheoryData<string, Func<RoutineTests, object?>, string> Waits = new()
    {
        { "next frame", _ => null, "1 2" },
        { "end of frame", _ => Wait.EndOfFrame, "1 2" },
        { "seconds", _ => Wait.Seconds(0.3f), "3 6" },
        { "no time", _ => Wait.Seconds(0), "1 2" },
        { "real seconds", _ => Wait.RealSeconds(0.2f), "2 4" },
        { "condition", test => Wait.Until(() => test.frame % 4 == 0), "4 8" },
        { "tween", test => test.owner.Node.MoveTo(new(1, 1), 0.2f), "3 5" },
        {
            "killed tween",
            test =>
            {
                var tween = test.owner.Node.MoveTo(new(1, 1), 1);
                Tweens.Delay(0.1f, tween.Kill);
                return tween;
            },
            "2 3"
        },
        { "inner steps", test => test.Two(), "2 4" },
        { "nothing inside", _ => Nothing(), "0 0" },
        { "routine", test => test.owner.StartRoutine(test.Two()), "2 4" },
        {
            "stopped routine",
            test =>
            {
                var other = test.owner.StartRoutine(test.Two());
                other.Stop();
                return other;
            },
            "0 0"
        },
        { "finished task", _ => Task.CompletedTask, "0 0" },
        { "failed task", _ => Task.FromException(new InvalidOperationException("no")), "0 0" },
    };

    [Theory, MemberData(nameof(Waits), DisableDiscoveryEnumeration = true)]
    public void EveryWaitEndsInItsFrame(string name, Func<RoutineTests, object?> wait, string frames)
    {
        var routine = owner.StartRoutine(Steps(() => wait(this), () => wait(this)));
        Run();
        Assert.Equal((name, frames), (name, string.Join(' ', told)));
        Assert.True(routine.IsDone);
    }

    /// <summary>What happens to a routine with one wait behind it and one before it, and how often it still goes on.</summary>
    public static readonly TheoryData<string, Action<RoutineTests, Routine>, string> Ends = new()
    {
        { "nothing", (_, _) => { }, "1 2 3" },
        { "stopped", (_, routine) => routine.Stop(), "1" },
        { "all stopped", (test, _) => test.owner.StopRoutines(), "1" },
        { "component removed", (test, _) => test.owner.Destroy(), "1" },
        { "component switched off", (test, _) => test.owner.Enabled = false, "1 2 3" },
        {
            "node switched off and on",
            (test, _) =>
            {
                test.owner.Node.Active = false;
                test.owner.Node.Active = true;
            },
            "1"
        },
        { "node destroyed", (test, _) => test.owner.Node.Destroy(), "1" },
        { "game time stopped", (_, _) => Time.Scale = 0, "1 2 3" },
        { "a neighbour fails", (test, _) => test.owner.StartRoutine(Fail()), "1 2 3" },
    };

    private static IEnumerator Fail()
    {
        yield return null;
        throw new InvalidOperationException("oops");
    }

    [Theory, MemberData(nameof(Ends), DisableDiscoveryEnumeration = true)]
    public void ARoutineEndsWithItsOwner(string name, Action<RoutineTests, Routine> end, string frames)
    {
        var routine = owner.StartRoutine(Steps(static () => null, static () => null, static () => null));
        Run(1);
        owner.InUpdate = () => end(this, routine);
        Run();
        Assert.Equal((name, frames), (name, string.Join(' ', told)));
        Assert.True(routine.IsDone);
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
        Assert.Equal("closed", string.Join(' ', told));

        IEnumerator Close()
        {
            yield return null;
            owner.Node.Destroy();
            told.Add("closed");
            yield return Wait.EndOfFrame;
            told.Add("never");
        }
    }

    [Fact]
    public void TheNextFrameIsNeverThisOne()
    {
        owner.InUpdate = () => owner.StartRoutine(Steps(static () => null, static () => Wait.EndOfFrame, static () => null));
        Run();
        Assert.Equal("2 2 3", string.Join(' ', told));
    }
}
