using Game.Config.General;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class WatchVideoTaskModel
{
    public HotelItemConfig? GetCurrentReward() =>
        Steps == 0
            ? null
            : HotelItemModel.Instance.GetItemConfigByID(CurTaskConfig!.RewardIDs[Math.Clamp(Watched, 0, Steps - 1)]);
}
