using Engine.Input;
using Game.Common;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.App;

/// <summary>A small game for several fingers, on a canvas of its own size.</summary>
public sealed class StateTinyGame : Singletion<StateTinyGame>, FSMState<Game>
{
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
