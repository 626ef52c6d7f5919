using Game.UI;

namespace Game.Events.Activity;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class EntityBase
{
    public string GetActivityLeftTimeString() =>
        CommonUtils.FormatLongToTimeStr((long)GetActivityLeftTime(), usingFullFormat: true);

    public string GetActivityRewardLeftTimeString() =>
        CommonUtils.FormatLongToTimeStr((long)GetActivityRewardLeftTime(), usingFullFormat: true);

    /// <summary>Whole days from the start to that time, or to now.</summary>
    public int GetDayNum(long timeStamp = 0)
    {
        var moment = timeStamp > 0 ? timeStamp : (long)Now;
        return (int)((moment - (long)StartTime) / TimeSpan.MillisecondsPerDay);
    }
}
