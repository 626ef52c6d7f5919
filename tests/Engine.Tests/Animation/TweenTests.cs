/*
 * Checks tweens and sequences: where a motion stands at a given time, and which callbacks it
 * calls, in which order and how often. Callbacks write to Notes, and Told gives these joined by
 * commas and begins anew, so each call of it covers only what came since the last. Two theories
 * take their cases from the tables Ends and Motions; the other tests build their own motions. Time
 * moves only through Host.Step, and most motions are linear, so that a place can be worked out
 * from the time.
 */
using System.Numerics;
using Engine.Animation;
using Engine.UI;

namespace Engine.Tests.Animation;

public class TweenTests : Scene
{
    private readonly GameObject node;

    public TweenTests() => node = new GameObject("node");

    /// <summary>
    /// Linear, so that the share of the time is the share of the way. "loop" is noted at the end of
    /// each round, the last one included.
    /// </summary>
    private Tween Listened(Tween tween) =>
        tween
            .SetEase(Ease.Linear)
            .OnStart(() => Notes.Add("start"))
            .OnStep(() => Notes.Add("loop"))
            .OnComplete(() => Notes.Add("complete"))
            .OnKill(() => Notes.Add("kill"));

    [Fact]
    public void AMotionThatIsCompletedAtTheEndOfALoopStaysAtItsGoal()
    {
        // Declared first, because the callback refers to the motion it belongs to. It runs only
        // during a step, when the variable is set.
        Tween? motion = null;
        motion = node.MoveTo(new Vector2(100, 0), 1).SetEase(Ease.Linear).SetLoops(2).OnStep(() => motion!.Complete());
        Host.Step(1.05f);
        // Completed after the first of two rounds. Had the second one begun, the node would be
        // near 5.
        Assert.Equal(100, node.Position.X);
    }

    /// <summary>
    /// A name for the case; what is done half way through a motion of one second from 0 to 100; the callbacks that are called; the
    /// node's place after another second.
    /// </summary>
    public static readonly TheoryData<string, Action<GameObject, Tween>, string, float> Ends = new()
    {
        { "nothing", (_, _) => { }, "start, loop, complete, kill", 100 },
        { "killed", (_, tween) => tween.Kill(), "start, kill", 50 },
        {
            "killed twice",
            (_, tween) =>
            {
                // The first call ends the motion. The others must neither note anything nor move
                // the node on to its goal.
                tween.Kill();
                tween.Kill();
                tween.Complete();
            },
            "start, kill",
            50
        },
        {
            "completed",
            (_, tween) =>
            {
                // Completing runs the same callbacks as a natural end, and the second call finds
                // nothing left to do.
                tween.Complete();
                tween.Complete();
            },
            "start, loop, complete, kill",
            100
        },
        { "kept", (_, tween) => tween.Keep(), "start, loop, complete", 100 },
        {
            "kept and killed",
            (node, tween) =>
            {
                // A kept motion outlives its completion and notes "kill" only when it is killed,
                // here through its node.
                tween.Keep().Complete();
                node.KillTweens();
            },
            "start, loop, complete, kill",
            100
        },
        { "node's tweens killed", (node, _) => node.KillTweens(), "start, kill", 50 },
        { "node's tweens completed", (node, _) => node.KillTweens(complete: true), "start, loop, complete, kill", 100 },
        { "parent's tweens killed", (node, _) => node.Parent!.KillTweens(), "start, loop, complete, kill", 100 },
        { "all below the parent killed", (node, _) => node.Parent!.KillTweens(below: true), "start, kill", 50 },
        { "node destroyed", (node, _) => node.Destroy(), "start, kill", 50 },
        { "node switched off", (node, _) => node.Active = false, "start, loop, complete, kill", 100 },
        { "paused", (_, tween) => tween.Paused = true, "start", 50 },
        { "game time stopped", (_, _) => Time.Scale = 0, "start", 50 },
        {
            "in real time",
            (_, tween) =>
            {
                // A motion in real time goes on although game time stands still.
                tween.SetReal();
                Time.Scale = 0;
            },
            "start, loop, complete, kill",
            100
        },
        { "fails", (_, tween) => tween.OnUpdate(static _ => throw new InvalidOperationException("no")), "start, kill", 50 },
    };

