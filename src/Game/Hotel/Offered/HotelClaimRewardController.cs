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
        Dictionary<int, int> gifts = [];
        var box = BlueType;
        if (ClientMgr.Instance.LevelRewardModel is { } model)
            (gifts, box) = UILevelReward.Claim(model);
        if (gifts.Count > 0)
            Init(UILevelReward.OnShowBoxEnd);
        ShowBox(gifts.Select(static gift => (gift.Key, gift.Value)), box);
    }
}
