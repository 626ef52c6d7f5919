using Engine;

namespace Game.Hotel;

/// <summary>The way out of a hotel lesson that partners may ask for. There is none: these lessons have to be followed.</summary>
public sealed class HotelGuideSkip : Component
{
    public void Show() { }

    public void Hide() { }

    public void OnSkip() { }
}
