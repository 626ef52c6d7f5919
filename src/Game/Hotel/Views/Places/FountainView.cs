/*
 * Build makes the pictures once, and Show then sets them each frame from the fountain's status.
 * Two shares fade at their own pace: flow for the water, and the glow's own alpha, which serves as
 * its state between frames. The timer has no fade and goes as soon as the service stops.
 */
using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The fountain: while it runs it has water, a cool glow and a timer that drains.</summary>
public sealed class FountainView : FacilityView
{
    private const float FramesPerSecond = 10;
    private const float WaterSeconds = 0.4f;
    private const float AuraSeconds = 2;

    private Image[] water = [];
    private Image aura = null!;
    private Image left = null!;
    private GameObject timer = null!;
    private float ran;
    private float flow;

    protected override void Build()
    {
        water = [Part("water-1"), Part("water-2"), Part("water-3")];
        aura = MapArt.Add("Aura", Node, new Vector2(0, -20)).Add<Image>();
        aura.Show("effects/glow");
        aura.Node.SetFirst();
        aura.Node.Size = new Vector2(400, 170);
        aura.Color = Color.Parse("#9FE8FF");
        aura.Alpha = 0;
        timer = MapArt.Make("HotelMaps/FountainTimer", Marks, Place.Timer);
        left = timer.Find<Image>("Pop/FillArea")!;
    }

    protected override void Show(float dt)
    {
        var fountain = (FountainComponent)Facility!;
        var runs = fountain.Status == eFountainStatus.InCoolingService;
        ran += dt;
        // The water stays visible for up to 0.4 seconds after the stop, since flow has to sink to
        // 0 first.
        flow = MapArt.Fade(flow, runs, dt, WaterSeconds);
        // Between two levels it is off at once.
        aura.Alpha = fountain.Status == eFountainStatus.None ? 0 : MapArt.Fade(aura.Alpha, runs, dt, AuraSeconds);
        for (var i = 0; i < water.Length; i++)
        {
            // One picture shows at a time: at 0.25 seconds the third, at 0.35 the first again.
            water[i].Node.Active = flow > 0 && (int)(ran * FramesPerSecond) % water.Length == i;
            water[i].Alpha = flow;
        }
        // The test for a time above 0 also guards the division below.
        timer.Active = runs && fountain.ServiceTime > 0;
        if (timer.Active)
            left.Fill = fountain.RemainServiceTime / fountain.ServiceTime;
    }
}
