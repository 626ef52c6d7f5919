namespace Game.Frame;

// Nothing in the game itself needs these: they are for tables, scripts, partners and the developer menu.
public sealed partial class GamePauseManager
{
    private Action? pauseCallback;

    public void AddCallback(Action callback) => pauseCallback += callback;
}
