using Game.Cards.Rules;
using Game.UI;

namespace Game.Events.Activity;

public static partial class Configure
{
    /// <summary>The developer menu while it is open.</summary>
    public static UIWindow? GetDebugWin() => UIManager.Instance.GetOpenedWindowByPath(UINameConst.DebugUi);

    public static bool IsPassLevel(int levelId) => CardPassModle.Instance.IsWon(levelId);
}
