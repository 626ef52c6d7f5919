using Game.App;
using Game.Cards.Rules;
using Game.Cards.Wallet;
using Game.Config.QZ7CfgGame;
using Game.Home;
using Game.UI;
using Sdk.Storage;

namespace Game.Startup;

/// <summary>Signs the player in as soon as it opens and sends them home. Without a server the game goes on all the same.</summary>
[WindowPath("HotelUI/Login")]
public sealed class LoginController : UIWindow
{
    private const int LastBooster = 2000;

    protected override void PrivateAwake() => isPlayDefaultOpenAudio = PopsIn = false;

    protected override void OnOpenWindow(object[] objs)
    {
        StorageManager.RunOnce(Welcome);
        ClientMgr.Instance.BeforeEnterHome();
    }

    // One of everything that helps in a level, and the first star.
    private static void Welcome()
    {
        foreach (var item in QZ7CfgGameConfigManager.Instance.HotelItemConfigList)
            if (item.ItemType <= LastBooster && (CardItemType)item.ItemType is not (CardItemType.Gold or CardItemType.Star or CardItemType.Dollar))
                CardPlayerModle.Instance.AddItemCount((CardItemType)item.ItemType, 1, null);
        UserData.Instance.SetRes(ResourceId.Star, 1);
    }
}
