using System.Globalization;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// The hotel map that is prepared for levels. The usual home prepares none.
public sealed partial class ClientMgr
{
    public const int FirstMapId = 11;

    /// <summary>Hidden but for the hotel's scene; null while no map is prepared.</summary>
    public HotelMapBaseController? MapBaseController
    {
        // Null also when its window was destroyed.
        get => field ? field : null;
        private set;
    }

    /// <summary>The map that the player plays: the prepared one, else that of her last level.</summary>
    private int PlayedMapId =>
        MapBaseController?.Config.MapId ?? (LastFightLevelId > 0 ? HotelUtils.GetMapIdByLevelId(LastFightLevelId) : CurMapId);

    public bool IsMapPrepared(int mapId) => MapBaseController?.Config.MapId == mapId && UpgradeModel is not null;

    /// <summary>Prepares a map, or the first one for an unknown id, at the level that the player has reached there.</summary>
    public void EnterMap(int mapId, bool cache)
    {
        var tables = HotelConfigManager.Instance;
        var config = tables.MapConfigDic.GetValueOrDefault(mapId) ?? tables.HotelWorldMapConfigs.FirstOrDefault();
        if (config is null)
            return;
        DropMap();
        if (tables.UseMap(config.MapId) is null)
            return;
        var first = config.MapId * HotelConst.MapGrade + 1;
        GoToLevel(Math.Max(HotelMapModel.Instance.GetLatestLevelByMap(config.MapId), first));
        if (CurLevelId == first)
            HotelBI.Instance.SendGameEvent(
                GameEventType.GameEventGoNewchapter,
                config.MapId.ToString(CultureInfo.InvariantCulture)
            );
        MapBaseController = UIManager.Instance.OpenMap<HotelMapBaseController>(config.MapFilePath, UIWindowType.Fixed);
        MapBaseController?.Init(config, cache);
        MapBaseController?.CloseWindowWithinUIMgr(destroy: false);
    }

    /// <summary>
    /// Takes the player to the map that she plays, prepared, and returns its upgrades. Nothing changes when she is there already.
    /// </summary>
    public HotelUpgradeModel EnterPlayedMap()
    {
        var mapId = PlayedMapId;
        if (!IsMapPrepared(mapId))
            EnterMap(mapId, cache: false);
        else if (CurMapId != mapId)
            GoToMap(mapId);
        return UpgradeModel ?? throw new InvalidOperationException($"The hotel map {mapId} has no tables.");
    }

    public void CheckLevelCahce() => MapBaseController?.ConstructCache();

    /// <summary>Ends the running level and hides the map, which stays prepared.</summary>
    public void LeaveMap()
    {
        if (MapBaseController is not { mIsOpen: true } map)
            return;
        HotelGameUIController?.CloseWindowWithinUIMgr();
        map.Bot = null;
        ClearLevel();
        map.OutHotelView();
        map.CloseWindowWithinUIMgr(destroy: false);
        Whereabouts.Instance.IsInTheGame = false;
    }

    /// <summary>Forgets map and level: before a new sign-in.</summary>
    public void DisposeModel()
    {
        DropMap();
        Whereabouts.Instance.Forget();
    }

    /// <summary>Forgets the prepared map with its rules and models.</summary>
    public void DropMap()
    {
        LeaveMap();
        MapBaseController?.CloseWindowWithinUIMgr();
        MapBaseController = null;
        DisposeFloor();
        DisposeEconomy();
    }
}