    /// <summary>
    /// The rows hold delegates, which xUnit cannot serialise to list the cases beforehand, so they
    /// are enumerated only when the test runs.
    /// </summary>
    [Theory, MemberData(nameof(Ends), DisableDiscoveryEnumeration = true)]
    public void AMotionEndsOnce(string name, Action<GameObject, Tween> end, string calls, float place)
    {
        var tween = Listened(node.MoveTo(new(100, 0), 1));
        Host.Step(0.5f);
        end(node, tween);
        Host.Step(1);
        // The name stands on both sides only so that a failure tells which case it was.
        Assert.Equal((name, calls), (name, Told()));
        Assert.Equal(place, node.Position.X, 2f);
        // Only a motion that is held up has noted nothing but its start. One that was kept and has
        // completed no longer counts as active, though it is not killed.
        var isActive = calls == "start";
        Assert.Equal((isActive, isActive), (node.HasTweens(), tween.IsActive));
        // The exception of a callback is reported and ends its motion; it does not come out of
        // Host.Step.
        Assert.Equal(name == "fails" ? 1 : 0, Lines.Count);
    }

    /// <summary>Each kind of motion, one second long, after half a second and at its end.</summary>
    public static readonly TheoryData<Func<GameObject, Tween>, Func<GameObject, object>, object, object> Motions = new()
    {
        { static node => node.MoveTo(new(10, 20), 1), static node => node.Position, new Vector2(5, 10), new Vector2(10, 20) },
        { static node => node.MoveBy(new(10, 20), 1), static node => node.Position, new Vector2(5, 10), new Vector2(10, 20) },
        { static node => node.MoveXTo(10, 1), static node => node.Position, new Vector2(5, 0), new Vector2(10, 0) },
        { static node => node.MoveYTo(10, 1), static node => node.Position, new Vector2(0, 5), new Vector2(0, 10) },
        { static node => node.AnchoredTo(new(10, 20), 1), static node => node.Anchored, new Vector2(5, 10), new Vector2(10, 20) },
        { static node => node.CanvasTo(new(110, 20), 1), static node => node.Position, new Vector2(5, 10), new Vector2(10, 20) },
        {
            static node => node.WorldTo(new(1.1f, 0.2f), 1),
            static node => node.Position,
            new Vector2(5, 10),
            new Vector2(10, 20)
        },
        { static node => node.ScaleTo(3, 1), static node => node.Scale, new Vector2(2), new Vector2(3) },
        { static node => node.RotateTo(720, 1), static node => node.Rotation, 360f, 720f },
        { static node => node.SizeTo(new(10, 20), 1), static node => node.Size, new Vector2(5, 10), new Vector2(10, 20) },
        { static node => node.FadeTo(0, 1), static node => node.Get<Group>()!.Alpha, 0.5f, 0f },
        {
            static node => node.Add<Image>().ColorTo(new(55, 155, 255), 1),
            static node => node.Get<Image>()!.Color,
            new Color(155, 205, 255),
            new Color(55, 155, 255)
        },
        {
            static node => node.PathTo([new(105, 0), new(110, 0)], 1),
            static node => node.Position,
            new Vector2(5, 0),
            new Vector2(10, 0)
        },
        { static node => node.PunchScale(1, 1, 2), static node => node.Scale, new Vector2(1), new Vector2(1) },
        { static node => node.Shake(9, 1, 2), static node => node.Position, new Vector2(0), new Vector2(0) },
    };

    [Theory, MemberData(nameof(Motions), DisableDiscoveryEnumeration = true)]
    public void EachMotionPassesThroughItsMiddle(
        Func<GameObject, Tween> start,
        Func<GameObject, object> read,
        object middle,
        object end
    )
    {
        // Sets the node's own place apart from its place on the canvas. The goal 110 on the canvas
        // is 10 within this parent, and so is 1.1 in the world, at 100 canvas units to one of the
        // world. The points of PathTo are canvas places too.
        node.SetParent(new GameObject("parent") { Position = new(100, 0) });
        start(node).SetEase(Ease.Linear);
        Host.Step(0.5f);
        Assert.Equal(Text(middle), Text(read(node)));
        // 1.1 seconds in all, a little past the end.
        Host.Step(0.6f);
        Assert.Equal(Text(end), Text(read(node)));

        // Rounds to one decimal, so that small errors of floats and frames do not count. A tiny
        // negative rest would print as "-0.0", hence the replacement.
        static string Text(object value) =>
            value switch
            {
                Vector2 place => FormattableString
                    .Invariant($"{place.X:0.0} {place.Y:0.0}")
                    .Replace("-0.0", "0.0", StringComparison.Ordinal),
                float number => FormattableString.Invariant($"{number:0.0}"),
                _ => value.ToString()!,
            };
    }

