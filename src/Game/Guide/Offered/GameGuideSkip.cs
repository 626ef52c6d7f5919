using Engine;

namespace Game.Guide;

/// <summary>The way out of a lesson that partners may ask for. Nothing shows it: Escape closes a lesson.</summary>
public sealed class GameGuideSkip : Component
{
    public void Show() { }

    public void Hide() { }

    public void OnSkip() { }
}
