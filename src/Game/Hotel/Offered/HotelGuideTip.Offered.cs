namespace Game.Hotel;

// Nothing in the game itself calls this: it is for tables, scripts, partners and the developer menu.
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