    [Fact]
    public void WhatHasNoWayToGoRestsExactly()
    {
        // The sets gather each distinct value that is shown. If start and goal are equal, each
        // place may add only one, so a single rounding error on the way would make more than 100.
        var counted = new HashSet<float>();
        var columns = new HashSet<float>();
        for (var place = 1; place <= 100; place++)
        {
            var still = new GameObject("still") { Position = new(place, 0) };
            Tweens.Number(place, place, 1, value => counted.Add(value)).SetEase(Ease.Linear);
            still.MoveTo(new(place, 50), 1).SetEase(Ease.Linear).OnUpdate(_ => columns.Add(still.Position.X));
        }
        Host.Step(1.1f);
        Assert.Equal((100, 100), (counted.Count, columns.Count));
    }

    [Fact]
    public void AMotionEndsExactlyAtItsGoal()
    {
        var nodes = new GameObject[100];
        for (var i = 0; i < nodes.Length; i++)
        {
            // Starts such as -1 / 0.3 are not exact as floats, so start plus distance could miss
            // the goal by a little. The comparison below has no tolerance.
            nodes[i] = new("text") { Position = new(0, -i / 0.3f) };
            nodes[i].MoveTo(new(0, 30.5f), 1);
        }
        Host.Step(1.1f);
        Assert.All(nodes, static node => Assert.Equal(30.5f, node.Position.Y));
    }

    [Fact]
    public void AMotionBeginsWhereTheNodeIsAfterItsDelay()
    {
        // The delay lasts until 0.5, the way there until 1.5 and the way back until 2.5.
        Listened(node.MoveTo(new(100, 0), 1).SetDelay(0.5f)).SetLoops(2, backAndForth: true);
        Host.Step(0.4f);
        // Moved during the delay: the motion must start from 50 and not from the place at its
        // creation. Nothing is noted yet, not even the start.
        node.Position = new(50, 0);
        Assert.Equal("", Told());
        Host.Step(0.6f);
        // Half way from 50 to 100, at 1 second.
        Assert.Equal(75, node.Position.X, 1f);
        Host.Step(1);
        // At 2 seconds it is half way back, and so at the same place.
        Assert.Equal(75, node.Position.X, 1f);
        Host.Step(0.6f);
        // Back at the place where it began, after two rounds.
        Assert.Equal(50, node.Position.X, 0.01f);
        Assert.Equal("start, loop, loop, complete, kill", Told());
    }

    /// <summary>
    /// The scaling starts together with the move. InsertCall counts its time from the start of the
    /// sequence, so "early" comes before "last" although it is added later.
    /// </summary>
    private Sequence Parts() =>
        Tweens
            .Sequence()
            .Append(Listened(node.MoveXTo(100, 0.5f)))
            .Join(node.ScaleTo(3, 1).SetEase(Ease.Linear))
            .AppendCall(() => Notes.Add("last"))
            .InsertCall(0.2f, () => Notes.Add("early"))
            .AppendDelay(0.5f);

    /// <summary>
    /// A part is killed only with its sequence, so "kill" follows "done" if the sequence ends by
    /// itself or is completed. Completing runs the parts one after another, hence "early" after the
    /// whole move. If only the node's motions are killed, the sequence goes on without them and
    /// still makes its calls.
    /// </summary>
    [Theory]
    [InlineData("play", "start, early, loop, complete, last, done, kill")]
    [InlineData("complete", "start, loop, complete, early, last, done, kill")]
    [InlineData("kill", "kill")]
    [InlineData("kill node", "kill, early, last, done")]
    [InlineData("destroy node", "kill, early, last, done")]
    public void ASequenceTellsInOrderHoweverItEnds(string how, string calls)
    {
        var sequence = Parts();
        sequence.OnComplete(() => Notes.Add("done"));
        // Parts of a sequence count as motions of their node even before the first step.
        Assert.True(node.HasTweens());
        if (how == "complete")
            sequence.Complete();
        if (how == "kill")
            sequence.Kill();
        if (how == "kill node")
            node.KillTweens();
        if (how == "destroy node")
            node.Destroy();
        Host.Step(1.6f);
        Assert.Equal(calls, Told());
        Assert.False(node.HasTweens());
    }

