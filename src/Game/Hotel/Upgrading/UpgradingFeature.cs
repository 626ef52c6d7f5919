/*
 * Connects the upgrade windows to the game through steps at home, a request for arrived upgrades,
 * samples and debug commands. The steps for retries and advice use up a flag, so that each wish is
 * met once, and their result tells whether they acted on it. SetCanShowArrive only prepares the
 * map and the pool. Samples set up coins, items or saved upgrades first and then open the real
 * windows, so they change the player's state.
 */
using Engine.Animation;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;
using static Game.Frame.DebugCfg;
using static Game.Hotel.UpgradeAndLevelController;

namespace Game.Hotel;

/// <summary>Between two hotel levels: the upgrades, their delivery, and the goals of the next level.</summary>
public sealed class UpgradingFeature : Feature
{
    /// <summary>
    /// Facility ids for the samples. Each must be among the saved upgrades of the current map,
    /// because Saved counts on finding it.
    /// </summary>
    private const int Rooms = 101;
    private const int Drinks = 201;
    private const int Kitchen = 202;
    private const int Laundry = 203;

    private static ClientMgr Hub => ClientMgr.Instance;

    private static GameStaticMemberManager Wishes => GameStaticMemberManager.Instance;

    public override void Plug(Sockets game)
    {
        game.AtHome("RetryUpgradeCheck", static () =>
        {
            var isAsked = Wishes.IsFailUpgrade;
            // Cleared before the window opens, so the wish is spent even if no window comes.
            Wishes.IsFailUpgrade = false;
            if (!isAsked)
                return false;
            return UpgradeWindow.Open(type: UIWindowType.Fixed) is not null;
        });
        game.AtHome("RetryPlayCheck", static () =>
        {
            if (!Wishes.IsRetryUINow)
                return false;
            Wishes.IsRetryUINow = false;
            // Without its window a notice says why.
            LevelObjWindow.TryOpen(UIWindowType.Fixed);
            return true;
        });
        game.AtHome("CheckUpgrade", static () =>
        {
            if (Hub.UpgradeModel is not { NeedRecommend: true } model)
                return false;
            // OpenAdvised clears NeedRecommend, so the same advice does not open the window again
            // at the next check.
            return UpgradeWindow.OpenAdvised(model, UIWindowType.Fixed) is not null;
        });
        game.AtHome("SetCanShowArrive", static () =>
        {
            // Without a prepared hotel map, as for players of the card game, nothing of this is needed.
            if (Hub.UpgradeModel is null && !Hub.AwaitsDelivery)
                return false;
            // While the steps at home run, UpgradeWindow.Fill leaves this switch alone, so it is
            // set here. Advice opened by OpenAdvised may have set it already.
            Hub.EnterPlayedMap().CanShowArrive = true;
            UpgradeWindow.InitPool();
            // False here too, since the step prepares and has no window to report.
            return false;
        });
        // The comparison turns a missing model into false.
        game.OnRequest("CheckUpgradeReward", static () => Hub.UpgradeModel?.CheckAndOpen() == true);
        PlugSamples(game);

        game.Commands("Hotel", Commands);
    }

    /// <summary>
    /// Without a number the first command passes AnyFacility, -1, which no entry has. Fill then
    /// falls back to curId, the first facility in a new window.
    /// </summary>
    private static DebugCfg[] Commands() =>
        [
            Closes("Open the upgrades\nfacility (the first)", static (id, _) =>
                AtHome(() => UpgradeWindow.Open(Number(id, UpgradeWindow.AnyFacility)))
            ),
            Closes("Open the level's goals", static (_, _) => AtHome(static () => LevelObjWindow.TryOpen(UIWindowType.PopupTip))),
            Closes("Open both as tabs", static (_, _) =>
                AtHome(static () => UIManager.Instance.OpenWindow(UpgradeAndLevelController.Path))
            ),
            Closes("Ask for a restaurant's keys\nheld (3), needed (5)", static (held, needed) =>
                UnlockController.Open(Number(held, 3), Number(needed, 5), 1)
            ),
            Closes("Watch a video for diamonds", static (_, _) => Watch(HotelFreeRVModel.Instance)),
            Closes("Watch a video for energy", static (_, _) => Watch(HotelFreeLifeRVModel.Instance)),
        ];

