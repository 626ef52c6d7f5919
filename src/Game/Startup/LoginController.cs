using Game.Home;
using Game.UI;

namespace Game.Startup;

/// <summary>Signs the player in as soon as it opens and sends them home. Without a server the game goes on all the same.</summary>
[WindowPath("HotelUI/Login")]
public sealed class LoginController : UIWindow
{
    protected override void PrivateAwake() => isPlayDefaultOpenAudio = PopsIn = false;

    protected override void OnOpenWindow(object[] objs) => ClientMgr.Instance.BeforeEnterHome();
}
