using Engine;
using Engine.UI;

namespace Game.Rooms.Decorating;

/// <summary>Hears the end of the clip with which the panel of designs leaves.</summary>
public sealed class SelectUIAniCtrl : Component
{
    [ClipCall]
    public void OnCloseAniEnd() => Node.GetOrAdd<Group>().Alpha = 0;
}
