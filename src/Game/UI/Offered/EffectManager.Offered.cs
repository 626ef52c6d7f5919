using Engine;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class EffectManager
{
    /// <summary>Does nothing: each effect removes itself, and none may end before its callback.</summary>
    public void ClearAll() { }

    /// <summary>Hides everything that flies or bursts. Callbacks for landings are still called.</summary>
    public void HideAll()
    {
        foreach (var effect in UIRoot.Instance.EffectRoot.Children)
            effect.Active = false;
    }

    /// <summary>A copy of the star turns once on its way to a node, and lands in so many times its size.</summary>
    public void FlyStar(
        GameObject starObj,
        Vector2 srcPos,
        GameObject destPos,
        float time,
        Action? action = null,
        float scale = 1
    ) => Fly(Following(srcPos, destPos, time, action, scale) with { Model = starObj });
}
