using Protocol;
using Sdk.Core;
using Sdk.Plugins;

namespace Sdk.Network;

// The server's time, and the heart beat that keeps it true.
public sealed partial class APIManager
{
    public const float HEART_BEAT_INTERVAL = 60;

    // For so long after the last word from the server the device's clock is believed.
    private const ulong TrustedMilliseconds = 2 * 60 * 60 * 1000;

    private const ulong BetweenQuestions = 30_000;

    private long serverTimeOffset;
    private ulong lastSyncServerTime;
    private ulong lastSyncLocalTime;
    private ulong askedAt;
    private float heartBeatTimer;
    private bool isClockDoubted;

    /// <summary>
    /// The server's time in milliseconds since 1970. When the device's clock jumps, it stands until the server speaks again.
    /// </summary>
    public ulong GetServerTime()
    {
        var now = DeviceHelper.CurrentTimeMillis();
        if (lastSyncLocalTime == 0 || Link is { IsInside: true })
            return now;
        if (now >= lastSyncLocalTime && now - lastSyncLocalTime <= TrustedMilliseconds)
            return (ulong)((long)now + serverTimeOffset);
        if (!isClockDoubted)
        {
            // Mostly the computer has slept: the next frame asks what time it is.
            isClockDoubted = true;
            heartBeatTimer = HEART_BEAT_INTERVAL;
            DebugUtil.LogWarning("The clock has moved from {0} to {1} without a word from the server", lastSyncLocalTime, now);
        }
        return lastSyncServerTime;
    }

    public ulong GetLastSyncServerTime() => lastSyncServerTime;

    /// <summary>Asks the server for its time now.</summary>
    public void HeartBeat()
    {
        if (Link is null)
            return;
        Send<CHeartBeat, SHeartBeat>(
            new(),
            reply => SaveServerTime(reply.Timestamp),
            static (code, text, _) => DebugUtil.LogWarning("heart beat errno = {0} errmsg = {1}", code, text)
        );
        SDK.GetInstance().TrackEvent("heart_beat");
    }

    /// <summary>The same for who may ask in every frame: at most twice a minute.</summary>
    public void AskForTime()
    {
        var now = DeviceHelper.CurrentTimeMillis();
        if (now >= askedAt && now - askedAt <= BetweenQuestions)
            return;
        askedAt = now;
        HeartBeat();
    }

    private void TickHeartBeat(float dt)
    {
        heartBeatTimer += dt;
        if (heartBeatTimer <= HEART_BEAT_INTERVAL)
            return;
        heartBeatTimer = 0;
        HeartBeat();
    }

    private void SaveServerTime(ulong serverTime)
    {
        // A reply that was cut short says 0; what no calendar holds would break everybody who makes a date of it.
        if (serverTime == 0 || serverTime > (ulong)DateTimeOffset.MaxValue.ToUnixTimeMilliseconds() / 2)
            return;
        var now = DeviceHelper.CurrentTimeMillis();
        serverTimeOffset = (long)serverTime - (long)now;
        lastSyncServerTime = serverTime;
        lastSyncLocalTime = now;
        isClockDoubted = false;
    }
}
