using Engine;
using Protocol;
using Sdk.Core;
using Sdk.Plugins;

namespace Sdk.Network;

// The server's time, and the regular request that keeps it right.
public sealed partial class APIManager
{
    public const float HEART_BEAT_INTERVAL = 60;

    // How long after the server's last answer the device's clock is trusted.
    private const ulong TrustedMilliseconds = 2 * 60 * 60 * 1000;

    private const ulong MillisecondsBetweenQuestions = 30_000;

    private long serverTimeOffset;
    private ulong lastSyncServerTime;
    private ulong lastSyncLocalTime;
    private ulong askedAt;
    private float heartBeatTimer;
    private bool isClockDoubted;

    /// <summary>
    /// The server's time in milliseconds since 1970. When the device's clock jumps, the time stands still until the server's next
    /// answer.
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
            // Usually the computer was asleep. The next frame asks the server for the time.
            isClockDoubted = true;
            heartBeatTimer = HEART_BEAT_INTERVAL;
            Log.Warning($"The clock has moved from {lastSyncLocalTime} to {now} without a word from the server");
        }
        return lastSyncServerTime;
    }

    public ulong GetLastSyncServerTime() => lastSyncServerTime;

    /// <summary>Asks the server for its time now.</summary>
    public void HeartBeat()
    {
        Send<CHeartBeat, SHeartBeat>(
            new(),
            reply => SaveServerTime(reply.Timestamp),
            static (code, text, _) => Log.Warning($"heart beat errno = {code} errmsg = {text}")
        );
        SDK.GetInstance().TrackEvent("heart_beat");
    }

    /// <summary>Asks for the time at most twice a minute, so it may be called in every frame.</summary>
    public void AskForTime()
    {
        var now = DeviceHelper.CurrentTimeMillis();
        if (now >= askedAt && now - askedAt <= MillisecondsBetweenQuestions)
            return;
        askedAt = now;
        HeartBeat();
    }

    private void TickHeartBeat(float dt)
    {
        heartBeatTimer += dt;
        // Tools and tests may run without any server.
        if (heartBeatTimer <= HEART_BEAT_INTERVAL || Link is null)
            return;
        heartBeatTimer = 0;
        HeartBeat();
    }

    private void SaveServerTime(ulong serverTime)
    {
        // A reply that was cut short has the time 0, and one that is too large for a date would cause errors everywhere.
        if (serverTime == 0 || serverTime > (ulong)DateTimeOffset.MaxValue.ToUnixTimeMilliseconds() / 2)
            return;
        var now = DeviceHelper.CurrentTimeMillis();
        serverTimeOffset = (long)serverTime - (long)now;
        lastSyncServerTime = serverTime;
        lastSyncLocalTime = now;
        isClockDoubted = false;
    }
}
