/*
 * Gives two diamonds for a video, with a cooldown, count and saved fields apart from those of the
 * energy video. Grant changes the number of diamonds; GetReward adds nothing and only queues the
 * number then held.
 */
using Game.Ads;
using Game.Frame;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>Gives diamonds for a video.</summary>
public sealed class HotelFreeRVModel : FreeVideoModel<HotelFreeRVModel>
{
    private const int Diamonds = 2;

    public override int CD => Settings.AdFreeCoolDown;

    public override int MaxWatchCount => Settings.AdFreeCount;

    public override int WatchFreeRVCount
    {
        get => Saved.WatchFreeRVCount;
        protected set => Saved.WatchFreeRVCount = value;
    }

    protected override RewardedVideoPositionEnum Position => RewardedVideoPositionEnum.Free;

    protected override string UpdateEvent => EventEnum.HOTEL_FREERV_UPDATE;

    protected override long RestStart
    {
        get => Saved.LastFreeRVTime;
        set => Saved.LastFreeRVTime = value;
    }

    public override void GetReward() =>
        EventDispatcher.Queue(EventEnum.CHANGE_DIAMOND, HotelDiamondModel.Instance.DiamondNumber(), 0);

    /// <summary>
    /// With disEvent false the gain is left to GetReward to tell, so that must run after this, or
    /// it queues the old number.
    /// </summary>
    protected override void Grant() =>
        HotelDiamondModel.Instance.AddDiamond(Diamonds, new(ItemChangeReason.Ads) { data1 = $"{Position}" }, disEvent: false);
}
