/*
 * Compares level ids from Settings with the player's progress through IsArrivedLevel. A feature
 * opens when its level is reached, not when it is won.
 */
using static Game.Hotel.HotelUtils;

namespace Game.Hotel;

public sealed partial class HotelUnlockModel
{
    public bool IsWorlMapUnlock() => IsArrivedLevel(Settings.OpenMapButton);

    public bool IsLikeUnlock() => IsArrivedLevel(Settings.LockLike);

    public bool IsSmileUnlock() => IsArrivedLevel(Settings.LockSmile);

    public bool IsMatchRoomUnlock() => IsArrivedLevel(Settings.LockRoomType);

    public bool IsVipGuestUnlock() => IsArrivedLevel(Settings.LockVip);
}
