using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>A chest with all waiting gifts of levels. They are granted when it opens.</summary>
[WindowPath(Path)]
public sealed class HotelClaimRewardController : HotelRewardBox
{
    public const string Path = "HotelUI/ClaimReward";

    private const int SecondChest = 7;
    private const int ThirdChest = 10;

    protected override void OnOpenWindow(object[] objs)
    {
        // The statistics follow a new player: these are the second and the third chest.
        if (IsAt(SecondChest))
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventFteLevelReward2);
        else if (IsAt(ThirdChest))
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventFteLevelReward3);
        Dictionary<int, int> gifts = [];
        var box = BlueType;
        if (ClientMgr.Instance.LevelRewardModel is { } model)
            (gifts, box) = UILevelReward.Claim(model);
        if (gifts.Count > 0)
            Init(OnCollected);
        ShowBox(gifts.Select(static gift => (gift.Key, gift.Value)), box);
    }

    private static bool IsAt(int level) => ClientMgr.Instance.CurWorldId == 1 && ClientMgr.Instance.CurLevel == level;

    // The statistics hear of the second chest twice: when its gifts are granted, and here.
    private static void OnCollected()
    {
        if (IsAt(SecondChest))
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventFteGetLevelReward2);
        UILevelReward.OnShowBoxEnd();
    }
}
