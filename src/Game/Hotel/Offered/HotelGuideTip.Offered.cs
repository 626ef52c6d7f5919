namespace Game.Hotel;

public sealed partial class HotelGuideTip
{
    /// <summary>Hides the plate at once, or lets it disappear within a second.</summary>
    public override void Hide(bool immediately)
    {
        if (immediately)
            Hide();
        else if (Node.Active)
        {
            PlayCloseAnimation();
            StartRoutine(StartHide());
        }
    }
}