    private static void PlugSamples(Sockets game)
    {
        game.Sample(UINameConst.UpgradeUI, static () => Upgrades(Drinks, level: 0));
        game.Sample(UINameConst.UpgradeUI + " waiting", static () => Upgrades(Kitchen, level: 1, waited: 100));
        game.Sample(UINameConst.UpgradeUI + " finest", static () => Upgrades(Rooms, level: 2));
        game.Sample(UINameConst.DeliveryUI, static () => Deliver(Drinks));
        game.Sample(UINameConst.DeliveryUI + " four", static () => Deliver(Rooms, Drinks, Kitchen, Laundry));
        // Starts the clip again from 0.95 at speed 0, so that the sample stands still instead of
        // playing on.
        game.Sample(UINameConst.LevelDeliveryUI, static () =>
            UIManager
                .Instance.OpenWindow(UINameConst.LevelDeliveryUI)
                ?.Node.Get<Animator>()
                ?.Play("DeliverUI_appear", from: 0.95f, speed: 0)
        );
        game.Sample(UINameConst.LevelObjUI, static () =>
        {
            // Three pairs of quick shoes, and half an hour of double coins.
            HotelItemModel.Instance.SetItemNumber(BoosterItems.FlyingShoes, 3);
            HotelItemModel.Instance.AddItem(613, 1800, null);
            LevelObjWindow.TryOpen(UIWindowType.PopupTip);
        });
        game.Sample(UpgradeAndLevelController.Path, static () => UIManager.Instance.OpenWindow(UpgradeAndLevelController.Path));
        game.Sample(UpgradeAndLevelController.Path + " level", static () =>
            UIManager.Instance.OpenWindow(UpgradeAndLevelController.Path, SubWindowType.LevelObj)
        );
        game.Sample(UnlockController.AssetPath, static () => UnlockController.Open(3, 5, 1));
    }

    /// <summary>
    /// The saved item is written before the window opens, because opening draws the entries from
    /// the model.
    /// </summary>
    private static void Upgrades(int facility, int level, int waited = 0)
    {
        HotelCoinModel.Instance.SetCoin(1240);
        var saved = Saved(facility);
        saved.Level = level;
        // Lasttime holds the moment of the start, and 0 means that no upgrade runs. A wait of 100
        // puts the start 100 seconds back, so the delivery appears under way.
        saved.Lasttime = waited > 0 ? Utils.GetTimeStampSeconds() - waited : 0;
        UpgradeWindow.Open(facility);
    }

    private static void Deliver(params int[] facilities)
    {
        var model = Hub.EnterPlayedMap();
        foreach (var facility in facilities)
            Saved(facility).Level = 1;
        // Running the sample again before confirming adds the same ids twice; the delivery window
        // still shows each once.
        model.LstUpgradeOK.AddRange(facilities);
        model.OpenUI();
    }

    /// <summary>
    /// Returns the stored item itself and no copy, so what callers write changes the saved upgrade.
    /// The map is entered first, because CurMapId is read right after it.
    /// </summary>
    private static StorageMapUpgradeItem Saved(int facility)
    {
        Hub.EnterPlayedMap();
        return HotelMapModel.Instance.GetStorageByMapID(Hub.CurMapId)!.Upgrades.Find(item => item.Id == facility)!;
    }

    /// <summary>
    /// Away from home it throws before the window is touched, and the message tells the tester what
    /// to do.
    /// </summary>
    private static void AtHome(Action open)
    {
        if (!SceneFsm.mInstance.IsAtHome)
            throw new FormatException("Go home first.");
        open();
    }

    private static void Watch<T>(T videos)
        where T : FreeVideoModel<T>, new()
    {
        // Init comes before CanWatch is asked. When no video can be watched, InCD decides whether
        // the message names the remaining time or only says that there is none.
        videos.Init();
        if (!videos.CanWatch)
            throw new FormatException(videos.InCD ? $"The next one comes in {videos.TimeStr}." : "There is no video just now.");
        videos.WatchRV(videos.GetReward);
    }
}
