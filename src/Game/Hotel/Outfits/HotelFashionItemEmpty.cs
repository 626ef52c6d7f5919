using Engine;

namespace Game.Hotel;

/// <summary>A free place in the wardrobe, which fills up a row.</summary>
public sealed class HotelFashionItemEmpty : Component
{
    /// <summary>Kept for callers that fill every place alike.</summary>
    public void Init() { }
}
