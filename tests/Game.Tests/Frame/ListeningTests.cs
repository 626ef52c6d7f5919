/*
 * Checks that listeners, coroutines, a state machine and time measurements act in the expected
 * order and stop when told to. The callbacks write words into the list heard, which is then
 * compared as a whole, so an extra or missing call fails the test too. Dispatch and Tell act at
 * once, whereas queued events and coroutines need Host.Step to move on.
 */
using System.Collections;
using Engine;
using Game.Common;
using Game.Frame;
using Sdk.Plugins;

namespace Game.Tests.Frame;

public sealed class ListeningTests : Scene
{
    private readonly List<string> heard = [];

    [Fact]
    public void ListenersAreDroppedByNameOrAllTogether()
    {
        var events = EventDispatcher.Instance;
        foreach (var name in (string[])["a", "a", "b"])
            events.AddEventListener(name, message => heard.Add(message.type));
        // The first round drops both listeners of "a" by name, so "b" is heard once; the second
        // clears the rest, and its two calls add nothing.
        foreach (var drop in (Action[])[() => events.RemoveEventListener("a"), events.clearEvent])
        {
            drop();
            EventDispatcher.Tell("a");
            EventDispatcher.Tell("b");
        }
        Assert.Equal(["b"], heard);
    }

    [Fact]
    public void ValuesArriveInTheirOrder()
    {
        var events = GameEventDispatcher.Instance;
        events.AddListener("none", () => heard.Add("-"));
        // Remove returns a bool, so this listener has a result, unlike its neighbours. Dispatch
        // must run it all the same, which takes the "-" out again.
        events.AddListener("answers", () => heard.Remove("-"));
        events.AddListener("three", (int a, int b, int c) => heard.Add($"{a}{b}{c}"));
        events.AddListener("four", (int a, int b, int c, int d) => heard.Add($"{a}{b}{c}{d}"));
        EventDispatcher.Instance.AddEventListener("common", message => heard.Add(string.Concat(message.datas ?? [])));
        events.Dispatch("none");
        events.Dispatch("three", 1, 2, 3);
        events.Dispatch("four", 1, 2, 3, 4);
        // Queued, so it arrives with the step below, after the three dispatched events.
        EventDispatcher.Queue("common", 5, 6, 7, 8);
        Host.Step(0.1f);
        Assert.Equal(["-", "123", "1234", "5678"], heard);
        events.Dispatch("answers");
        Assert.DoesNotContain("-", heard);
    }

    [Fact]
    public void AStoppedRoutineSaysNoMore()
    {
        var routines = CoroutineManager.Instance;
        var first = routines.StartCoroutine(Say("first", 1));
        routines.StartCoroutine(Say("second", 1));
        routines.StartCoroutine(Say("third", 3));
        routines.StopCoroutine(first);
        var owner = new GameObject("Owner").Add<FollowUtil>();
        // The steps of a chain run one after the other, so "too late" is due at 1 + 2 = 3 seconds,
        // just as "third" is. Both are stopped after 2 seconds, and the second step to 4 seconds
        // shows that neither comes.
        owner.StartChain().Sequential(Say("chained", 1), Say("too late", 2));
        Host.Step(2);
        routines.StopAllCoroutines();
        owner.Node.Destroy();
        Host.Step(2);
        // Sorted, because "second" and "chained" fall due at the same second under different
        // owners and their order is not part of the test.
        Assert.Equal(["chained", "second"], heard.Order());
    }

    [Fact]
    public void AMachineGoesBackAndForthBetweenItsLastTwoStates()
    {
        var machine = new FsmStateMachine<List<string>>(heard);
        machine.InitCurrentState(new Named("a"));
        machine.ChangeState(new Named("b"));
        // Going back swaps the current and the previous state, so the first call enters "a" and
        // the second returns to "b".
        machine.ReverToPreviousState();
        machine.ReverToPreviousState();
        Assert.Equal(["a", "b", "a", "b"], heard);
    }

    [Fact]
    public void MeasuredStretchesEndFromTheInsideAndOnce()
    {
        // The recorder and the loading measurement are shared, so what earlier tests left must go
        // before anything is counted.
        APTUtils.Instance.StopRecordingLoadingTime();
        PlatformRecorder.Instance.Clear();
        var loading = new Annotation(Annotation.State.Invalid, Annotation.CutScene.Loadres);
        ProfilerUtils.Begin("outer");
        ProfilerUtils.Begin("inner");
        // The callback ends the measurement twice, but one entry may be recorded.
        APTUtils.Instance.RecordingLoadingTime(loading, static end =>
        {
            end();
            end();
        });
        // Three ends for two begins: the first closes "inner", the second "outer", and the third
        // must record nothing.
        for (var i = 0; i < 3; i++)
            ProfilerUtils.End();
        Assert.Equal(
            [$"{loading}", "inner", "outer"],
            PlatformRecorder.Instance.Of(APTUtils.Service).Select(static call => call.Name)
        );
    }

    private IEnumerator Say(string word, float after) => Game.UI.CommonUtils.DelayWork(after, () => heard.Add(word));

    /// <summary>
    /// Enter writes to the machine's target, here the list heard; Exit writes nothing, so the list
    /// shows entries alone.
    /// </summary>
    private sealed class Named(string name) : FsmState<List<string>>
    {
        public override void Enter(object[] args) => mTarget.Add(name);

        public override void Exit() { }
    }
}
