using Engine;

namespace Game.Hotel;

/// <summary>Hands the event "change" of its node's clips to a view, which is no component.</summary>
public sealed class AnimatorCallbackHelper : Component
{
    public Action? changeCallback;

    [ClipCall]
    public void change() => changeCallback?.Invoke();
}
