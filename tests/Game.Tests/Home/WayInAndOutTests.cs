using Game.Cards.Level;
using Game.Frame;
using Game.Home;

namespace Game.Tests.Home;

public sealed class WayInAndOutTests
{
    [Fact]
    public void OnlyTheFirstStartIsTheFirstAndLeavingALevelIsToldOnce()
    {
        using var player = new Player();
        Assert.True(ClientMgr.Instance.FirstEnterGame);
        player.Restart();
        Assert.False(ClientMgr.Instance.FirstEnterGame);

        var left = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.HotelLevelQuit, _ => left++);
        SolitaireClientManager.Instance.BeforeEnterCardPass();
        player.Do("wait-for CardPassPanel(Clone)\nwait 2");
        Assert.Null(Game.Startup.UiLoadingController.Instance);
        ClientMgr.Instance.QuitLevel(0, won: false);
        Assert.Equal(0, left);
        player.Do("wait-for BtnNextGoToLevel\nwait 1");
        Assert.Equal(1, left);
    }
}
