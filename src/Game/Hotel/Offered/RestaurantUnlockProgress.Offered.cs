/*
 * Finds the background, progress group and icon by path at each read; Awake is sealed, so
 * subclasses start up in Initialize.
 */
using Engine;
using Engine.UI;

namespace Game.Hotel;

public abstract partial class RestaurantUnlockProgress
{
    protected virtual void Initialize() { }

    protected sealed override void Awake() => Initialize();

    public Image img_Bg => Node.Find<Image>("Root/Bg")!;

    public GameObject hlg_Progress => Node.Find("Root/Progress")!;

    public Image img_Icon => Node.Find<Image>("Root/Progress/Icon")!;
}
