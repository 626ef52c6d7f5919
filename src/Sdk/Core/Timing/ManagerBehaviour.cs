using Engine;

namespace Sdk.Core;

/// <summary>Calls services that are no components when the window pauses or gets the keyboard, and runs their routines.</summary>
public sealed class ManagerBehaviour : Manager<ManagerBehaviour>
{
    private Action<bool>? focus;
    private Action<bool>? pause;

    /// <summary>Calls the action when the window gets or loses the keyboard.</summary>
    public void AddApplicationFocusDelegate(Action<bool>? action) => focus += action;

    /// <summary>Calls the action when the window is minimised (true) and restored.</summary>
    public void AddApplicationPauseDelegate(Action<bool>? action) => pause += action;

    protected override void OnFocus(bool focused) => focus.Run(focused);

    protected override void OnPause(bool paused) => pause.Run(paused);
}
