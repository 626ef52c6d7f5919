using System.Text.Json;
using Engine;
using Engine.Data;
using static Protocol.BiEventCommon.Types;

namespace Sdk.Network;

/// <summary>
/// The running session of play. It goes on after a restart within half an hour. Times are milliseconds since 1970.
/// </summary>
internal sealed class SessionState
{
    public const string SESSION_STATE_KEY = "session_state";
    public const ulong SESSION_INTERVAL = 1_800_000;
    public const ulong MAX_SESSION_LENGTH = 21_600_000;

    private ulong sessionStartTime;
    private ulong lastTickTime;

    public void Load()
    {
        if (!Preferences.HasKey(SESSION_STATE_KEY))
            return;
        try
        {
            using var json = JsonDocument.Parse(Preferences.GetString(SESSION_STATE_KEY));
            var started = Read(nameof(sessionStartTime));
            var lastTick = Read(nameof(lastTickTime));
            sessionStartTime = started;
            lastTickTime = lastTick;

            ulong Read(string name) => json.RootElement.GetProperty(name).GetUInt64();
        }
        catch (Exception error)
            when (error is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            Log.Warning($"{SESSION_STATE_KEY} cannot be read: {error.Message}");
        }
    }

    /// <summary>
    /// Called while the player is there. Returns the old session when it has ended: by a long gap, by its length, or because the
    /// clock was set back.
    /// </summary>
    public SessionEvent? Tick(ulong now)
    {
        // After a clock was set back, the difference of these unsigned numbers is huge.
        var isOver = unchecked(now - lastTickTime > SESSION_INTERVAL || lastTickTime - sessionStartTime > MAX_SESSION_LENGTH);
        var ended =
            isOver && sessionStartTime > 0
                ? new SessionEvent { SessionStartTime = sessionStartTime, SessionEndTime = lastTickTime }
                : null;
        if (isOver)
            sessionStartTime = now;
        lastTickTime = now;
        Preferences.SetString(
            SESSION_STATE_KEY,
            $$"""{"sessionStartTime":{{sessionStartTime}},"lastTickTime":{{lastTickTime}}}"""
        );
        return ended;
    }
}
