using Engine;
using Game.Frame;

namespace Game.UI;

public sealed partial class AnimationStateNotify
{
    /// <summary>A reel of the slot machine has come to rest.</summary>
    [ClipCall]
    public void OnAnimEnd(int index) => EventDispatcher.Tell(EventEnum.CardPass_SlotTurnAnimEnd, index);

    // Older clips also call these, which do nothing.

    [ClipCall]
    public void OnWinEffectPaus() { }

    [ClipCall]
    public void OnWinEffectEnd(int index) { }

    [ClipCall]
    public void OnLineStartSound() { }

    [ClipCall]
    public void OnLineEndSound() { }

    [ClipCall]
    public void OnSoundPlay(int index) { }
}
