using Engine.Drawing;

namespace Game.Frame;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class Texture2DFactory
{
    public void DestroyTexture(Sprite? texture2D) => texture2D?.Release();
}
