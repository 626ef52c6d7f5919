/*
 * Only a car park does anything here: its gate turns with a share that takes 0.35 seconds from
 * shut to open.
 */
namespace Game.Hotel;

/// <summary>A service for guests; the car park has a gate.</summary>
public sealed class ServiceView : FacilityView
{
    private const float OpenDegrees = -140;
    private const float GateSeconds = 0.35f;

    private float open;

    protected override void Show(float dt)
    {
        if (Facility is not HotelGuestComponent { ServiceType: SpecialServiceType.Parking } park)
            return;
        open = MapArt.Fade(open, park.IsCarGateOpening, dt, GateSeconds);
        // Half open, the gate stands at -70 degrees.
        Part("gate").Node.Rotation = OpenDegrees * open;
    }
}
