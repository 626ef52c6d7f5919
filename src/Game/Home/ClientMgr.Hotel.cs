using Engine.Data;
using Game.Hotel;
using Sdk.Storage;

namespace Game.Home;

// Where the player stands in the hotel game.
public sealed partial class ClientMgr
{
    public int CurLevelId { get; set; } = HotelConst.MinLevelId;

    public int CurWorldId => CurLevelId / HotelConst.WorldGrade;

    public int CurMapId => HotelUtils.GetMapIdByLevelId(CurLevelId);

    /// <summary>The highest hotel level that was reached.</summary>
    public int MaxLevel
    {
        get => StorageManager.Instance.GetStorage<StorageHotel>().MaxLevel;
        set => StorageManager.Instance.GetStorage<StorageHotel>().MaxLevel = value;
    }

    /// <summary>The hotel level that was played last.</summary>
    public int LastFightLevelId => StorageManager.Instance.GetStorage<StorageHotel>().LastLevel;

    /// <summary>True once after a hotel level was won: reading clears it.</summary>
    public bool IsLastLevelSuccess
    {
        get
        {
            (var won, field) = (field, false);
            return won;
        }
        set;
    }

    /// <summary>The world of the highest open map outside events.</summary>
    public int MaxWorldID => HotelMapModel.Instance.GetLatestLevelId() / HotelConst.WorldGrade;

    /// <summary>Notes the stars for the cheapest place of a room.</summary>
    public void SetDecorCurrentBuyNodeMinNeed(int roomId, int stars) => Preferences.SetInt($"DecorCurrentBuyNodeMinEgg{roomId}", stars);
}
