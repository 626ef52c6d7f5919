using System.Collections;
using Engine;

namespace Game.Guide;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public partial class GameGuideTip
{
    /// <summary>A routine that hides it after a second.</summary>
    public IEnumerator StartHide()
    {
        yield return Wait.Seconds(1);
        Hide();
    }
}
