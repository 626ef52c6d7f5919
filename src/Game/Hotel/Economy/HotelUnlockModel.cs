using Game.Config.Hotel;
using Sdk.Core;
using static Game.Hotel.HotelUtils;

namespace Game.Hotel;

/// <summary>
/// Which of the hotel's features are open, by the card level that the player has reached. What happens inside levels waits for a
/// map instead: its threshold, such as 12001, is a hotel level, and lower than any card level.
/// </summary>
public sealed class HotelUnlockModel : Singletion<HotelUnlockModel>
{
    private static HotelGlobalConfig Settings => HotelConfigManager.Instance.HotelGlobalConfig;

    public bool IsLikeUnlock() => IsArrivedLevel(Settings.LockLike);

    public bool IsSmileUnlock() => IsArrivedLevel(Settings.LockSmile);

    public bool IsMatchRoomUnlock() => IsArrivedLevel(Settings.LockRoomType);

    public bool IsVipGuestUnlock() => IsArrivedLevel(Settings.LockVip);

    public bool IsEnableLike(int mapId) => IsLikeUnlock() && mapId >= GetMapIdByLevelId(Settings.LockLike);

    public bool IsEnableSmile(int mapId) => IsSmileUnlock() && mapId >= GetMapIdByLevelId(Settings.LockSmile);

    public bool IsEnableMatchRoom(int mapId) => IsMatchRoomUnlock() && mapId >= GetMapIdByLevelId(Settings.LockRoomType);

    public bool IsEnableVipGuest(int mapId) => IsVipGuestUnlock() && mapId >= GetMapIdByLevelId(Settings.LockVip);

    public bool IsUpgradeUnlock() => IsArrivedLevel(Settings.OpenUpgradeButton);

    public bool IsWorlMapUnlock() => IsArrivedLevel(Settings.OpenMapButton);

    public bool IsFashionUnlock() => IsArrivedLevel(Settings.OpenFashionButton);

    public bool IsCancelMoveUnlock() => IsArrivedLevel(Settings.CancelMoveUnlockLevel);
}
