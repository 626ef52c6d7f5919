using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The count under a locked hotel.</summary>
public abstract class RestaurantUnlockProgress : Component
{
    public Image img_Icon => Node.Find<Image>("Root/Progress/Icon")!;

    public Label tmt_ProgressText => Node.Find<Label>("Root/Progress/ProgressText")!;
}
