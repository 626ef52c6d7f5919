/*
 * Checks that events reach their subscribers in order of subscription, that one failing handler
 * does not stop the rest, and that an event raised on another thread waits for the next frame.
 */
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
        // Without subscribers a trigger must pass quietly.
        events.Trigger<LoginEvent>().Trigger();
        events.Subscribe<LoginEvent>(static _ => throw new InvalidOperationException());
        var hear = events.Subscribe<LoginEvent>(Hear);
        events.Subscribe<LoginEvent>(_ => heard.Add("next"));
        // Subscribing the same functor again adds nothing, whereas passing the method Hear once
        // more makes a second subscription; hence "login" is heard twice, around "next".
        events.Subscribe(hear);
        events.Subscribe<LoginEvent>(Hear);
        events.Trigger<LoginEvent>().Trigger();
        events.Trigger<DiskFullEvent>().Trigger();
        Assert.Equal(["login", "next", "login"], heard);

        Assert.True(events.Unsubscribe(hear));
        // Removing a functor that was never subscribed still reports true.
        Assert.True(events.Unsubscribe(new EventFunctor<DiskFullEvent>(null)));
        events.Trigger<LoginEvent>().Trigger();
        Assert.Equal(["login", "next", "login", "next", "login"], heard);
    }

    [Fact]
    public async Task OtherThreadsAreHeardInTheFrame()
    {
        Host.Reset(1);
        events.Subscribe<LoginEvent>(Hear);
        await Task.Run(() => events.Trigger<LoginEvent>().TriggerInMainThread());
        // The event is only queued so far; Host.Frame delivers it.
        Assert.Empty(heard);
        Host.Frame(0);
        Assert.Single(heard);
    }

    private void Hear(LoginEvent message) => heard.Add("login");
}
