using Engine;
using Game.Cards.Rules;
using Game.Cards.Wallet;
using Game.Config.General;
using Game.Frame;
using Game.Home;
using Game.UI;
using Sdk.Core;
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
        SolitaireBIManager.Instance.SendGameEvent("GameEventFteEnterLoginScreen");
        StorageManager.RunOnce(Welcome);
        var hotel = StorageManager.Instance.GetStorage<StorageHotel>();
        if (hotel.LocalFirstRunTimeStamp == 0) hotel.LocalFirstRunTimeStamp = (ulong)Utils.TotalMilliseconds();
        CheckAndFixMapData(hotel.Maps);
        ClientMgr.Instance.BeforeEnterHome();
    }

    // One of everything that helps in a level, and the first star.
    private static void Welcome()
    {
        foreach (var item in QZ7CfgGameConfigManager.Instance.HotelItemConfigList)
            if (item.Id >= ResourceId.Buy5Card && item.ItemType <= LastBooster
                && (CardItemType)item.ItemType is not (CardItemType.Gold or CardItemType.Star or CardItemType.Dollar))
                CardPlayerModle.Instance.AddItemCount((CardItemType)item.ItemType, 1, new(ItemChangeReason.CreateProfile) { boostId = item.ItemType > 1000 ? item.ItemType : 0 });
        StarModel.Instance.SetStarNumber(1);
        StorageManager.Instance.GetStorage<StorageHotel>().IsNewPirce = true;
    }

    /// <summary>Old saves can hold a hotel map several times. What the player has opened stays.</summary>
    public static void CheckAndFixMapData(IList<StorageMap> maps)
    {
        var twice = maps.GroupBy(static map => map.MapId).Where(static same => same.Count() > 1).Select(static same => same.Key).ToHashSet();
        for (var i = maps.Count - 1; i >= 0; i--)
        {
            if (maps[i].Unlock || !twice.Contains(maps[i].MapId)) continue;
            Log.Warning($"Map {maps[i].MapId} stood twice in the save");
            maps.RemoveAt(i);
        }
    }
}
