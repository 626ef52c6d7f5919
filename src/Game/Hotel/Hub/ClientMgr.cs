using Engine.Data;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Hotel;

/// <summary>The hub of the hotel game: where the player stands in it, the prepared map, its rules and its models.</summary>
public sealed partial class ClientMgr : Singletion<ClientMgr>
{
    private const string CheapestKey = "DecorCurrentBuyNodeMinEgg";

    /// <summary>
    /// The hotel level that the player is at. Entering a room takes her to its hotel; the windows of the upgrades and of a level's
    /// goals take her back to the hotel that she plays.
    /// </summary>
    public int CurLevelId { get; set; } = HotelConst.MinLevelId;

    public int CurWorldId => CurLevelId / HotelConst.WorldGrade;

    public int CurMapId => HotelUtils.GetMapIdByLevelId(CurLevelId);

    /// <summary>The level's number within its map.</summary>
    public int CurLevel => HotelUtils.GetLevelCntByLevelId(CurLevelId);

    public bool IsInActivityMap => HotelMapModel.Instance.IsActivityMap(CurMapId);

    public ActivityMapType CurActivityMapType => HotelMapModel.Instance.GetActivityMapType(CurMapId);

    /// <summary>The highest hotel level that was reached.</summary>
    public int MaxLevel
    {
        get => StorageManager.Instance.GetStorage<StorageHotel>().MaxLevel;
        set => StorageManager.Instance.GetStorage<StorageHotel>().MaxLevel = value;
    }

    /// <summary>The hotel level that was played last.</summary>
    public int LastFightLevelId
    {
        get => StorageManager.Instance.GetStorage<StorageHotel>().LastLevel;
        set => StorageManager.Instance.GetStorage<StorageHotel>().LastLevel = value;
    }

    /// <summary>True after a hotel level was won, until the story behind it had its turn.</summary>
    public bool HasJustWon { get; set; }

    /// <summary>True when a finished upgrade was not shown on the map yet.</summary>
    public bool AnyUpgradeToDisplay { get; set; }

    /// <summary>The world of the highest open map outside events; 0 without one.</summary>
    public int MaxWorldID
    {
        get
        {
            var highest = HotelMapModel.Instance.HighestOpenMap;
            if (highest is null)
                Engine.Log.Info("No hotel map is open yet.");
            return (highest?.LevelId ?? 0) / HotelConst.WorldGrade;
        }
    }

    /// <summary>The current level is the highest that was reached.</summary>
    public void ReadStorage() => CurLevelId = Math.Max(HotelConst.MinLevelId, MaxLevel);

    public void GoToLevel(int levelId)
    {
        CurLevelId = levelId;
        SetKeepWin(levelId);
    }

    /// <summary>Goes to the level that she has reached on a map, without preparing that map.</summary>
    public void GoToMap(int mapId) => GoToLevel(HotelMapModel.Instance.GetLatestLevelByMap(mapId));

    /// <summary>Notes the stars for the cheapest place of a room.</summary>
    public void SetDecorCurrentBuyNodeMinNeed(int roomId, int stars) => Preferences.SetInt($"{CheapestKey}{roomId}", stars);
}
