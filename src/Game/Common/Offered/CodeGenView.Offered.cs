using Engine;

namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class CodeGenView
{
    public GameObject gameObject => transform;

    public GameObject RectTransform => transform;
}
