using Game.Ads;
using Game.Config;
using Game.Frame;
using Game.Hotel;
using Game.Prompts;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;
using static Game.Frame.DebugCfg;

namespace Game.Debug;

// The tab "Hotel": what brings a test player forward quickly.
public sealed partial class DebugModel
{
    // What follows this number in an item's id is its kind.
    private const int CardItems = 50_000;

    public List<DebugCfg> GetHotelCfgs()
    {
        var plugged = new PluggedCommands();
        return
        [
            plugged.Stays("Unlock the next room"),
            plugged.Closes("Unlock a room"),
            plugged.Closes("Turn all hotel lessons off"),
            plugged.Closes("Turn the hotel levels' lessons off"),
            plugged.Closes("Turn the world lessons off"),
            Closes("Forget every lesson", static (_, _) =>
                StorageManager.Instance.GetStorage<StorageSolitaire>().GuideData.Clear()
            ),
            plugged.Closes("Show the interstitials"),
            plugged.Closes("Reset interstitial counts"),
            plugged.Stays("Show the sale notice's state"),
            plugged.Closes("Recheck"),
            plugged.Stays("Start level"),
            plugged.Closes("Win the card level"),
            plugged.Closes("New daily tasks"),
            plugged.Closes("Set the day of tasks"),
            plugged.Closes("Forget the lesson on tasks"),
            plugged.Closes("Finish the running tasks"),
            Closes("Add coins\namount (0)", static (amount, _) => CardPlayerModle.Instance.AddPlayerCoin(Any(amount), null)),
            Closes("Take coins\namount (0)", static (amount, _) => CardPlayerModle.Instance.ReducePlayerCoin(Any(amount), null)),
            Closes("Add energy\namount (0)", static (amount, _) => HotelEnergyModel.Instance.AddEnergy(Any(amount), new())),
            Closes("Hours of unlimited energy\namount (0); here plain energy", static (amount, _) =>
                HotelItemModel.Instance.AddItem(ResourceId.Energy, Any(amount), new())
            ),
            Closes("Add a hotel item\nitem id (0), amount (0)", static (id, amount) =>
                HotelItemModel.Instance.AddItem(Any(id), Any(amount), new())
            ),
            Closes("Add a card game's item\nitem id, amount", static (id, amount) => AddCardItem(id, amount)),
            plugged.Closes("Hotel week from the start"),
            plugged.Closes("Hotel week, next day"),
            plugged.Closes("Ripen the harvest"),
            new("Interstitial", static (_, _) =>
                AdLogicManager.Instance.TryShowInterstitial(InterstitialEnumeration.E_Background)
            ),
            new("Advert\nsee the log", static (_, _) =>
                AdLogicManager.Instance.TryShowRewardedVideo(RewardedVideoPositionEnum.CardPassReward, static (success, text) =>
                    Engine.Log.Info($"success {success} , string = {text}")
                )
            ),
            plugged.Closes("Open a hotel map"),
            plugged.Closes("Like Us"),
            Closes("Rate Us, and note it", static (_, _) =>
            {
                RateUsModel.Instance.ShouldPopUpRateUs();
                RateUsModel.Instance.PopUpRateUs();
            }),
            plugged.Closes("Lack hotel coins"),
            plugged.Stays("Fetch the hotel's letters"),
            Closes("Reset the maps' rewards\ndoes nothing", static (_, _) =>
                ClientMgr.Instance.MapTimeRewardModel?.DebugClearCD()
            ),
            plugged.Stays("Video ladder, from the start"),
            plugged.Stays("Video ladder, no pause"),
            plugged.Stays("Video ladder, all watched"),
            plugged.Stays("Add 100 reputation"),
            plugged.Stays("Show the segment"),
            plugged.Stays("Show the segment's blossom bundles"),
            plugged.Stays("Set the segment"),
            plugged.Closes("Replay a world lesson"),
            plugged.Closes("Play a scene"),
            plugged.Closes("Wipe the save"),
            plugged.Closes("Wear a card skin"),
            plugged.Closes("Own a card skin"),
        ];
    }

    // The wallets refuse what they cannot add or take.
    private static int Any(string input) => Number(input, 0, least: int.MinValue);

    private static void AddCardItem(string id, string amount)
    {
        if (!int.TryParse(id, out var itemId) || !int.TryParse(amount, out var count))
            return;
        var type = (CardItemType)(itemId - CardItems);
        if ((int)type is >= 1 and <= 4 || CardPassItemModle.IsPassBeforeBoostType(type))
            CardPlayerModle.Instance.AddItemCount(type, count, new());
    }
}
