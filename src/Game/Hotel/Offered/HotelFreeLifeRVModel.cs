/*
 * Gives one energy for a video, within a cooldown and a count that the settings hold. The watch
 * count and the start of the rest are read from and written to the saved data. Grant adds the
 * energy, while GetReward only queues an event with the energy held at that moment and a change of
 * 0.
 */
using Game.Ads;
using Game.Frame;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>Gives energy for a video.</summary>
public sealed class HotelFreeLifeRVModel : FreeVideoModel<HotelFreeLifeRVModel>
{
    /// <summary>
    /// Added under a reason other than TimeEnergy, so AddEnergy passes it on even while energy is
    /// unlimited.
    /// </summary>
    private const int Energy = 1;

    public override int CD => Settings.AdFreeLifeCoolDown;

    public override int MaxWatchCount => Settings.AdFreeLifeCount;

    public override int WatchFreeRVCount
    {
        get => Saved.WatchFreeLifeRVCount;
        protected set => Saved.WatchFreeLifeRVCount = value;
    }

    protected override RewardedVideoPositionEnum Position => RewardedVideoPositionEnum.Life;

    protected override string UpdateEvent => EventEnum.HOTEL_FREERV_Life_UPDATE;

    protected override long RestStart
    {
        get => Saved.LastFreeLifeRVTime;
        set => Saved.LastFreeLifeRVTime = value;
    }

    public override void GetReward() =>
        EventDispatcher.Queue(EventEnum.CHANGE_ENERGY, HotelEnergyModel.Instance.EnergyNumber(), 0);

    // Unlike the diamonds, this gift has no reason of its own in the statistics.
    protected override void Grant() => HotelEnergyModel.Instance.AddEnergy(Energy, new(ItemChangeReason.Debug));
}
