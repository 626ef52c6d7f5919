using Engine;
using Game.Frame;

namespace Game.UI;

/// <summary>
/// Clips call it: it tells a window elsewhere that a change on the map or a reel of the slot machine has come to its end.
/// </summary>
public sealed partial class AnimationStateNotify : Component
{
    [ClipCall]
    public void MapPrefabChangeStateComplete(string paramStr) =>
        EventDispatcher.Tell(EventEnum.CardPass_MapPrefabChangeStateComplete, paramStr);
}
