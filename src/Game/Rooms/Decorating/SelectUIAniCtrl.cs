using Engine;
using Engine.UI;

namespace Game.Rooms.Decorating;

/// <summary>Called when the clip that hides the panel of designs has ended.</summary>
public sealed class SelectUIAniCtrl : Component
{
    [ClipCall]
    public void OnCloseAniEnd() => Node.GetOrAdd<Group>().Alpha = 0;
}
