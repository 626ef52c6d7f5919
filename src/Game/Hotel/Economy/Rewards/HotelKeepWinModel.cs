using Game.Config.Hotel;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Hotel;

/// <summary>Runs of levels that are to be won in a row. They are switched off: no level counts as one.</summary>
public sealed partial class HotelKeepWinModel : Singletion<HotelKeepWinModel>
{
    private static List<KeepWinConfig> Rows => HotelConfigManager.Instance.KeepWinConfigs;

    /// <summary>A run's record, made when it is first asked for.</summary>
    public StorageKeepWin GetStorageKeepWin(int mapId, int keepWinGroup, out bool isNewStorage)
    {
        var runs = StorageManager.Instance.GetStorage<StorageHotel>().KeepWinData;
        var run = runs.Find(each => each.MapId == mapId && each.GroupId == keepWinGroup);
        isNewStorage = run is null;
        if (run is null)
        {
            run = new StorageKeepWin { MapId = mapId, GroupId = keepWinGroup };
            runs.Add(run);
        }
        return run;
    }

    public KeepWinConfig? GetKeepWinConfigByLevelId(int levelId) => Rows.Find(row => row.LevelId == levelId);

    /// <summary>No level starts a run of wins.</summary>
    public bool IsKeepWinLevel(int levelId) => false;
}
