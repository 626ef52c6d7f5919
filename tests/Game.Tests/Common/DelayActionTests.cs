using Engine;
using Sdk.Core;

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
        delays.DebounceInMainThread("k", 500, () => { ran.Add("second"); throw new InvalidOperationException("broken"); });
        delays.DebounceInMainThread("other", 300, () => ran.Add("other"));
        Host.Step(0.45f);
        Assert.Equal(["now", "other"], ran);
        Host.Step(1);
        Assert.Equal(["now", "other", "second"], ran);
    }
}
