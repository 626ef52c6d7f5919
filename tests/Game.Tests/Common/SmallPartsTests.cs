using System.Numerics;
using Engine;
using Game.App;
using Game.Common;
using Game.Frame;
using Sdk.Core;

namespace Game.Tests.Common;

public sealed class SmallPartsTests : Scene
{
    [Fact]
    public void ABridgeGivesWayToItsTarget()
    {
        var node = new GameObject("Bridged");
        node.Add<Bridge>();
        Assert.Equal((true, true), (Assert.IsType<PositionFollower>(Assert.Single(node.Components)).IsRunning, node.Active));
    }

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
    public void ANodesOwnEventsReachNobodyElse()
    {
        var (node, heard) = (new GameObject("Own"), new List<string>());
        Assert.False(node.Subscribe<LoginEvent>(static _ => { }));
        Assert.Single(Lines);

        node.Add<ZephraSubject>();
        node.Subscribe<AdsCloseEvent>(_ => heard.Add("own"));
        EventManager.Instance.Subscribe<AdsCloseEvent>(_ => heard.Add("all"));
        node.Notification(new AdsCloseEvent());
        EventManager.Instance.Trigger(new AdsCloseEvent());
        Assert.Equal(["own", "all"], heard);
    }

    [Fact]
    public void TheEntryPassesConsentOnAndFreesWhatLiesUnused()
    {
        var (entry, factory, accepted) = (Root.Find("Game")!.Get<GameMain>()!, RenderTextureFactory.Instance, 0);
        EventDispatcher.Instance.AddEventListener(EventEnum.GDPR_ACCEPTED, _ => accepted++);
        var spare = factory.Create("spare", 8, 8);
        factory.Destroy(spare);

        entry.OnPrivacyAccepted("");
        entry.OnLowMemory();
        Host.Frame(0);

        Assert.Equal(1, accepted);
        Assert.NotSame(spare, factory.Create("new", 8, 8));
    }

    private sealed class Bridge : ComponentBridge
    {
        protected override Component AddTargetComponent() => Add<PositionFollower>();
    }
}
