/*
 * Checks the counters behind the red dots of the menus. Values are set at the ends of dotted keys
 * and added up into the keys above them, and a change is sent out as an event that a badge
 * follows. The centre is a shared singleton, so the first test sets its values back to 0.
 */
using Engine;
using Engine.UI;
using Game.Config.Hotel;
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
        // Setting the same value again must tell nobody.
        center.Set("menu.mailbox.friend", 2);
        Host.Step(0.05f);
        Assert.True(badge.Active);
        // "men" is only the beginning of a word in the key, not a part of it, so it counts 0.
        Assert.Equal(("5", 5, 5, 0), (number.Text, center.Get("menu.mailbox"), center.Get("menu"), center.Get("men")));
        // Nodes above hear of a change at once, and those at the ends of the branches after the frame.
        Assert.Equal([3, 3, 5, 5, 3, 2], told);

        center.Set("menu.mailbox.system", 0);
        center.Set("menu.mailbox.friend", 0);
        Host.Step(0.05f);
        Assert.False(badge.Active);
        Assert.Empty(Lines);
    }

    [Fact]
    public void OnlyTheEndsOfBranchesAreSet()
    {
        HotelConfigManager.Instance.InitConfig();
        center.Init();
        // The profile has portraits below it, so this 4 is refused and its value becomes the 1 set
        // on a portrait.
        center.Set("menu.set.profile", 4);
        center.Set("menu.set.profile.head" + HotelConfigManager.Instance.PortaitConfigList[0].Id, 1);
        Assert.Equal(1, center.Get("menu.set.profile"));

        center.Set("menu", 9);
        center.Set("attic", 1);
        // The profile, the menu and the unknown "attic" are each refused with one log line, which
        // makes three.
        Assert.Equal((1, 0, 3), (center.Get("menu"), center.Get("attic"), Lines.Count));
    }
}
