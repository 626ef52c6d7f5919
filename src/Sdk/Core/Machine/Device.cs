using Engine;
using Engine.Input;

namespace Sdk.Core;

/// <summary>
/// Tells each press of the back key. The game's <c>BackEventManager</c> listens and offers it to the windows and to others, one
/// after another: subscribe there.
/// </summary>
public sealed partial class Device : Manager<Device>
{
    /// <summary>All actions for the back key, in the order in which they were added.</summary>
    public Action? BackButtonCallbacks { get; set; }

    /// <summary>Calls the action each time the back key goes down, after those added before.</summary>
    public void AddBackButtonCallback(Action action) => BackButtonCallbacks += action;

    protected override void Awake() => Keys.Pressed += OnKey;

    protected override void OnDestroy() => Keys.Pressed -= OnKey;

    private void OnKey(string key)
    {
        if (key == "Escape")
            BackButtonCallbacks.Run();
    }
}
