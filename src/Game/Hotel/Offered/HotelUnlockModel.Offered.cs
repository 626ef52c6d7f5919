using static Game.Hotel.HotelUtils;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelUnlockModel
{
    public bool IsWorlMapUnlock() => IsArrivedLevel(Settings.OpenMapButton);

    public bool IsLikeUnlock() => IsArrivedLevel(Settings.LockLike);

    public bool IsSmileUnlock() => IsArrivedLevel(Settings.LockSmile);

    public bool IsMatchRoomUnlock() => IsArrivedLevel(Settings.LockRoomType);

    public bool IsVipGuestUnlock() => IsArrivedLevel(Settings.LockVip);
}
