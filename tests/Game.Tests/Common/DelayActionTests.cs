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
        delays.DebounceInMainThread("k", 0, () => ran.Add("now"));
        delays.DebounceInMainThread("k", 500, () => ran.Add("first"));
        Host.Step(0.2f);
        delays.DebounceInMainThread("k", 500, () =>
        {
            ran.Add("second");
            throw new InvalidOperationException("broken");
        });
        delays.DebounceInMainThread("other", 300, () => ran.Add("other"));
        Host.Step(0.45f);
        Assert.Equal(["now", "other"], ran);
        Host.Step(1);
        Assert.Equal(["now", "other", "second"], ran);
    }

    [Fact]
    public void LaterCallsOnlyPutTheFirstOneOff()
    {
        var ran = new List<string>();
        DelayAction.Debounce("k", 1000, () => ran.Add("first"));
        Host.Step(0.5f);
        DelayAction.Debounce("k", 5000, () => ran.Add("second"));
        Host.Step(0.9f);
        Assert.Empty(ran);
        Host.Step(0.2f);
        DelayAction.Debounce("k", 100, () => ran.Add("third"));
        Host.Step(6);
        Assert.Equal(["first", "third"], ran);
    }

    [Fact]
    public void OnlyTheFirstCallOfABurstRuns()
    {
        var ran = 0;
        void Call() => DelayAction.Throttle("k", 1000, () =>
            {
                ran++;
                Call();
            });
        Call();
        Host.Step(0.9f);
        Call();
        Assert.Equal(1, ran);
        Host.Step(0.2f);
        Call();
        Assert.Equal(2, ran);
        DelayAction.Throttle("free", 0, () => ran++);
        DelayAction.Throttle("free", 0, () => ran++);
        DelayAction.Throttle("", 0, () => ran++);
        Assert.Equal(4, ran);
    }

    [Fact]
    public void ServicesHearOfTheWindowAndTheBackKey()
    {
        var heard = new List<string>();
        void Back() => heard.Add("back");
        var device = Device.Instance;
        device.AddBackButtonCallback(static () => throw new InvalidOperationException("broken"));
        device.AddBackButtonCallback(Back);
        ManagerBehaviour.Instance.AddApplicationFocusDelegate(on => heard.Add($"focus {on}"));
        ManagerBehaviour.Instance.AddApplicationPauseDelegate(on => heard.Add($"pause {on}"));
        var frames = 0;
        GeneralUpdate.Instance.Register(() => frames++);
        Keys.Press("Escape");
        Host.Frame(0.02f);
        device.RemoveBackButtonCallback(Back);
        Keys.Press("Escape");
        Host.Frame(0.02f);
        Host.Focus(false);
        Host.Pause(true);
        Assert.Equal(["back", "focus False", "pause True"], heard);
        Assert.Equal(2, frames);
    }
}
