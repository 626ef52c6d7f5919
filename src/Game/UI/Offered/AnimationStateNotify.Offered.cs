using Game.Frame;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class AnimationStateNotify
{
    public void OnAnimEnd(int index) => EventDispatcher.Tell(EventEnum.CardPass_SlotTurnAnimEnd, index);
}
