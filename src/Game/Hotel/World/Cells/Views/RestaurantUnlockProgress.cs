using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The count under a locked hotel.</summary>
public abstract partial class RestaurantUnlockProgress : Component
{
    public Label tmt_ProgressText => Node.Find<Label>("Root/Progress/ProgressText")!;
}
