/*
 * Checks the services that delay, merge or limit calls, then single components and the device's
 * callbacks. DelayActionManager, TimerManager and GeneralUpdate advance with the game's frames, so
 * their tests step the host. DelayAction runs on real time, so its tests sleep or wait. Keys are
 * kept per service, and within a test the same key is reused on purpose to make calls collide.
 */
using System.Diagnostics;
using Engine;
using Engine.Input;
using Sdk.Core;
using Device = Sdk.Core.Device;

namespace Game.Tests.Common;

public sealed class DelayActionTests : Scene
{
    [Fact]
    public void OnlyTheLastCallOfABurstRuns()
    {
        var ran = new List<string>();
        var delays = DelayActionManager.Instance;
        // A delay of zero runs the action within the call and leaves nothing pending.
        delays.DebounceInMainThread("k", 0, () => ran.Add("now"));
        delays.DebounceInMainThread("k", 500, () => ran.Add("first"));
        Host.Step(0.2f);
        delays.DebounceInMainThread("k", 500, () =>
        {
            ran.Add("second");
            throw new InvalidOperationException("broken");
        });
        delays.DebounceInMainThread("other", 300, () => ran.Add("other"));
        // This is 0.65 seconds after "first" was asked for. It would have run at 0.5 but was
        // replaced; "other" was due at 0.5 and has run; "second" is due at 0.7.
        Host.Step(0.45f);
        Assert.Equal(["now", "other"], ran);
        Host.Step(1);
        Assert.Equal(["now", "other", "second"], ran);
    }

    [Fact]
    public void WithoutAnActionNothingHappensAndTheOthersGoOn()
    {
        var frames = 0;
        TimerManager.Instance.AddDelegate(null);
        TimerManager.Instance.AddDelegate(_ => frames++);
        DelayActionManager.Instance.DebounceInMainThread("k", 0, null);
        DelayActionManager.Instance.DebounceInMainThread("k", 10, null);
        SingleActionManager.Instance.ExecuteOnceInFreezeTime("k", 10, null);
        Host.Step(0.5f);
        Assert.True(frames > 0);
        // A missing action is passed over without a line being reported.
        Assert.Empty(Lines);
    }

    // Measured by the clock, without a frame.
    [Fact]
    public void LaterCallsOnlyPutTheFirstOneOff()
    {
        using var done = new ManualResetEventSlim();
        var ran = new List<string>();
        var thread = 0;
        var since = Stopwatch.StartNew();
        DelayAction.Debounce("", 0, () => ran.Add("without a key"));
        DelayAction.Debounce("k", 1000, () =>
        {
            ran.Add("first");
            thread = Environment.CurrentManagedThreadId;
            // Set comes last, so that the list and the thread id are written before the waiting
            // test reads them.
            done.Set();
        });
        Thread.Sleep(200);
        since.Restart();
        // This call's own action and its 5000 ms are dropped, but it starts the first call's 1000
        // ms anew. Without that, the action would run about 0.8 seconds after the restart of the
        // stopwatch, below the 0.99 allowed.
        DelayAction.Debounce("k", 5000, () => ran.Add("second"));
        Assert.True(done.Wait(TimeSpan.FromSeconds(30)));
        Assert.InRange(since.Elapsed.TotalSeconds, 0.99, 4.9);
        Assert.Equal(["first"], ran);
        Assert.NotEqual(Environment.CurrentManagedThreadId, thread);
    }

    [Fact]
    public void OnlyTheFirstCallOfABurstRunsAndOtherServicesKeepTheirKeys()
    {
        var ran = 0;
        // The action calls itself again, so the key has to be taken before the action runs;
        // otherwise this would never end.
        void Call() => DelayAction.Throttle("k", 1000, () =>
            {
                ran++;
                Call();
            });
        Call();
        Call();
        Assert.Equal(1, ran);
        // The same key is still blocked in DelayAction, yet runs here, because each service
        // remembers its own.
        SingleActionManager.Instance.ExecuteOnceInFreezeTime("k", 1000, () => ran++);
        Assert.Equal(2, ran);
        Thread.Sleep(1010);
        Call();
        Assert.Equal(3, ran);
        // With no freeze time both calls run, and the one with an empty key does not: 3 + 2 = 5.
        DelayAction.Throttle("free", 0, () => ran++);
        DelayAction.Throttle("free", 0, () => ran++);
        DelayAction.Throttle("", 0, () => ran++);
        Assert.Equal(5, ran);
    }

    [Fact]
    public void TheFirstSingleComponentTakesItsNodeOverAndAManagerLeavesItsOwnAlone()
    {
        var below = new GameObject("below", new GameObject("scene"));
        var first = below.Add<Lonely>();
        var second = new GameObject("second").Add<Lonely>();
        Assert.Same(first, Lonely.GetInstance());
        // The first component's node is renamed and moved from "scene" to the root. The second
        // arrives when an instance exists, so its node keeps its name.
        Assert.Equal(
            ($"{typeof(Lonely).FullName} (Singleton)", Root.Node, "second"),
            (first.Node.Name, first.Node.Parent, second.Node.Name)
        );
        Assert.Equal("own", new GameObject("own").Add<Boss>().Node.Name);
        first.Node.Destroy();
        // Once the first is gone the second is found as the instance, but its node is not renamed.
        Assert.Equal((second, "second"), (Lonely.GetInstance(), second.Node.Name));
    }

    [Fact]
    public void ServicesHearOfTheWindowAndTheBackKey()
    {
        var heard = new List<string>();
        void Back() => heard.Add("back");
        var device = Device.Instance;
        // This callback throws ahead of the next one, which must be called all the same.
        device.AddBackButtonCallback(static () => throw new InvalidOperationException("broken"));
        device.AddBackButtonCallback(Back);
        ManagerBehaviour.Instance.AddApplicationFocusDelegate(on => heard.Add($"focus {on}"));
        ManagerBehaviour.Instance.AddApplicationPauseDelegate(on => heard.Add($"pause {on}"));
        var frames = 0;
        GeneralUpdate.Instance.Register(() => frames++);
        Keys.Press("Escape");
        Host.Frame(0.02f);
        // The second Escape therefore adds no "back", while the update goes on being called, once
        // in each of the two frames.
        device.RemoveBackButtonCallback(Back);
        Keys.Press("Escape");
        Host.Frame(0.02f);
        Host.Focus(false);
        Host.Pause(true);
        Assert.Equal(["back", "focus False", "pause True"], heard);
        Assert.Equal(2, frames);
    }

    private sealed class Lonely : MonoSingletion<Lonely>;

    private sealed class Boss : Manager<Boss>;
}
