using Game.Cards.Rules;
using Game.Config.Hotel;
using Sdk.Core;
using static Game.Hotel.HotelUtils;

namespace Game.Hotel;

/// <summary>Which of the hotel's features are open. All wait for a card level, what happens inside levels also for a map.</summary>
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

    // The table's number counts twice: as a level at cards, and, for 12001, as the first map on which this is to be seen.
    private static bool IsOpenOn(int mapId, int level) =>
        CardPassModle.Instance.IsReached(level) && mapId >= GetMapIdByLevelId(level);
}
