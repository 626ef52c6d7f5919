using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// The upgrades and rewards of the prepared hotel map, and how a won level changes them.
public sealed partial class ClientMgr
{
    public HotelUpgradeModel? UpgradeModel { get; private set; }

    public HotelLevelRewardModel? LevelRewardModel { get; private set; }

    public HotelMapTimeRewardModel? MapTimeRewardModel { get; private set; }

    /// <summary>True while a second chance is offered.</summary>
    public bool IsBuyingChance { get; set; }

    public bool InKeepWinActivity => CurKeepWinStorage is { IsInActivity: true };

    public StorageKeepWin? CurKeepWinStorage { get; set; }

    /// <summary>The screen over the hotel level, also while it is hidden.</summary>
    public HotelGameUIController? HotelGameUIController =>
        UIManager.Instance.GetUIWindow<HotelGameUIController>(UINameConst.HotelGameUI);

    /// <summary>Whether an upgrade is running on the map that she plays, even if that is not prepared.</summary>
    public bool AwaitsDelivery =>
        HotelMapModel.Instance.GetStorageByMapID(PlayedMapId)?.Upgrades.Any(static item => item.Lasttime != 0) == true;

    /// <summary>Makes the models of the current map, whose tables must be the current set.</summary>
    public void CreateModels()
    {
        DisposeEconomy();
        UpgradeModel = new(CurMapId);
        LevelRewardModel = new(CurMapId);
        MapTimeRewardModel = new(CurWorldId);
        HotelBI.Instance.Upgrades = () => UpgradeModel?.DicUpgradeItemLvMap;
    }

    /// <summary>The gifts of the prepared map. If none is prepared, the gifts of the map that was played last.</summary>
    public HotelLevelRewardModel PrepareLevelRewards()
    {
        if (LevelRewardModel is null)
        {
            // The model reads the tables of the map in use.
            HotelConfigManager.Instance.UseMap(PlayedMapId);
            LevelRewardModel = new HotelLevelRewardModel(PlayedMapId);
        }
        return LevelRewardModel;
    }

    private void DisposeEconomy()
    {
        UpgradeModel?.Dispose();
        MapTimeRewardModel?.Dispose();
        UpgradeModel = null;
        LevelRewardModel = null;
        MapTimeRewardModel = null;
    }

    /// <summary>Calls back with each frame's time; what is added meanwhile still has its turn in the same frame.</summary>
    public void AddTick(Action<float> tick) => Ticks.Instance.All.Add(tick);

    public void RemoveTick(Action<float> tick) => Ticks.Instance.All.Remove(tick);

    /// <summary>
    /// Starts the run of wins that the level belongs to, or ends it when its time is up. At present no level belongs to one, see
    /// <see cref="HotelKeepWinModel"/>.
    /// </summary>
    public void SetKeepWin(int levelId)
    {
        var model = HotelKeepWinModel.Instance;
        CurKeepWinStorage = null;
        if (!model.IsKeepWinLevel(levelId) || model.GetKeepWinConfigByLevelId(levelId) is not { } row)
            return;
        var run = model.GetStorageKeepWin(HotelUtils.GetMapIdByLevelId(levelId), row.GroupId, out var isNew);
        CurKeepWinStorage = run;
        if (isNew)
        {
            run.EndTime = Utils.GetTimeStampSeconds() + HotelConfigManager.Instance.HotelGlobalConfig.KeepWinTime;
            run.IsInActivity = true;
            EventDispatcher.Queue(EventEnum.HOTEL_KEEP_WIN_START);
        }
        else if (run.EndTime <= Utils.GetTimeStampSeconds())
        {
            run.IsInActivity = false;
            EventDispatcher.Queue(EventEnum.HOTEL_KEEP_WIN_END);
        }
    }

    /// <summary>Pays a won level and moves the player on, in one write. False when this win was counted before.</summary>
    public bool PassLevel(int passed, int coins)
    {
        if (CurLevelId == passed + 1)
        {
            Log.Error($"The hotel level {passed} was passed twice");
            return false;
        }
        var maps = HotelMapModel.Instance;
        var mapId = HotelUtils.GetMapIdByLevelId(passed);
        var next = Math.Min(passed + 1, maps.GetMapLimitLevelId(mapId));
        var info = GameBIManager.Instance.LevelInfo;
        info.Coin = (uint)coins;
        info.Prestige = (uint)HotelReputationModel.Instance.GetCurLv(mapId);
        StorageManager.Instance.InOneWrite(() =>
        {
            GoToLevel(next);
            if (!maps.IsActivityMap(mapId))
                MaxLevel = Math.Max(MaxLevel, next);
            // Playing an earlier level again does not set the map back.
            maps.StorageLevelId(mapId, Math.Max(next, maps.GetLatestLevelByMap(mapId)));
            HotelCoinModel.Instance.AddCoin(coins, new(ItemChangeReason.PassLevel) { data1 = $"{passed}" });
        });
        UpgradeModel?.CheckUpgradeRecommendUpgradeID();
        EventDispatcher.Queue(EventEnum.HOTEL_LEVEL_PASS, next);
        if (HotelUtils.IsPassLevel(HotelConfigManager.Instance.HotelGlobalConfig.InviteRewardLevel))
            ThankInviter();
        return true;
    }

    /// <summary>
    /// Rewards the friend who invited the player, once she has come far enough, in the hotel or at cards. If it fails, it is
    /// tried again after the next win.
    /// </summary>
    public static void ThankInviter()
    {
        var hotel = StorageManager.Instance.GetStorage<StorageHotel>();
        if (hotel.IsSentBeInvited)
            return;
        var request = new CInviteFinished { InviteCode = StorageManager.Instance.GetStorage<StorageCommon>().InviteCode ?? "" };
        APIManager.Instance.Send<CInviteFinished, SInviteFinished>(
            request,
            _ => hotel.IsSentBeInvited = true,
            static (code, message, reply) => Log.Info($"CInviteFinished sent failed ! {code} {message} {reply}")
        );
    }

    private sealed class Ticks : Manager<Ticks>
    {
        public List<Action<float>> All { get; } = [];

        // By index, because the list may change in a callback.
        protected override void Update(float dt)
        {
            for (var i = 0; i < All.Count; i++)
                All[i](dt);
        }
    }
}
