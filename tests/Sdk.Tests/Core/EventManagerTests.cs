using Engine;
using Sdk.Core;

namespace Sdk.Tests.Core;

public sealed class EventManagerTests
{
    private readonly EventManager events = new();
    private readonly List<string> heard = [];

    [Fact]
    public void EachHandlerHearsAnEventOnceAndAFailingOneStopsNobody()
    {
        Log.Sink = null;
        events.Trigger(new LoginEvent());
        events.Subscribe<LoginEvent>(static _ => throw new InvalidOperationException());
        events.Subscribe<LoginEvent>(Hear);
        events.Subscribe<LoginEvent>(_ => heard.Add("next"));
        events.Subscribe<LoginEvent>(Hear);
        events.Trigger(new LoginEvent());
        events.Trigger(new DiskFullEvent());
        Assert.Equal(["login", "next"], heard);

        events.Unsubscribe<LoginEvent>(Hear);
        events.Unsubscribe<DiskFullEvent>(static _ => { });
        events.Trigger(new LoginEvent());
        Assert.Equal(["login", "next", "next"], heard);
    }

    [Fact]
    public async Task OtherThreadsAreHeardInTheFrame()
    {
        Host.Reset(1);
        events.Subscribe<LoginEvent>(Hear);
        await Task.Run(() => events.TriggerInMainThread(new LoginEvent()));
        Assert.Empty(heard);
        Host.Frame(0);
        Assert.Single(heard);
    }

    private void Hear(LoginEvent message) => heard.Add("login");
}
