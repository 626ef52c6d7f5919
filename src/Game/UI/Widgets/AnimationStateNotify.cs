using Engine;
using Game.Frame;

namespace Game.UI;

/// <summary>Called by animation clips: reports to other windows that a change on the map has ended.</summary>
public sealed partial class AnimationStateNotify : Component
{
    [ClipCall]
    public void MapPrefabChangeStateComplete(string paramStr) =>
        EventDispatcher.Tell(EventEnum.CardPass_MapPrefabChangeStateComplete, paramStr);
}
