using Engine.UI;

namespace Game.Hotel;

/// <summary>The spring steams, more so round a bather.</summary>
public sealed class HotSpringView : FacilityView
{
    private const float PuffsPerSecond = 2;
    private const float PuffsWithBather = 5;

    private Particles steam = null!;

    protected override float Swell => 0.03f;

    protected override void Build()
    {
        steam = MapArt
            .Make("HotelEffects/vfx_steam", Body, Local(Place.Guest ?? Place.Place) + new Vector2(0, -24))
            .Get<Particles>()!;
        steam.Area = new Vector2(MapArt.SizeOf(Place.Tap).X * 0.6f, 10);
        // The spring's only part is the front that hides the bather's legs: the steam rises there.
        MapArt.SetLayer(steam.Node, Place.Parts[0].Layer);
    }

    protected override void Show(float dt)
    {
        var spring = (HotSpringComponent)Facility!;
        var puffs = spring.TheGuest is null ? PuffsPerSecond : PuffsWithBather;
        steam.Rate = dt > 0 && spring.IsUnlock ? puffs : 0;
    }
}
