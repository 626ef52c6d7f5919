using Game.Frame;
using Game.Home;
using Game.UI;
using Sdk.Core;

namespace Game.App;

/// <summary>Hides the home's bars for signing in.</summary>
public sealed class StateLogin : Singletion<StateLogin>, FSMState<Game>
{
    public void Enter(Game entity)
    {
        UIMainGroupController.Close();
        UIManager.Instance.CloseWindow(UINameConst.UICurrencyGroup);
        UIManager.Instance.CloseWindow(UINameConst.UIDecorationExpBar);
    }
}
