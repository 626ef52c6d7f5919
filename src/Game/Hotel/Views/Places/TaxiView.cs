namespace Game.Hotel;

/// <summary>A taxi, which goes down at the stand when a guest gets in, and comes up again.</summary>
public sealed class TaxiView : VehicleView
{
    private const float Depth = 0.07f;
    private const float DownSeconds = 0.5f;
    private const float SinkSeconds = 0.14f;

    private bool hasStopped;
    private float sinceStop;
    private float down;

    protected override float Pressed => Depth * down;

    public override void Update(float dt)
    {
        if (!Vehicle.IsMoving)
            hasStopped = true;
        if (hasStopped)
            sinceStop += dt;
        down = MapArt.Fade(down, hasStopped && sinceStop < DownSeconds, dt, SinkSeconds);
        base.Update(dt);
    }
}
