using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Game.Home;
using Game.UI;
using static Game.UI.CommonUtils;

namespace Game.Hotel;

/// <summary>The hotel game's tables, its maps and its wallets.</summary>
public sealed class HotelFeature : Feature
{
    private const string Tab = "Hotel";

    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () => _ = HotelBI.Instance);
        game.Table(HotelConfigManager.Instance);
        game.Table(HotelConfigManager.Instance.World);
        game.ReadAtStart("blocked words", HotelConfigManager.Instance.InitMaskWord);
        game.AtStart("hotel maps", static () =>
            ClientMgr.Instance.CurLevelId = Math.Max(HotelConst.MinLevelId, HotelMapModel.Instance.GetLatestLevelId()));
        HotelWallets.Plug(game);
        game.Check(HotelTables.Check);

        game.Command(Tab, "Show the hotel's wallets", static (world, _) =>
        {
            CurrencyUtils.Show(TopCurrencyType.AllExceptWand);
            CurrencyUtils.InsUi.ChangeWorldCoin(HotelUtils.ConvertWorldId(StringToInt(world)));
            Log.Info($"{HotelCoinModel.Instance.CoinNumber()} hotel coins");
            HotelItemModel.Instance.DEBUG_Print();
        });
        game.Command(Tab, "Give or take diamonds (count)", static (count, _) => HotelDiamondModel.Instance.ChanageDiamond(StringToInt(count)));
        game.Command(Tab, "Give or take a hotel item (id, count)", static (id, count) => HotelItemModel.Instance.ChanageItem(StringToInt(id), StringToInt(count)));
        game.Command(Tab, "Set energy (count)", static (count, _) => HotelEnergyModel.Instance.SetEnergy(StringToInt(count)));
        game.Command(Tab, "Set unlimited energy (seconds)", static (seconds, _) => HotelEnergyModel.Instance.SetEnergyUnlimitedTimeDirectly(StringToInt(seconds) * 1000L));
        game.Command(Tab, "Open a hotel map (id)", static (id, _) => HotelMapModel.Instance.UnlockMap(StringToInt(id)));
        game.Command(Tab, "Print the maps' tickets", static (_, _) => HotelMapModel.Instance.DEBUG_printTicketState());
        game.Command(Tab, "Clear a map's ticket (id)", static (id, _) => HotelMapModel.Instance.DEBUG_clearTicketState(StringToInt(id)));
    }
}
