namespace Game.Hotel;

/// <summary>A slot machine, which lights up and rattles during a game.</summary>
public sealed class SlotView : FacilityView
{
    private const float RattleSpeed = 22;
    private const float RattleDegrees = 0.8f;

    private float played;

    protected override void Show(float dt)
    {
        var plays = ((SlotComponent)Facility!).IsShownPlaying;
        Part("playing").Node.Active = plays;
        played = plays ? played + dt : 0;
        Body.Rotation = RattleDegrees * MathF.Sin(played * RattleSpeed);
    }
}
