using Game.Cards.Rules;
using Game.Config.Hotel;
using Sdk.Core;
using static Game.Hotel.HotelUtils;

namespace Game.Hotel;

/// <summary>Which of the hotel's features are open. Buttons wait for a card level, what happens inside levels for a map.</summary>
public sealed partial class HotelUnlockModel : Singletion<HotelUnlockModel>
{
    private static HotelGlobalConfig Settings => HotelConfigManager.Instance.HotelGlobalConfig;

    public bool IsEnableLike(int mapId) => IsOpenOn(mapId, Settings.LockLike);

    public bool IsEnableSmile(int mapId) => IsOpenOn(mapId, Settings.LockSmile);

    public bool IsEnableMatchRoom(int mapId) => IsOpenOn(mapId, Settings.LockRoomType);

    public bool IsEnableVipGuest(int mapId) => IsOpenOn(mapId, Settings.LockVip);

    public bool IsUpgradeUnlock() => CardPassModle.Instance.IsReached(Settings.OpenUpgradeButton);

    public bool IsFashionUnlock() => CardPassModle.Instance.IsReached(Settings.OpenFashionButton);

    public bool IsCancelMoveUnlock() => CardPassModle.Instance.IsReached(Settings.CancelMoveUnlockLevel);

    // The table names a hotel level, such as 12001; only its map counts.
    private static bool IsOpenOn(int mapId, int hotelLevel) => mapId >= GetMapIdByLevelId(hotelLevel);
}
