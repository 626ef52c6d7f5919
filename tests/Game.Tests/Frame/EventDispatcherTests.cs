/*
 * Checks how events reach their listeners through the shared EventDispatcher and through the typed
 * listeners of EventListeners. Tell reaches a listener at once, while DispatchEvent and Queue hold
 * the event until Host.Frame delivers it, so the tests queue, run a frame and then compare the
 * list heard. Hear writes an event's type and values into that list, which makes the order and
 * number of deliveries visible. Failures and mismatches in listeners show up in Lines, not as
 * exceptions at the sender.
 */
using Engine;
using Game.Frame;

namespace Game.Tests.Frame;

public sealed class EventDispatcherTests : Scene
{
    private static EventDispatcher Bus => EventDispatcher.Instance;
    private readonly List<string> heard = [];

    [Fact]
    public void ADestroyedComponentHearsNothingMoreHoweverItIsTold()
    {
        var ear = new GameObject("Ear").Add<Ear>();
        Bus.AddEventListener("A", ear.Hear);
        EventDispatcher.Tell("A");
        // Heard lives on the component object, so the count can still be read once the node is
        // destroyed; more than 1 would mean that Tell or Announce had still got through.
        ear.Node.Destroy();
        EventDispatcher.Tell("A");
        EventDispatcher.Announce("A");
        Assert.Equal(1, ear.Heard);
    }

    [Fact]
    public void QueuedEventsArriveInTheNextFrameOnlyIfSomebodyListened()
    {
        // Without a listener the event is refused and not kept: Hear is added before the next
        // frame and still gets nothing.
        Assert.False(Bus.DispatchEvent(new BaseEvent("A")));
        Bus.AddEventListener("A", Hear);
        Host.Frame(0);
        Assert.Empty(heard);

        // The same method is now registered twice, so one event is heard twice.
        Bus.AddEventListener("A", Hear);
        Assert.True(Bus.DispatchEvent(new BaseEvent("A", 1)));
        Assert.Empty(heard);
        Host.Frame(0);
        Assert.Equal(["A1", "A1"], heard);

        Bus.RemoveEventListener("A", Hear);
        Bus.DispatchEvent(new BaseEvent("A", 2));
        // The last removal comes after the send but before the frame. An event already sent must
        // not reach a listener that has left, so the count stays at 2.
        Bus.RemoveEventListener("A", Hear);
        Host.Frame(0);
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void AListenerThatFailsOrSendsMoreDoesNotStopTheOthers()
    {
        Bus.AddEventListener("A", _ => throw new InvalidOperationException("broken"));
        Bus.AddEventListener("A", Hear);
        // Sends another B while A is being delivered. It lines up behind the waiting B2 and still
        // arrives within the same Host.Frame.
        Bus.AddEventListener("A", _ => Bus.DispatchEvent(new BaseEvent("B", 3)));
        Bus.AddEventListener("B", Hear);
        Bus.DispatchEvent(new BaseEvent("A", 1));
        Bus.DispatchEvent(new BaseEvent("B", 2));
        Host.Frame(0);
        Assert.Equal(["A1", "B2", "B3"], heard);
        Assert.Contains("broken", Assert.Single(Lines));
    }

    [Fact]
    public void PartnersReadTheValuesOfQueuedEventsAsMembers()
    {
        Bus.AddEventListener("A", message => heard.Add(
                message switch
                {
                    CommonEvent<int> one => $"{one.Data}",
                    CommonEvent<string, int> two => two.Data1 + two.Data2,
                    CommonEvent<int, int, int> three => $"{three.Data3}",
                    CommonEvent<int, int, int, bool, bool> five => $"{five.Data5}",
                    CommonEvent => "none",
                    _ => "?",
                }
            ));
        // Registered after the switch, so the results come in pairs: for "b" and 2 the switch
        // gives "b2", then Hear gives "Ab2".
        Bus.AddEventListener("A", Hear);
        EventDispatcher.Queue("A");
        EventDispatcher.Queue("A", 1);
        EventDispatcher.Queue("A", "b", 2);
        EventDispatcher.Queue("A", 1, 2, 3);
        EventDispatcher.Queue("A", 1, 2, 3, false, true);
        Host.Frame(0);
        Assert.Equal(["none", "A", "1", "A1", "b2", "Ab2", "3", "A123", "True", "A123FalseTrue"], heard);
    }

    [Fact]
    public void EventsOfOtherThreadsAreNeverLostHoweverLongAListenerTakes()
    {
        // The listener waits for a send from another thread. If delivery held a lock that
        // DispatchEvent needs, that task could not finish, and the limit of 5000 ms keeps the test
        // from hanging.
        Bus.AddEventListener("Slow", _ => Task.Run(() => Assert.True(Bus.DispatchEvent(new BaseEvent("A", 1)))).Wait(5000));
        Bus.AddEventListener("A", Hear);
        Bus.DispatchEvent(new BaseEvent("Slow"));
        Host.Frame(0);
        Assert.Equal(["A1"], heard);
    }

    [Fact]
    public void AMessageOfAnotherShapeIsNamedInTheLogAndNotHeard()
    {
        var events = new EventListeners();
        events.Add<int>("Bought", id => heard.Add($"{id}"));
        events.Add<int, string>("Named", (id, name) => heard.Add(name + id));
        events.Add("Perhaps", message => heard.Add($"{message.Optional(0, or: 4)}{message.Optional<string>(1)}"));
        EventDispatcher.Tell("Bought", 1);
        // The surplus true is ignored, as the listener takes two values.
        EventDispatcher.Tell("Named", 2, "a", true);
        EventDispatcher.Queue("Bought", 3);
        EventDispatcher.Queue("Perhaps");
        Host.Frame(0);
        Assert.Equal(["1", "a2", "3", "4"], heard);
        Assert.Empty(Lines);

        // A long is not converted to int, and below one value is too few for two: both listeners
        // are skipped, and the log names the expected and the received types.
        EventDispatcher.Tell("Bought", 1L);
        EventDispatcher.Tell("Named", 2);
        // The 5 is read, but 6 is no string, so the second place yields nothing. The mismatch is
        // logged and the listener still adds "5".
        EventDispatcher.Tell("Perhaps", 5, 6);
        Assert.Equal(["1", "a2", "3", "4", "5"], heard);
        Assert.Collection(
            Lines,
            line =>
                Assert.EndsWith(
                    "Event Bought, heard by EventDispatcherTests: expected (System.Int32), came (System.Int64)",
                    line
                ),
            line =>
                Assert.EndsWith(
                    "Event Named, heard by EventDispatcherTests: expected (System.Int32, System.String), came (System.Int32)",
                    line
                ),
            line => Assert.Contains("Event Perhaps", line)
        );
        events.RemoveAll();
        Assert.False(Bus.HasListener("Bought"));
    }

    /// <summary>
    /// Without datas just the type is written; values follow with no separator, so 1, 2, 3 under A
    /// read "A123".
    /// </summary>
    private void Hear(BaseEvent message) => heard.Add(message.type + string.Concat(message.datas ?? []));

    private sealed class Ear : Component
    {
        public int Heard { get; private set; }

        public void Hear(BaseEvent message) => Heard++;
    }
}