    /// <summary>
    /// What follows a part begins at its end, so a part that loops for ever has no place in a
    /// sequence.
    /// </summary>
    [Fact]
    public void AnEndlessPartIsRefused() =>
        Assert.Throws<ArgumentException>(() => Tweens.Sequence().Append(node.ScaleTo(2, 1).SetLoops(-1)));

    [Fact]
    public void SeveralMotionsOfANodeEachEndOnce()
    {
        Tween Move(GameObject node, string name) =>
            node.MoveTo(new(100, 0), 0.5f)
                .SetEase(Ease.Linear)
                .OnComplete(() => Notes.Add(name + " complete"))
                .OnKill(() => Notes.Add(name + " kill"));

        Move(node, "plain");
        // Set after the motion was made but before its first step, and still taken as its start:
        // half way from 50 to 100 is 75.
        node.Position = new(50, 0);
        Host.Step(0.25f);
        Assert.Equal(75, node.Position.X, 1);
        Host.Step(0.25f);
        Assert.Equal("plain complete, plain kill", Told());

        var killed = Move(node, "killed");
        // Killed twice, noted once, and never completed.
        killed.Kill();
        killed.Kill();
        // Completes at once, without a step, and is then killed as usual.
        Move(node, "jumped").Complete();
        var kept = Move(node, "kept").Keep();
        var doomed = new GameObject("doomed");
        Move(doomed, "doomed");
        doomed.Destroy();
        Host.Step(0.6f);
        // The kept motion has completed in the step but is not killed; that note comes only with
        // the Kill below.
        Assert.Equal("killed kill, jumped complete, jumped kill, doomed kill, kept complete", Told());
        kept.Kill();
        Assert.Equal("kept kill", Told());
    }

    [Fact]
    public void EachPartOfASequenceEndsOnceInEachLoop()
    {
        // With zero seconds, the part is over as soon as it begins, and must still complete once
        // in each loop.
        Tween Part(string name, float seconds) => node.MoveXTo(100, seconds).OnComplete(() => Notes.Add(name));

        Tweens
            .Sequence()
            .Append(Part("at once", 0))
            .Append(Tweens.Sequence().AppendCall(() => Notes.Add("inner")).AppendDelay(0.3f))
            // As floats, 0.3 and 0.2 are a little more than 0.5.
            .Append(Part("last", 0.2f))
            .SetLoops(2);
        // A loop lasts 0.5 seconds, so this stops 0.4 into the second one, within "last".
        Host.Step(0.9f);
        // Completing adds only the "last" that is still due; "at once" and "inner" of this loop
        // must not come again.
        node.KillTweens(complete: true);
        Assert.Equal("at once, inner, last, at once, inner, last", Told());
    }

    [Fact]
    public void SequencesLoopForwardAndBack()
    {
        // Tied to the node. One loop is half a second there and half a second back.
        Tweens
            .Sequence(node)
            .Append(node.MoveTo(new(100, 0), 0.5f).SetEase(Ease.Linear))
            .AppendCall(() => Notes.Add("there"))
            .Append(node.MoveTo(new(0, 0), 0.5f).SetEase(Ease.Linear))
            .SetLoops(2)
            .OnComplete(() => Notes.Add("done"));
        Host.Step(0.75f);
        // Half way back in the first loop.
        Assert.Equal(50, node.Position.X, 0.5f);
        Host.Step(0.5f);
        // At 1.25 seconds, half way there in the second loop.
        Assert.Equal(50, node.Position.X, 0.5f);
        Host.Step(0.8f);
        // "there" comes once in each loop, "done" only after both.
        Assert.Equal("there, there, done", Told());

        node.ScaleTo(2, 0.2f).SetEase(Ease.Linear).SetLoops(-1, backAndForth: true);
        Host.Step(0.3f);
        // From 1 to 2 in 0.2 seconds, then 0.1 back: 1.5.
        Assert.Equal(1.5f, node.Scale.X, 0.05f);
        node.KillTweens();
        Host.Step(0.3f);
        // An endless motion stops only when killed, and the node then keeps the scale it had.
        Assert.Equal(1.5f, node.Scale.X, 0.05f);
    }
}
