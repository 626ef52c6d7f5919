using Engine;
using Engine.Input;
using Game.Cards.Map;

namespace Game.Debug;

/// <summary>
/// F1 opens and closes the developer menu, F2 the inspector, F3 shows the frame rate, F4 the options, T ripens the harvest.
/// </summary>
internal sealed class DebugKeys : Component
{
    protected override void Awake() => Keys.Pressed += OnKey;

    protected override void OnDestroy() => Keys.Pressed -= OnKey;

    private static void OnKey(string key)
    {
        if (key == "T")
            HavrestMgr.Instance.SetDebugGrowUpTime();
        else if (key == "F2")
            InGameMemInspector.On = !InGameMemInspector.On;
        else if (key == "F4")
            DebugConsole.Switch();
        else if (key == "F3")
            FpsButtonController.Switch();
        else if (key == "F1" && DebugModel.Window is { } menu)
            menu.CloseWindowWithinUIMgr();
        else if (key == "F1")
            DebugUiController.Open();
    }
}
