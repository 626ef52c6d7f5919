using Engine;
using Game.Config;
using Game.Frame;
using Sdk.Network;
using static Game.Config.eBoosterType;

namespace Game.Hotel;

// Boosters that work in every level for a while, by the server's clock. Times are milliseconds.
public sealed partial class HotelItemModel
{
    // The name that the statistics use for every item that is no currency.
    private const string Boost = "BOOST";

    private const float SweepSeconds = 1;

    private float sinceSweep;

    private static long ServerNow => (long)APIManager.Instance.GetServerTime();

    /// <summary>The timed form of a booster, or <see cref="None"/>.</summary>
    public eBoosterType ConvertNormalToInfinity(eBoosterType type) =>
        type switch
        {
            MoveSpeedAddition => InfinityFlyShoes,
            WorkTimeAddition => InfinitySandglass,
            CoinAddition => InfinityDoublecoins,
            _ => None,
        };

    /// <summary>Adds to what is left, and answers the new end.</summary>
    public long AddInfinityBoosterTime(eBoosterType type, long time, HotelChangeReason? args)
    {
        var from = Math.Max(Saved.InfinityBoosts.GetValueOrDefault((int)type), ServerNow);
        Saved.InfinityBoosts[(int)type] = from + time;
        // The statistics get the old end and the new one in place of a change and a count.
        HotelBI.Instance.SendItemChangeEvent(Boost, from, from + time, args);
        return from + time;
    }

    public long GetInfinityBoosterTime(eBoosterType type) =>
        Math.Max(Saved.InfinityBoosts.GetValueOrDefault((int)type) - ServerNow, 0);

    public void DEBUG_Print()
    {
        foreach (eBoosterType type in Saved.InfinityBoosts.Keys)
            Log.Info($"{type}: {GetInfinityBoosterTime(type)} ms left");
    }

    protected override void Update(float dt)
    {
        sinceSweep += dt;
        if (sinceSweep < SweepSeconds)
            return;
        sinceSweep = 0;
        // A dictionary allows removing, though not adding, while it is read.
        foreach (var (type, end) in Saved.InfinityBoosts)
            if (end <= ServerNow)
                Saved.InfinityBoosts.Remove(type);
    }
}
