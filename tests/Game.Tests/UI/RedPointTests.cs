using Engine;
using Engine.UI;
using Game.Frame;
using Game.UI;

namespace Game.Tests.UI;

public sealed class RedPointTests : Scene
{
    private static RedPointCenter center => RedPointCenter.Instance;

    [Fact]
    public void DotsAddUpAlongTheirKeysAndTellOnlyWhatChanged()
    {
        var told = new List<int>();
        EventDispatcher.Instance.AddEventListener(EventEnum.REDPOINT, e => told.Add(((RedPointEvent)e).Value));
        var badge = new GameObject("Badge");
        var number = new GameObject("Number").Add<Label>();
        badge.Add<RedPointController>().SetData("menu.mailbox", number);
        Assert.False(badge.Active);

        center.Set("menu.mailbox.system", 3);
        center.Set("menu.mailbox.friend", 2);
        center.Set("menu.mailbox.friend", 2);
        Host.Frame(0);
        Assert.True(badge.Active);
        Assert.Equal(("5", 5, 5, 0), (number.Text, center.Get("menu.mailbox"), center.Get("menu"), center.Get("men")));
        Assert.Equal([3, 3, 3, 2, 5, 5], told);

        center.Set("menu.mailbox.system", 0);
        center.Set("menu.mailbox.friend", 0);
        Host.Frame(0);
        Assert.False(badge.Active);
        Assert.Empty(Lines);
    }

    [Fact]
    public void OnlyTheEndsOfBranchesAreSet()
    {
        center.Set("menu.set.profile", 1);
        Assert.Empty(Lines);
        center.Set("menu.set.profile.head7", 1);
        Assert.Equal(1, center.Get("menu.set.profile"));

        center.Set("menu.set.profile", 4);
        center.Set("menu", 9);
        center.Set("attic", 1);
        Assert.Equal((1, 0, 3), (center.Get("menu"), center.Get("attic"), Lines.Count));
    }
}
