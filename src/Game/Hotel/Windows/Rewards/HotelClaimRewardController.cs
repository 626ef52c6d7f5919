using Game.Tasks;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>A chest with all waiting gifts of levels. They are granted when it opens.</summary>
[WindowPath(Path)]
public sealed class HotelClaimRewardController : HotelRewardBox
{
    public const string Path = "HotelUI/ClaimReward";

    protected override void OnOpenWindow(object[] objs)
    {
        var level = ClientMgr.Instance.CurLevelId;
        // The statistics follow a new player: these are the second and the third chest.
        if (level == 11007)
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventFteLevelReward2);
        else if (level == 11010)
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventFteLevelReward3);
        var (gifts, box) = ClientMgr.Instance.LevelRewardModel is { } model ? UILevelReward.Claim(model) : ([], BlueType);
        if (gifts.Count > 0)
            Init(UILevelReward.OnShowBoxEnd);
        ShowBox(gifts.Select(static gift => (gift.Key, gift.Value)), box);
    }
}
