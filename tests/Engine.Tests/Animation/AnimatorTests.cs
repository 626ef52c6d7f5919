/*
 * Checks how an Animator plays the clips of a prefab: poses, calls, succession, flags and end
 * callbacks. The constructor builds a window whose clips cover the cases, and "appear" starts by
 * itself. The tests then move time on with Host.Step or Host.Frame and look at the node "Root", at
 * what ClipCalls noted and at the animator. The inherited Lines holds what the engine reports,
 * such as missing names; it is not the Lines of ClipCalls.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Prefabs;
using Engine.UI;

namespace Engine.Tests.Animation;

/// <summary>Notes what clips call.</summary>
public sealed class ClipCalls : Component
{
    public List<string> Lines { get; } = [];

    /// <summary>
    /// The clip's Event elements find these methods by name, so a new name here must also change in
    /// the prefab text below.
    /// </summary>
    [ClipCall]
    private void OnShown() => Lines.Add("shown");

    [ClipCall]
    private void Say(string text) => Lines.Add(text);

    // Adds one, which shows that the clip's value arrives as a number and not as a text.
    [ClipCall]
    private void Count(int number) => Lines.Add($"{number + 1}");
}

public class AnimatorTests : Scene
{
    private readonly GameObject window;
    private readonly Animator animator;
    private readonly ClipCalls calls;

    /// <summary>
    /// xUnit makes a new instance for each test, so each begins with "appear" at its start.
    /// </summary>
    public AnimatorTests()
    {
        // "close" names a node and a successor that do not exist, on purpose: a test counts the
        // reports about them.
        window = GameObject.Instantiate(
            Prefab.Read(
                """
                <Node>
                  <Node name="Root" />
                  <Clip name="appear" length="0.5" auto="true" next="idle">
                    <Key node="Root" scale="0:0 0.25:1.5:Linear 0.5:1:Linear" alpha="0:0 0.1:1" />
                    <Event at="0" call="Say" value="begin" /><Event at="0.25" call="Count" value="2" /><Event at="0.5" call="OnShown" />
                  </Clip>
                  <Clip name="idle" loop="true"><Key node="Root" at="0:0,0 1:10,4:Linear" active="0:true 0.5:false" /></Clip>
                  <Clip name="*_in" length="0.2"><Key node="Root" rotation="0:90 0.2:0" /></Clip>
                  <Clip name="Shop_in" length="0.3" />
                  <Clip name="glow" length="1" rate="4"><Key node="Root" at="0:0,0 1:10,4:Linear" /></Clip>
                  <Clip name="close" length="0.1" next="nowhere"><Key node="Gone" scale="0:1" /></Clip>
                </Node>
                """,
                "Window.xml"
            )
        );
        // Added only after "appear" has started, yet its event at 0 still arrives, as the first
        // test shows.
        calls = window.Add<ClipCalls>();
        animator = window.Get<Animator>()!;
    }

    private GameObject Part => window.Find("Root")!;

    [Fact]
    public void AClipRunsCallsAndHandsOverToTheNext()
    {
        // The pose of time 0 shows before any step.
        Assert.Equal((Vector2.Zero, "appear"), (Part.Scale, animator.Current));
        Host.Step(0.25f);
        Assert.Equal(1.5f, Part.Scale.X, 3);
        // The alpha has held its last key since 0.1 seconds.
        Assert.Equal(1, Part.Get<Group>()!.Alpha, 3);
        Host.Step(0.25f);
        Assert.Equal("begin,3,shown", string.Join(",", calls.Lines));
        // "idle" has no key for the scale, so the 1 that "appear" ended on stays.
        Assert.Equal((1, "idle", true), (Part.Scale.X, animator.Current, animator.IsPlaying));
        // Once round, and half way round again.
        Host.Step(1.53f);
        // 1.53 seconds in a loop of one second leave 0.53, which is 5.3 of 10. The node went
        // inactive at 0.5.
        Assert.Equal(5, Part.Anchored.X, 0.5f);
        Assert.False(Part.Active);
        Assert.Empty(Lines);
    }

    [Fact]
    public void AHiddenWindowRestsAndAppearsAnew()
    {
        animator.Play("idle");
        Host.Step(0.53f);
        window.Active = false;
        Host.Step(0.3f);
        // Had the clip run on while hidden, the node would be near 8.3.
        Assert.Equal(5, Part.Anchored.X, 0.5f);
        window.Active = true;
        // Showing the window starts the automatic clip again instead of resuming "idle".
        Assert.Equal("appear", animator.Current);
    }

    [Fact]
    public void ASlowClipShowsFewPosesAndStillItsLast()
    {
        animator.Play("glow");
        // With four poses a second, it still shows the pose of 0.25 seconds.
        Host.Step(0.4f);
        // Without the rate, it would stand at 4 after 0.4 seconds.
        Assert.Equal(2.5f, Part.Anchored.X, 3);
        Host.Step(0.7f);
        Assert.Equal(10, Part.Anchored.X, 3);
    }

    [Fact]
    public void EndCallbacksRunOnlyAtTheEnd()
    {
        List<string> ends = [];
        animator.Play("idle", () => ends.Add("idle"));
        // Neither this callback nor the one before may run, since each clip is cut off by the next
        // Play.
        animator.Play("Shop_in", () => ends.Add("cut off"));
        // The clip with exactly this name is chosen, not the one for all names that end in "_in".
        Assert.Equal(0.3f, animator.Length("Shop_in"));
        // The second half of its 0.2 seconds, at half speed.
        animator.Play("Card_in", () => ends.Add("in"), from: 0.1f, speed: 0.5f);
        Assert.Equal(0.2f, animator.Length("Card_in"));
        // The remaining 0.1 seconds of the clip take 0.2 at half speed: 0.15 is too early, 0.22 is
        // past the end.
        Host.Step(0.15f);
        Assert.Empty(ends);
        Host.Step(0.07f);
        Assert.Equal("in", string.Join(",", ends));
        Assert.False(animator.IsPlaying);
        // A clip that is over leaves its node to others.
        Part.Rotation = 33;
        Host.Step(0.1f);
        // Current still names the clip that is over.
        Assert.Equal((33, "Card_in"), (Part.Rotation, animator.Current));
    }

    [Fact]
    public void WhatIsMissingEndsAtOnceAndIsNamedOnce()
    {
        var ends = 0;
        // Plays the missing clip again from its own end callback, and stops at three so that the
        // test ends.
        void Again()
        {
            ends++;
            if (ends < 3)
                animator.Play("dance", Again);
        }
        Assert.False(animator.Has("dance"));
        animator.Trigger("dance");
        animator.Play("dance", Again);
        Host.Step(0.1f);
        Assert.Equal(3, ends);
        // One Trigger and three Plays asked for the clip, but it is reported once.
        Assert.Contains("'dance'", Assert.Single(Lines));
        animator.Play("close", () => ends++);
        Host.Step(0.2f);
        // The missing node and successor do not keep the clip from ending.
        Assert.Equal(4, ends);
        Assert.Equal(3, Lines.Count);
        Assert.Contains("'Gone'", Lines[1]);
        Assert.Contains("'nowhere'", Lines[2]);
    }

    [Fact]
    public void FlagsAndTriggersPlayStates()
    {
        animator.SetFlag("idle", true);
        Assert.Equal("idle", animator.Current);
        animator.Trigger("appear");
        // The flag is up already, so nothing changes.
        animator.SetFlag("idle", true);
        Assert.Equal("appear", animator.Current);
        // Only a change from down to up plays the state, so the flag must fall first.
        animator.SetFlag("idle", false);
        animator.SetFlag("idle", true);
        Assert.Equal("idle", animator.Current);
        Time.Scale = 0;
        Host.Step(0.5f);
        // Clips follow game time, which stands still at scale 0.
        Assert.Equal(0, animator.Position);
    }

    [Fact]
    public void RunningClipsMakeNoGarbage()
    {
        animator.Play("idle");
        // Gets first-time allocations and the switch to inactive at 0.5 out of the way. The 20
        // measured frames then run from about 0.6 to 0.93, within the same round.
        Host.Step(0.6f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 20; i++)
            Host.Frame(1 / 60f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
