using Engine.Input;
using Game.Common;
using Game.UI;

namespace Game.App;

/// <summary>A small game for several fingers, on a canvas of its own size.</summary>
public sealed class StateTinyGame : FSMState<Game>
{
    private static readonly StateTinyGame Only = new();

    public static StateTinyGame Instance() => Only;

    public void Enter(Game entity) => Switch(true);

    public void Exit(Game entity)
    {
        Switch(false);
        AudioManager.Instance.StopAllSound();
    }

    private static void Switch(bool on)
    {
        Pointer.MultiTouch = on;
        UIRoot.Instance.SwitchCanvasScaler(on);
    }
}
