/*
 * Checks small parts that need little setup each: component bridges, timed moves and fades,
 * events, the game's entry node, prices for waiting, a distance watcher, a pointer relay and a
 * debug config file. The tests do not build on each other. Those about time start something and
 * then let the Host step, and the frames that pass decide the result. Two nested classes at the
 * end serve the bridge test.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Game.App;
using Game.Common;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.Tests.Common;

public sealed class SmallPartsTests : Scene
{
    [Fact]
    public void BridgesGiveWayToTheirTargetsWhichFindEachOther()
    {
        // The original hangs under a loaded template, and its copy is the one whose components are
        // examined.
        var original = new GameObject("Bridged", Resources.Load<GameObject>("pieces/Panel"));
        original.Add<Bridge<Seeker>>();
        original.Add<Bridge<PositionFollower>>();
        var node = GameObject.Instantiate(original);
        original.Destroy();
        Assert.Equal([typeof(Seeker), typeof(PositionFollower)], node.Components.Select(static part => part.GetType()));
        // Seeker stands before PositionFollower, so it can find it only if its OnEnable runs after
        // both targets were added.
        Assert.True(node.Active && node.Get<Seeker>()!.HasFound);
    }

    /// <summary>
    /// After 0.25 of 0.5 seconds x is 5.33 and not 5, as the move is one frame of a sixtieth ahead:
    /// 0.2667 / 0.5 * 10. A duration of 0 must arrive without any waiting.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.25f, 5.33f)]
    [InlineData(0.5f, 1, 10)]
    [InlineData(0, 0, 10)]
    public void AMoveTakesItsTime(float seconds, float waited, float x)
    {
        var node = new GameObject("Moved");
        Host.Step(0.1f);
        CoroutineManager.Instance.StartCoroutine(CommonCoroutine.MoveToForSec(node, new Vector2(10, 0), seconds));
        Host.Step(waited);
        Assert.Equal(x, node.WorldPosition.X, 0.01);
    }

    [Fact]
    public void AFadeCallsBackWhenItIsThroughAndAtOnceWhenNothingIsCovered()
    {
        var fade = new GameObject("Fade").Add<FadeController>();
        var log = "";
        fade.Show(0.5f, () => log += "shown ");
        // The fade takes 0.5 seconds: at 0.4 nothing may be reported yet, and at 0.6 it is
        // through.
        Host.Step(0.4f);
        Assert.Equal("", log);
        Host.Step(0.2f);
        fade.Hide(0.5f, () => log += "hidden ");
        Host.Step(0.6f);
        Assert.False(fade.Node.Active);
        // No step follows this call, so the callback must run inside Hide itself when the node is
        // already hidden.
        fade.Hide(0.5f, () => log += "still hidden");
        Assert.Equal("shown hidden still hidden", log);
    }

    [Fact]
    public void ANodesOwnEventsReachNobodyElse()
    {
        var node = new GameObject("Own");
        var heard = new List<string>();
        // Without a ZephraSubject on the node the subscription comes to nothing: the answer is
        // false and one line is logged.
        Assert.False(node.Subscribe(new EventFunctor<LoginEvent>(null)));
        Assert.Single(Lines);

        node.Add<ZephraSubject>().Subscribe<AdsCloseEvent>(_ => heard.Add("own"));
        EventManager.Instance.Subscribe<AdsCloseEvent>(_ => heard.Add("all"));
        node.Notification<AdsCloseEvent>().Trigger();
        EventManager.Instance.Trigger<AdsCloseEvent>().Trigger();
        // Each trigger reaches one listener. Had either event crossed over, the list would hold
        // more than two entries.
        Assert.Equal(["own", "all"], heard);
    }

    [Fact]
    public void TheEntryPassesConsentOnAndFreesWhatLiesUnused()
    {
        var entry = Root.Find("Game")!.Get<GameMain>()!;
        var factory = RenderTextureFactory.Instance;
        var accepted = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.GDPR_ACCEPTED, _ => accepted++);
        var spare = factory.Create("spare", 8, 8);
        // A texture given back may be handed out again for the same size. After the low memory
        // call it has to be gone, so the next request of 8 x 8 gets another object.
        factory.Destroy(spare);

        entry.OnPrivacyAccepted("");
        entry.OnLowMemory();
        Host.Frame(0);

        Assert.Equal(1, accepted);
        Assert.NotSame(spare, factory.Create("new", 8, 8));
    }

    /// <summary>
    /// ConvertTime counts in milliseconds, so 25 minutes go in as 1,500,000. No wait at all still
    /// costs 1, and a full day of 1440 minutes gives null instead of a price.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(25, 4)]
    [InlineData(60, 7)]
    [InlineData(1440, null)]
    public void AWaitHasItsPriceUpToADay(ulong minutes, int? diamonds) =>
        Assert.Equal(diamonds, TimeResTransporter.Instance.ConvertTime(minutes * 60_000)?.count);

    /// <summary>
    /// The limit lies above 1.4 and not above 1.5 world units; a watcher that is too close switches
    /// its own node off.
    /// </summary>
    [Theory]
    [InlineData(1.5f, true)]
    [InlineData(1.4f, false)]
    public void AWatcherGoesWhenTheOtherComesClose(float away, bool stays)
    {
        var watcher = new GameObject("Watcher").Add<DistanceWatcher>();
        watcher.reference = new GameObject("Other") { WorldPosition = new Vector2(away, 0) };
        Host.Step(0.1f);
        Assert.Equal(stays, watcher.Node.Active);
    }

    [Fact]
    public void ARelayThatWasClearedCallsOnlyItsNewListener()
    {
        var card = new GameObject("Card") { Size = new Vector2(100) };
        var heard = new List<string>();
        card.Add<Engine.UI.Canvas>().Order = 20000;
        CustomPointerClick.Get(card).onClick = _ => heard.Add("old");
        // Get returns the relay already on the card, so clearing it here also removes the listener
        // set one line earlier.
        CustomPointerClick.Get(card).ClearAllLister();
        CustomPointerClick.Get(card).onDown += node => heard.Add(node.Name);
        Pointer.Down(Screen.Size / 2);
        Pointer.Up(Screen.Size / 2);
        Host.Step(0.1f);
        Assert.Equal(["Card"], heard);
    }

    [Fact]
    public void NumbersForTryingComeOnlyWithTheirFile()
    {
        // The missing file gives null, and this answer must not be remembered, since the same
        // property has to read the file once it is there.
        Assert.Null(DebugConfigController.Instance);
        var file = Path.Combine(Directory.CreateTempSubdirectory().FullName, "tries.json");
        File.WriteAllText(file, """{ "_maxEnergy": 9 }""");
        Resources.Cover([new(DebugConfigController.DebugConfigControllerPath + ".json", file)]);
        var read = DebugConfigController.Instance;
        // The cover is shared state and points into the temporary folder, so it is lifted before
        // the folder is deleted.
        Resources.Cover([]);
        Directory.Delete(Path.GetDirectoryName(file)!, true);
        Assert.Equal(9, read?._maxEnergy);
    }

    private sealed class Bridge<T> : ComponentBridge
        where T : Component, new()
    {
        protected override Component AddTargetComponent() => Add<T>();
    }

    /// <summary>
    /// Records in OnEnable whether its neighbour was already there, which makes the order of adding
    /// and enabling visible.
    /// </summary>
    private sealed class Seeker : Component
    {
        public bool HasFound { get; private set; }

        protected override void OnEnable() => HasFound = Get<PositionFollower>() is not null;
    }
}
