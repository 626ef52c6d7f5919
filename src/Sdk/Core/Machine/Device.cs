using Engine;
using Engine.Input;

namespace Sdk.Core;

/// <summary>Calls actions for the back key outside windows; a window overrides its own OnBackKey instead.</summary>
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
