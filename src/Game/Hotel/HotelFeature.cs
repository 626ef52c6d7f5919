/*
 * Registers the hotel game with the host through the sockets it is given: launch hooks, config
 * tables, start steps, home checks and debug commands. The callbacks run later and look up their
 * singletons only then, so they work on the state of that moment. Debug commands share the helpers
 * at the end, which turn typed text into checked values and failures into a FormatException.
 */
using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Game.Rooms;
using Game.UI;
using Sdk.Storage;
using static Game.Frame.DebugCfg;

namespace Game.Hotel;

/// <summary>The hotel game's tables, its maps and its wallets.</summary>
public sealed class HotelFeature : Feature
{
    private const string Tab = "Hotel";

    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () => HotelBI.Instance.Coins = static () => HotelCoinModel.Instance.CoinNumber());
        game.AtLaunch(static () => CutSceneCtrl.Instance.CurMapId = static () => ClientMgr.Instance.CurMapId);
        // Subscribed at launch, not in the start step below: the += would add a second handler if
        // it ran again, and one entry would then call GoToMap twice. Rooms without a hotel map
        // config are ignored.
        game.AtLaunch(static () =>
            RoomManager.Instance.Entered += static room =>
            {
                if (HotelConfigManager.Instance.MapConfigDic.ContainsKey(room.Data.MapId))
                    ClientMgr.Instance.GoToMap(room.Data.MapId);
            }
        );
        game.Table(HotelConfigManager.Instance);
        game.Table(HotelConfigManager.Instance.World);
        game.ReadAtStart("blocked words", HotelConfigManager.Instance.InitMaskWord);
        game.AtStart("hotel maps", static () =>
        {
            // Another save may have been loaded, and the prepared map still uses the old one.
            ClientMgr.Instance.DropMap();
            HotelConfigManager.Instance.ClearMapConfigs();
            HotelMapModel.Instance.OpenFirstMap();
            ClientMgr.Instance.ReadStorage();
        });
        HotelWallets.Plug(game);
        game.AtHome("MapEnterDialogueCheck", HotelScenes.MapEnterDialogueCheck);
        game.AtHome("LevelPassDialogueCheck", HotelScenes.LevelPassDialogueCheck);
        game.Check(HotelTables.Check);

        game.Command(Tab, "Show the hotel's wallets\nworld (this one)", static (world, _) =>
        {
            CurrencyUtils.Show(TopCurrencyType.AllExceptWand);
            CurrencyUtils.InsUi.ChangeWorldCoin(HotelUtils.ConvertWorldId(Number(world, 0)));
            Log.Info($"{HotelCoinModel.Instance.CoinNumber()} hotel coins");
            HotelItemModel.Instance.DEBUG_Print();
        });
        game.Command(Tab, "Give or take diamonds\ncount", static (count, _) =>
            Expect(HotelDiamondModel.Instance.ChanageDiamond(Change(count)))
        );
        // The id becomes the key just as typed, and the count replaces the old one: 5 and then 2
        // leaves 2, not 7.
        game.Command(Tab, "Set a hotel booster\ncount, id", static (count, id) =>
        {
            if (count.Length == 0 || id.Length == 0)
                CommonUtils.Tell("error input");
            else
                Saved.BoostsData[id] = Number(count);
        });
        game.Command(Tab, "Set keys\ncount", static (count, _) =>
        {
            if (count.Length == 0)
                return;
            // Both counters get the same value, so a count of 12 leaves 12 in each.
            Saved.TotalFragmentCount = Number(count);
            Saved.FragmentCount = Saved.TotalFragmentCount;
            CommonUtils.Tell("OK");
        });
        game.Command(Tab, "Set energy\ncount", static (count, _) =>
        {
            // Text that is not a whole number changes nothing and gives no message.
            if (int.TryParse(count, out var energy))
                HotelEnergyModel.Instance.SetEnergy(energy);
        });
        game.Command(Tab, "Offer energy", static (_, _) =>
        {
            if (!HotelEnergyModel.Instance.ShowEnergyEmptyUI())
                throw new FormatException("She still has energy.");
        });
        game.Command(Tab, "Set unlimited energy\nseconds", static (seconds, _) =>
        {
            // Seconds become milliseconds, so 90 is passed as 90000 and a negative input as 0. The
            // long factor matters: 3000000 seconds give 3000000000, which an int cannot hold.
            if (int.TryParse(seconds, out var time))
                HotelEnergyModel.Instance.SetEnergyUnlimitedTimeDirectly(Math.Max(time, 0) * 1000L);
        });
        game.Command(Tab, "Open a hotel map\nid (11)", static (id, _) =>
            HotelMapModel.Instance.UnlockMap(Map(id.Length > 0 ? id : "11"))
        );
        game.Command(Tab, "Print the maps' tickets", static (_, _) => HotelMapModel.Instance.DEBUG_printTicketState());
        game.Command(Tab, "Clear a map's ticket\nid", static (id, _) => HotelMapModel.Instance.DEBUG_clearTicketState(Map(id)));
        game.Command("Home", "Note the cheapest place\nfor the hotel's levels", static (_, _) =>
            RoomManager.Instance.RecordDecorLeastCost()
        );
        game.Command("Platform", "Set the test dishes\nids, with commas (none)", static (ids, _) =>
        {
            Sdk.Core.GameStaticMemberManager.Instance.DebugFoodId = ids;
            if (ids.Length == 0)
                CommonUtils.Tell("clear debug menu successfully!");
        });
    }

    /// <summary>
    /// Fetched on each use and not kept, because another save may be loaded meanwhile.
    /// </summary>
    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>
    /// Allows negative counts, which take diamonds away. The lowest is -int.MaxValue because the
    /// negation of int.MinValue does not fit in an int.
    /// </summary>
    private static int Change(string input) => Number(input, least: -int.MaxValue);

    /// <summary>
    /// An unknown id yields null from the lookup and ends in the exception, so the commands pass on
    /// only ids that have a config.
    /// </summary>
    private static int Map(string input) =>
        HotelConfigManager.Instance.MapConfigDic.GetValueOrDefault(Number(input))?.MapId
        ?? throw new FormatException($"There is no hotel map {input}.");

    /// <summary>
    /// Turns a refused change into an error, which would otherwise go unnoticed by whoever typed
    /// the command.
    /// </summary>
    private static void Expect(bool changed)
    {
        if (!changed)
            throw new FormatException("Nothing changed: the count is 0, or more than the player has.");
    }
}
