namespace Game.App;

/// <summary>Runs actions once, when the player comes back to the game: after a visit to the browser, for one.</summary>
public sealed class GamePauseManager : GlobalSystem<GamePauseManager>, IOnApplicationPause
{
    private Action? _pauseCallback;

    public void AddCallback(Action callback) => _pauseCallback += callback;

    public void OnApplicationPause(bool pauseStatus)
    {
        if (pauseStatus) return;
        var callback = _pauseCallback;
        _pauseCallback = null;
        callback?.Invoke();
    }
}
