/*
 * Registers the hotel economy's launch work, home reward, unlock check and developer commands with
 * the game's sockets. Plug only hands over callbacks: each looks up its model when it runs, so
 * registering does not touch the models. PlugCounters, called last, adds the purchase and shortage
 * windows, as samples and as commands with typed values. Commands that need a hotel map pass its
 * model through Prepared, which stops them with a message when there is none.
 */
using Engine;
using Game.Frame;
using Game.Rooms;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Hotel;

/// <summary>The hotel's reputation, upgrades and rewards.</summary>
public sealed class EconomyFeature : Feature
{
    private const string Tab = "Hotel";
    private const int ReputationRoom = 2;
    private const int Booster = 601;

    private static HotelReputationModel Reputation => HotelReputationModel.Instance;

    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () => Reputation.Init());
        game.AtHome("NewVersionReward", static () => NewVersionModel.Instance.TryShowReward());
        // Until somebody asks for it, reputation stays off.
        game.OnRequest("ReputationUnlockCheck", static () =>
        {
            // With no current room the left side is null, which also differs from 2, so the answer
            // is false and the model is not asked.
            if (RoomManager.Instance.CurrentInRoom?.Id != ReputationRoom)
                return false;
            return Reputation.OnUnlockReputationCheck();
        });

        // Skips the room check of the request above, so it also works outside room 2.
        game.Command(Tab, "Switch reputation on", static (_, _) => Reputation.OnUnlockReputationCheck());
        game.Command(Tab, "Add 100 reputation", static (_, _) => Reputation.DebugAndExp(100));
        game.Command(Tab, "Print the hotel's standing", static (_, _) =>
            Log.Info(
                $"{Reputation.GetCurTotalStar()} stars, {Reputation.GetCurTotalVipNum()} VIPs, pays in {HotelCoinModel.Instance.GetCurrWorldCoinEmenuType()}, "
                    + $"world map open: {HotelUnlockModel.Instance.IsWorlMapUnlock()}"
            )
        );
        game.Command(Tab, "Clear reputation", static (_, _) => Reputation.ClearReputation());
        game.Command(Tab, "Finish upgrades in 10 s", static (_, _) => Prepared(ClientMgr.Instance.UpgradeModel).DEBUG_timeover());
        game.Command(Tab, "Print combined goods", static (_, _) =>
            Prepared(ClientMgr.Instance.UpgradeModel).Goods.DEBUG_printCombineImage()
        );
        game.Command(Tab, "Make the maps' rewards ready", static (_, _) =>
            Prepared(ClientMgr.Instance.MapTimeRewardModel).EndWaits()
        );
        PlugCounters(game);
    }

    private static void PlugCounters(Sockets game)
    {
        game.Sample(UINameConst.PurchaseItemUI, static () => UIManager.Instance.OpenWindow(UINameConst.PurchaseItemUI, Booster));
        // The price follows the purse at the moment of opening: 100 coins give a price of 350, so
        // 250 are lacking.
        game.Sample(ResourcesNotEnoughUIController.Path, static () =>
            ResourcesNotEnoughUIController.OpenWindow(HotelCoinModel.Instance.CoinNumber() + 250, 0)
        );
        game.Commands(Tab, static () =>
            [
                Closes("Offer a hotel item\nitem", static (item, _) =>
                    UIManager.Instance.OpenWindow(UINameConst.PurchaseItemUI, Number(item, Booster))
                ),
                Closes("Lack hotel coins\nprice in coins (0), in diamonds (0)", static (coins, diamonds) =>
                    ResourcesNotEnoughUIController.OpenWindow(NumberOr0(coins), NumberOr0(diamonds))
                ),
            ]
        );
    }

    /// <summary>
    /// Returns the same model, now known not to be null, so callers can chain a call to it.
    /// </summary>
    private static T Prepared<T>(T? model)
        where T : class => model ?? throw new FormatException("No hotel map is prepared: start a hotel level first.");
}
