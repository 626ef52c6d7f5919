namespace Game.Hotel;

/// <summary>A slot machine, which lights up and rattles during a game.</summary>
public sealed class SlotView : FacilityView
{
    private const float Rattles = 22;
    private const float Degrees = 0.8f;

    private float played;

    protected override void Show(float dt)
    {
        var plays = ((SlotComponent)Facility!).Status == eSlotStatus.Playing;
        Part("playing").Node.Active = plays;
        played = plays ? played + dt : 0;
        Body.Rotation = Degrees * MathF.Sin(played * Rattles);
    }
}
