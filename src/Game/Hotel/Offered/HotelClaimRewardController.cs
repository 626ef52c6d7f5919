using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>A chest with all waiting gifts of levels. They are granted when it opens.</summary>
[WindowPath(Path)]
public sealed class HotelClaimRewardController : HotelRewardBox
{
    public const string Path = "HotelUI/ClaimReward";

    private const int SecondChest = 7;
    private const int ThirdChest = 10;
    private const float FlightSeconds = 1.2f;

    private bool hasGifts;

    // It goes at once, and the gifts fly on.
    protected override float CloseDelay => 0.25f;

    /// <summary>The statistics follow a new player to the second and the third chest.</summary>
    public static void SendBIEvent(bool openOrClaim)
    {
        var hub = ClientMgr.Instance;
        GameEventType? told = (hub.CurWorldId, hub.CurLevel, openOrClaim) switch
        {
            (1, SecondChest, true) => GameEventType.GameEventFteLevelReward2,
            (1, SecondChest, false) => GameEventType.GameEventFteGetLevelReward2,
            (1, ThirdChest, true) => GameEventType.GameEventFteLevelReward3,
            _ => null,
        };
        if (told is { } chest)
            HotelBI.Instance.SendGameEvent(chest);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // Opened once more, it goes on showing what it has granted.
        if (hasGifts)
            return;
        SendBIEvent(openOrClaim: true);
        Dictionary<int, int> gifts = [];
        var box = BlueType;
        if (ClientMgr.Instance.LevelRewardModel is { } model)
            (gifts, box) = UILevelReward.Claim(model);
        hasGifts = gifts.Count > 0;
        if (hasGifts)
            Init(OnCollected);
        ShowBox(gifts.Select(static gift => (gift.Key, gift.Value)), box);
    }

    protected override string Amount(Reward reward) => CommonUtils.GetItemNumText(reward.Item.Id, reward.Count);

    protected override void FlyHome(Reward reward, Vector2 from, float delay) =>
        EffectManager.Instance.FlyRewards(reward.Item.Id, reward.Count, from, () => Land(reward.Item.Id), time: FlightSeconds);

    // Energy and stars have events of their own; here they are also announced as items.
    private static void Land(int id)
    {
        Gifts.Landed(id);
        var items = HotelItemModel.Instance;
        if (items.GetItemTypeById(id) is eBoosterType.Energy or eBoosterType.EnergyInfinite or eBoosterType.Star)
            items.OnItemIncreased(id, items.ItemNumber(id), 0);
    }

    // The statistics hear of the second chest twice: when its gifts are granted, and here.
    private static void OnCollected()
    {
        SendBIEvent(openOrClaim: false);
        UILevelReward.OnShowBoxEnd();
    }
}
