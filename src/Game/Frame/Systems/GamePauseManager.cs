using Engine;
using Game.Common;

namespace Game.Frame;

/// <summary>Remembers why the player leaves the game for a moment, and runs actions once when they come back.</summary>
public sealed partial class GamePauseManager : GlobalSystem<GamePauseManager>, IOnApplicationPause
{
    private Action? pauseCallback;
    private double pauseTime;

    /// <summary>The reasons for which the player leaves the game's window.</summary>
    [Flags]
    public enum PauseReasonMask
    {
        None = 0,
        BindFacebook = 1,
        LikeUs = 2,
        RateUs = 4,
        Pay = 8,
        Share = 16,
    }

    /// <summary>The reasons given since the player last came back.</summary>
    public PauseReasonMask PauseReason { get; private set; }

    public void RegisterPauseReason(PauseReasonMask mask) => PauseReason |= mask;

    public void AddCallback(Action callback) => pauseCallback += callback;

    public void OnApplicationPause(bool pauseStatus)
    {
        if (pauseStatus)
        {
            pauseTime = Time.RealNow;
            return;
        }
        Log.Info($"Back after {Time.RealNow - pauseTime:0} s, reasons: {PauseReason}");
        Once.Take(ref pauseCallback).Run();
        PauseReason = PauseReasonMask.None;
    }
}
