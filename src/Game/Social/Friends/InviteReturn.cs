using Engine;
using Game.Common;

namespace Game.Social;

/// <summary>
/// Waits while an invitation leads the player out of the game. When she returns, the window continues, unless it was closed.
/// </summary>
internal sealed class InviteReturn : Component
{
    private Action? callback;

    public void After(Action invite, Action onReturn)
    {
        callback = onReturn;
        invite();
    }

    protected override void OnPause(bool paused) => OnFocus(!paused);

    protected override void OnFocus(bool focused)
    {
        if (focused)
            Once.Run(ref callback);
    }
}
