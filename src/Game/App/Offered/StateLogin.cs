/*
 * Closes the home's main group, the currency group and the experience bar on entry; it has no
 * Exit, so leaving the state reopens none of them.
 */
using Game.Home;
using Game.UI;

namespace Game.App;

/// <summary>Hides the home's bars for signing in.</summary>
public sealed class StateLogin : FSMState<Game>
{
    private static readonly StateLogin Only = new();

    public static StateLogin Instance() => Only;

    public void Enter(Game entity)
    {
        UIMainGroupController.Close();
        UIManager.Instance.CloseWindow(UINameConst.UICurrencyGroup);
        UIManager.Instance.CloseWindow(UINameConst.UIDecorationExpBar);
    }
}
